namespace Quorvane.Automation;

/// <summary>Travels to a map by itself, by the shortest way.</summary>
public sealed class AutoMap : IActionListener
{
    static AutoMap? instance;

    public static readonly Switch running = new();

    public static AutoMap gI() => instance ??= new();

    public static void update() { }

    public static void goLeftExit() { }
    public static void goCentreExit() { }
    public static void goRightExit() { }

    public void perform(int actionId, object? parameter) { }
}
