namespace Quorvane.Automation;

/// <summary>The automation's menu.</summary>
public sealed class ModMenu : IActionListener
{
    static ModMenu? instance;

    public static ModMenu getInstance() => instance ??= new();

    public static void openMenu() { }

    /// <summary>Uses the first item of that kind in the bag.</summary>
    public static void useItemByTemplate(int templateId) { }

    public void perform(int actionId, object? parameter) { }
}
