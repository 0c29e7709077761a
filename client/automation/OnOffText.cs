namespace Quorvane.Automation;

/// <summary>How reports and the panel's tab say what a switch shows.</summary>
public static class OnOffText
{
    public static string onOff(bool isOn) => isOn ? "Bật" : "Tắt";
    public static string statusOnOff(bool isOn) => isOn ? "Đang Bật" : "Đang Tắt";
}
