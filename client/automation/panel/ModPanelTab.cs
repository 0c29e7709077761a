namespace Quorvane.Automation;

/// <summary>The automation's page of the panel: items that are used again, switches, and what keys and chat lines there are.</summary>
public static class ModPanelTab
{
    public static readonly string[][] tabCaptions = [["D.sách", "Item"], ["Chức", "Năng"], ["H.Dẫn", "Sử Dụng"]];

    public static void open() => GameCanvas.panel.open(PanelKind.Automation);

    /// <summary>Its rows are dark glass.</summary>
    public static void shade(DrawContext g, GamePanel panel, int y) =>
        g.fillRect(panel.listX, y, panel.listWidth - 1, panel.list.rowHeight - 1, 0, 50);
}
