namespace Quorvane.Automation;

/// <summary>Turns the lucky wheel by itself while there are tickets.</summary>
public sealed class AutoLuckyWheel : IActionListener
{
    static AutoLuckyWheel? instance;

    public static readonly Switch menuOn = new();

    public static AutoLuckyWheel gI() => instance ??= new();

    /// <summary>The lucky-wheel screen tells this first in every opening.</summary>
    public void setWheelInfo(int currencyKind, int price, int ticketTemplateId) { }

    public static void openMenu() { }
    public void onNotice(string text) { }
    public void perform(int actionId, object? parameter) { }
}
