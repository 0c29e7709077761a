namespace Quorvane.Automation;

/// <summary>Rolls an item's option again until it is at its highest.</summary>
public sealed class AutoOptionRoll : IActionListener
{
    /// <summary>Starts; the parameter is the option's text.</summary>
    public const int StartAction = 4;

    static AutoOptionRoll? instance;

    public static AutoOptionRoll getInstance() => instance ??= new();

    public void perform(int actionId, object? parameter) { }
}
