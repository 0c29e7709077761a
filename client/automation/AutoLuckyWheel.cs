namespace Quorvane.Automation;

/// <summary>Turns the lucky wheel by itself while there are tickets.</summary>
public sealed class AutoLuckyWheel
{
    static AutoLuckyWheel? instance;

    public static readonly Switch menuOn = new();

    public static AutoLuckyWheel gI() => instance ??= new();

    /// <summary>The lucky-wheel screen tells this first in every opening.</summary>
    public void setWheelInfo(int currencyKind, int price, int ticketTemplateId) { }

    public static void switchOnAndOpenMenu()
    {
        menuOn.isOn = true;
        openMenu();
    }

    public static void openMenu() { }
    public void onNotice(string text) { }
}
