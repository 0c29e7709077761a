namespace Quorvane.Automation;

/// <summary>What can be typed and tapped.</summary>
public sealed class HelpPage : TextPage
{
    static readonly string[] helpLines =
    [
        "1.Di chuyển nhanh tới mục tiêu:",
        "- Nhấn vào tên nhân vật,",
        "muốn di chuyển tại danh sách,",
        "nhân vật bên phải màn hình",
        "2.Lệnh Chat:",
        "ak: Tự Đánh",
        "ts: Tàn Sát",
        "k X: Đổi Sang Khu X",
        "alogin: Auto Login",
        "ahs: Auto Hồi Sinh",
        "anhat: Auto Nhặt",
        "3.Phím Tắt Trên PC:",
        "A: Tự Đánh",
        "X: Menu Mod",
        "G: Mời giao dịch",
        "C: Capsule Nhanh",
        "F: Bông Tai Nhanh",
        "M: Mở Bảng Đổi Khu",
        "E: Auto Hồi Sinh",
    ];

    public override int rowCount => helpLines.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        bool isHeading = char.IsDigit(helpLines[row][0]);
        PanelRow.plain(g, panel, y, isSelected, isHeading ? PanelRow.Worn : PanelRow.Plain);
        (isHeading ? TextFont.boldDarkGreen : TextFont.regularBlack).drawString(g, helpLines[row], panel.listX + 5, y + 6, TextFont.alignLeft);
    }
}
