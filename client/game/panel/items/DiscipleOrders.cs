namespace Quorvane.Game;

/// <summary>What the disciple can be told to do.</summary>
public sealed class DiscipleOrders : PanelView
{
    const int Fuse = 4, FuseForever = 5;
    /// <summary>Only this people can merge for good.</summary>
    const int MergingRace = 1;

    /// <summary>By the number of the order.</summary>
    static string[] names =>
    [
        TextTable.discipleFollow, TextTable.discipleProtect, TextTable.discipleAttack, TextTable.discipleGoHome, TextTable.fusion, TextTable.fusionForever,
    ];

    string[] rows = [];

    public override int rowCount => Char.myCharacter().hasDisciple ? rows.Length : 0;

    public override void open() => rows = Char.myCharacter().race == MergingRace ? names : names[..FuseForever];

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        g.setColor(isSelected ? PanelRow.Selected : PanelRow.Worn);
        g.fillRect(panel.listX, y, panel.listWidth - 1, rowHeight - 1);
        TextFont.boldBrown.drawString(g, rows[row].Replace('\n', ' '), panel.listX + 10, y + 6, TextFont.alignLeft);
    }

    public override void choose(int row)
    {
        if (row < 0 || row >= rows.Length)
            return;
        if (row == FuseForever)
        {
            GameCanvas.startYesNoDlg(TextTable.fusionForeverConfirm, new CommandButton(TextTable.yes, ScreenCommand.FuseForever));
            return;
        }
        RequestSender.gI().discipleCommand(row);
        if (row < Fuse)
            Char.myDisciple().discipleStatus = (sbyte)row;
    }

    public static void header(GamePanel panel, DrawContext g)
    {
        var disciple = Char.myDisciple();
        PanelHeader.avatar(panel, g, disciple.getAvatarImageId());
        PanelHeader.numbers(panel, g, 0, PanelHeader.plain, number => $"{TextTable.hp}: {number(disciple.hp)}/{number(disciple.hpMax)}", isName: true);
        PanelHeader.numbers(panel, g, 1, PanelHeader.plain, number => $"{TextTable.ki}: {number(disciple.mp)}/{number(disciple.mpMax)}");
        PanelHeader.numbers(panel, g, 2, PanelHeader.plain, number => $"{TextTable.critical}: {disciple.critical}%   {TextTable.armor}: {number(disciple.armor)}");
        if ((uint)disciple.discipleStatus < Fuse)
            PanelHeader.line(panel, g, 3, $"{TextTable.discipleStatus}: {names[disciple.discipleStatus]}");
    }
}
