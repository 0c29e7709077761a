namespace Quorvane.App;

/// <summary>Places in the canvas's key flags; the digits have 0 to 9.</summary>
public static class KeySlot
{
    public const int star = 10, hash = 11, leftSoft = 12, rightSoft = 13, clear = 14, tab = 16, letterQ = 17, escape = 18;

    // phones steer with their number pad
    public static int up => Main.isPC ? 21 : 2;
    public static int down => Main.isPC ? 22 : 8;
    public static int left => Main.isPC ? 23 : 4;
    public static int right => Main.isPC ? 24 : 6;
    public static int fire => Main.isPC ? 25 : 5;
}
