namespace Quorvane.Game;

/// <summary>What others have written to this player or to the world, below the switch that hides the world's chat.</summary>
public sealed class MessageList : PeopleList
{
    const int Longest = 20, SwitchRow = 0, FirstLine = 1;
    const string SwitchRecord = "viewchat";

    /// <summary>Newest first.</summary>
    public readonly ObjectList<InfoMessage> lines = new();

    /// <summary>Chat from afar shows itself over the game.</summary>
    public bool isWorldChatShown { get; private set; } = RecordStore.loadInt(SwitchRecord) != 0;

    public override int rowCount => FirstLine + lines.size();

    string[] switchText = [];

    public override void open() => switchText = TextFont.regularGrey.splitFontArray(isWorldChatShown ? TextTable.hideWorldChat : TextTable.showWorldChat,
        panel.listWidth - PanelRow.ButtonWidth - 20);

    public void add(InfoMessage line) => change(lines, FirstLine, () =>
    {
        lines.insertElementAt(line, 0);
        if (lines.size() > Longest)
            lines.removeElementAt(Longest);
    });

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (lines.size() == 0)
            PanelRow.note(g, panel, TextTable.noMessage, rowsAbove: 1);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        if (row == SwitchRow)
        {
            g.setColor(PanelRow.Worn);
            g.fillRect(panel.listX, y, panel.listWidth, rowHeight - 1);
            for (int i = 0; i < switchText.Length; i++)
                TextFont.regularGrey.drawString(g, switchText[i], panel.listX + 5, y + (switchText.Length > 1 ? i * 11 : 6), TextFont.alignLeft);
            PanelRow.button(g, isWorldChatShown ? TextTable.select2 : TextTable.select3, PanelRow.rightEnd(panel) - PanelRow.ButtonWidth / 2, y, isSelected);
            return;
        }
        InfoMessage line = lines.elementAt(row - FirstLine)!;
        PersonRow.paint(g, panel, y, isSelected, line.sender!, TextFont.boldDarkGreen, line.preview, line.isHighlighted ? TextFont.regularRed : TextFont.regularBlue);
    }

    public override void choose(int row)
    {
        if (row == SwitchRow)
        {
            isWorldChatShown = !isWorldChatShown;
            RecordStore.saveInt(SwitchRecord, isWorldChatShown ? 1 : 0);
            open();
        }
        else if (lines.elementAt(row - FirstLine) is { sender: { } who } line)
        {
            offer(chat(line), makeFriend(line));
            // a bar would begin another mark
            PersonRow.showDetail(panel, who, $"|0|1|{who.name}\n\n\n--\n|5|{line.message.Replace('|', ' ')}");
        }
    }
}

public static class MessageListOpener
{
    extension(GamePanel panel)
    {
        public ObjectList<InfoMessage> chatLines => panel.view<MessageList>().lines;

        public bool chatViewToggle => panel.view<MessageList>().isWorldChatShown;

        public void addChatLine(InfoMessage line) => panel.view<MessageList>().add(line);

        public void openChatView() => panel.open(PanelKind.Messages);
    }
}
