namespace Quorvane.Automation;

/// <summary>The automation's page of the panel: items that are used again, switches, and what keys and chat lines there are.</summary>
public static class ModPanelTab
{
    public static readonly string[][] tabCaptions = [["D.sách", "Item"], ["Chức", "Năng"], ["H.Dẫn", "Sử Dụng"]];

    public static void open() => GameCanvas.panel.open(PanelKind.Automation);
}
