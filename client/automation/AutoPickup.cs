namespace Quorvane.Automation;

/// <summary>Picks up what lies near the player, who plays by hand.</summary>
public sealed class AutoPickup : IActionListener
{
    static AutoPickup? instance;

    public static readonly Switch enabled = new();

    public static AutoPickup gI() => instance ??= new();

    public static void update() { }

    public void perform(int actionId, object? parameter) { }
}
