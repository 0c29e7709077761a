namespace Quorvane.Automation;

/// <summary>Display switches of the automation layer.</summary>
public static class ModFlags
{
    public static bool isPlainBackground;
    public static int plainBackgroundColor;
    /// <summary>Leaves out scenery layers, decorations and items on the ground.</summary>
    public static readonly Switch clearMap = new();
    public static readonly Switch showPlayerList = new(startsOn: true);

    public static void reset()
    {
        isPlainBackground = false;
        plainBackgroundColor = 0;
        clearMap.reset();
        showPlayerList.reset();
    }
}
