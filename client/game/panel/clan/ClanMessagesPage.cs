namespace Quorvane.Game;

/// <summary>The board of the own clan: chat, wishes for beans, and people who want to join.</summary>
public sealed class ClanMessagesPage(ClanTab tab) : ClanPage(tab)
{
    const int Longest = 20, AskForBeans = 1;
    /// <summary>The answers to somebody who wants to join, by their buttons.</summary>
    const int Refuse = 1, Accept = 0;

    /// <summary>Newest first.</summary>
    public readonly ObjectList<InboxEntry> entries = new();

    /// <summary>The wish for beans whose detail is open.</summary>
    int detailedId = -1;

    static bool isAlone => Char.myCharacter().clan is not { memberCount: > 1 };

    public override int count => entries.size();
    public override object rows => entries;
    public override string title => TextTable.message;
    public override string[] note => isAlone ? TextTable.onlyMemberNotice : [TextTable.noMessage];

    public override ClanButton[] buttons
    {
        get
        {
            ClanButton members = new(TextTable.memberTab, () => tab.members.showOwn());
            return isAlone ? [members] :
            [
                new(TextTable.chatClanTab, askLine),
                new(TextTable.requestBeanTab, static () => RequestSender.gI().clanMessage(AskForBeans, null, -1)),
                members,
            ];
        }
    }

    void askLine() => panel.ask(TextTable.clanChat, TextTable.chat, static line =>
    {
        if (Char.myCharacter().clan == null || string.IsNullOrWhiteSpace(line)) // nobody would answer
            return;
        WaitBox.startWait();
        RequestSender.gI().clanMessage(0, line, -1);
    });

    // ---- what the server tells

    public void replaceAll(InboxEntry[] newest) => change(() =>
    {
        entries.removeAllElements();
        foreach (InboxEntry entry in newest)
            insert(entry, atEnd: true, toTop: false);
    });

    /// <summary>The selection stays with its entry: what is chosen next may be an answer.</summary>
    void change(Action change)
    {
        tab.change(entries, ClanTab.FirstRow, change, static entry => entry.id);
        tab.refresh();
    }

    /// <summary>A new state of a known entry takes its place, or moves to the top. Granted wishes go when the board changes.</summary>
    public void add(InboxEntry entry, bool toTop = false)
    {
        if (entry.type == InboxEntry.BeanRequest && entry.id == detailedId)
            showProgress(entry);
        change(() => insert(entry, atEnd: false, toTop));
    }

    void insert(InboxEntry entry, bool atEnd, bool toTop)
    {
        for (int i = 0; i < entries.size(); i++)
        {
            InboxEntry listed = entries.elementAt(i)!;
            if (listed.id == entry.id)
            {
                entries.removeElementAt(i);
                entries.insertElementAt(entry, toTop ? 0 : i);
                return;
            }
            if (listed.isComplete)
                entries.removeElementAt(i--);
        }
        entries.insertElementAt(entry, atEnd ? entries.size() : 0);
        if (entries.size() > Longest)
            entries.removeElementAt(entries.size() - 1);
    }

    void showProgress(InboxEntry entry)
    {
        if (panel.itemInfoPopup is { lines: [.., var last] } popup && last.StartsWith(ProgressMark, StringComparison.Ordinal))
            popup.lines = [.. popup.lines[..^1], progress(entry)];
    }

    const string ProgressMark = "|6|";

    static string progress(InboxEntry entry) => $"{ProgressMark}{TextTable.received} {entry.received}/{entry.wanted}";

    // ---- rows

    public override string[] buttonsOf(int row) => entries.elementAt(row)?.actions ?? [];

    public override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        InboxEntry entry = entries.elementAt(row)!;
        g.setColor(isSelected && entry.actions == null ? PanelRow.Selected : PanelRow.Worn);
        g.fillRect(panel.listX, y, panel.listWidth, panel.list.rowHeight - 1);
        entry.paint(g, panel.listX + 3, y, tab.rowButtonsLeft(buttonsOf(row).Length) - panel.listX - 4);
    }

    public override void choose(int row, int column)
    {
        InboxEntry entry = entries.elementAt(row)!;
        if (column < 0 || column >= buttonsOf(row).Length)
            showEntry(entry);
        else if (entry.type == InboxEntry.BeanRequest)
            giveBean(entry);
        else
            RequestSender.gI().answerClanMessage(entry.id, column == 0 ? Refuse : Accept);
    }

    static void giveBean(InboxEntry entry)
    {
        WaitBox.awaitAnswer();
        RequestSender.gI().clanEntryRequest(entry.id);
    }

    void showEntry(InboxEntry entry)
    {
        tab.offerClose(entry);
        RaceText? sender = tab.members.findOwn(entry.playerId);
        string text = $"|0|1|{entry.playerName}{RaceText.roleLine(entry.role)}{(sender != null ? ClanMembersPage.contributions(sender) : "")}\n--";
        foreach (string line in entry.lines)
            text += "\n" + line.Replace('|', ' ');
        if (entry.type == InboxEntry.BeanRequest)
            text += "\n" + progress(entry);
        detailedId = entry.id;
        if (sender != null)
            PersonRow.showDetail(panel, sender.figure(), text);
        else
            panel.showDetail(text);
    }
}
