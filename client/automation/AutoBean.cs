namespace Quorvane.Automation;

/// <summary>Eats, harvests, asks for and gives away healing beans.</summary>
public sealed class AutoBean : IActionListener
{
    static AutoBean? instance;

    public static readonly Switch eating = new(), asking = new(), giving = new(), harvesting = new();

    public static AutoBean getInstance() => instance ??= new();

    public static void update() { }
    public static void openMenu() { }

    public void perform(int actionId, object? parameter) { }
}
