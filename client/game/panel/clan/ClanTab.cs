namespace Quorvane.Game;

/// <summary>The clan in the character's panel: a bar of buttons, a title, and one of three pages.</summary>
public sealed class ClanTab : PanelView
{
    public const int FirstRow = 2;
    const int ButtonBar = 0, TitleRow = 1;
    const int LineHeight = 12, RowButtonWidth = PanelRow.ButtonWidth + 2;

    public readonly ClanSearchPage search;
    public readonly ClanMembersPage members;
    public readonly ClanMessagesPage messages;
    ClanPage page;
    ClanButton[] buttons = [];
    string[] note = [];
    string title = "";

    /// <summary>What the header says to a player without a clan, in its lines.</summary>
    public string[] withoutClan { get; private set; } = [];

    /// <summary>The chosen button of the bar or of a row; -1 where the pointer met none.</summary>
    int column = -1;
    bool isTouched;

    public ClanTab()
    {
        (search, members, messages) = (new(this), new(this), new(this));
        page = search;
        rowActions = listActions();
    }

    /// <summary>An empty page shows its note in place of rows.</summary>
    public override int rowCount => FirstRow + (page.count > 0 ? page.count : (note.Length * LineHeight + rowHeight - 1) / rowHeight);

    public override bool hasButtonBar => true;

    /// <summary>The board of the own clan, or the clans that one can join.</summary>
    public override void open()
    {
        GameScreen.clanNotice = false;
        withoutClan = TextFont.regularYellow.splitFontArray(TextTable.notInClan, panel.listWidth - ClanHeader.TextX - 22);
        if (Char.myCharacter().clan != null)
            show(messages);
        else
        {
            search.forget();
            show(search);
            RequestSender.gI().searchClan("");
        }
    }

    public bool showsMembers => page == members;

    /// <summary>Whose name and slogan stand above the tab; null without one.</summary>
    public ClanRecord? headerClan => showsMembers ? members.clan : Char.myCharacter().clan;

    public bool isShown => panel.isShown && panel.list == this;

    protected override bool shows(object rows) => base.shows(rows) && page.rows == rows;

    public void show(ClanPage page)
    {
        if (this.page != page)
            unselect();
        this.page = page;
        refresh();
    }

    /// <summary>Something has changed that buttons, title or note tell.</summary>
    public void refresh() => (buttons, title, note) = (page.buttons, page.title, page.count == 0 ? page.note : []);

    /// <summary>The server has told everything of the own clan anew.</summary>
    public void setOwnClan(RaceText[] members, InboxEntry[] entries)
    {
        this.members.replaceOwn(members);
        messages.replaceAll(entries);
        if (panel.layer is PanelListWidget)
            panel.layer = null;
        if (isShown)
            open();
    }

    /// <summary>The player has no clan any more.</summary>
    public void forget() => setOwnClan([], []);

    void unselect()
    {
        column = -1;
        if (isShown)
            panel.selected = -1;
    }

    // ---- painting

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (note.Length == 0 || page.count > 0)
            return;
        int room = panel.listHeight - FirstRow * rowHeight - note.Length * LineHeight;
        int top = panel.listY + FirstRow * rowHeight + Math.Max(2, room / 2) - panel.scroll.offset;
        g.setClip(panel.listX, panel.listY, panel.listWidth, panel.listHeight);
        for (int i = 0; i < note.Length; i++)
            TextFont.regularDarkGreen.drawString(g, note[i], panel.listX + panel.listWidth / 2, top + i * LineHeight, TextFont.alignCenter);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        if (row == ButtonBar)
            paintButtons(g, y, isSelected);
        else if (row == TitleRow)
        {
            g.setColor(isSelected ? PanelRow.Selected : PanelRow.Worn);
            g.fillRect(panel.listX, y, panel.listWidth, rowHeight - 1);
            PanelRow.title(g, panel, y + 6, title);
        }
        else if (row - FirstRow < page.count)
        {
            page.paintRow(g, row - FirstRow, y, isSelected);
            paintRowButtons(g, page.buttonsOf(row - FirstRow), y, isSelected);
        }
    }

    /// <summary>There are four at most.</summary>
    public int buttonWidth => panel.listWidth / 4;
    public int barLeft => panel.listX + (panel.listWidth - buttonWidth * buttons.Length) / 2;

    void paintButtons(DrawContext g, int y, bool isSelected)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            bool isChosen = isSelected && i == column;
            int left = barLeft + i * buttonWidth, middle = left + buttonWidth / 2;
            PanelRow.barButton(g, left, y, buttonWidth - 1, rowHeight - 1, isChosen);
            string[] lines = buttons[i].lines;
            bool hasTwoLines = lines.Length > 1 && lines[1] != "";
            TextFont.regularGrey.drawString(g, lines[0], middle, hasTwoLines ? y : y + 6, TextFont.alignCenter);
            if (hasTwoLines)
                TextFont.regularGrey.drawString(g, lines[1], middle, y + 10, TextFont.alignCenter);
        }
    }

    public int rowButtonsLeft(int count) => PanelRow.rightEnd(panel) - RowButtonWidth * count + 1;

    void paintRowButtons(DrawContext g, string[] labels, int y, bool isSelected)
    {
        for (int i = 0; i < labels.Length; i++)
        {
            PanelRow.button(g, labels[i], rowButtonsLeft(labels.Length) + i * RowButtonWidth + RowButtonWidth / 2, y, isSelected && i == column);
        }
    }

    // ---- choosing

    int columnsOf(int row) => row == ButtonBar ? buttons.Length : row >= FirstRow && row - FirstRow < page.count ? page.buttonsOf(row - FirstRow).Length : 0;

    public override void touched(int row, int pointerX)
    {
        int count = columnsOf(row);
        int x = pointerX - (row == ButtonBar ? barLeft : rowButtonsLeft(count));
        int found = x / (row == ButtonBar ? buttonWidth : RowButtonWidth);
        (column, isTouched) = (x >= 0 && found < count ? found : -1, true);
    }

    public override void stepped(int row) => (column, isTouched) = (0, false);

    public override bool moveColumn(int step)
    {
        int count = columnsOf(panel.selected);
        if (count < 2)
            return false;
        column = (column + step + count) % count;
        return true;
    }

    /// <summary>A tap leaves nothing selected: the rows may be others by then.</summary>
    public override void choose(int row)
    {
        if (row == ButtonBar && column >= 0 && column < buttons.Length)
            buttons[column].act();
        else if (row == TitleRow)
            page.chooseTitle();
        else if (row >= FirstRow && row - FirstRow < page.count)
            page.choose(row - FirstRow, column);
        if (isTouched)
            unselect();
    }

    // ---- commands of the rows

    const int Join = 4000, ViewMembers = 4001, Leave = 4002, MakeLeader = 5001, MakeDeputy = 5002, Demote = 5003, Expel = 5004;

    protected override IReadOnlyDictionary<int, Action<object?>> actions => rowActions;
    readonly Dictionary<int, Action<object?>> rowActions;

    Dictionary<int, Action<object?>> listActions() => new()
    {
        [Join] = static clan =>
        {
            GameCanvas.endDlg();
            RequestSender.gI().clanMessage(2, null, ((ClanRecord)clan!).id);
        },
        [ViewMembers] = clan => members.view((ClanRecord)clan!),
        [Leave] = static _ =>
        {
            GameCanvas.endDlg();
            RequestSender.gI().leaveClan();
        },
        [MakeLeader] = static member => giveRole(member, RaceText.Leader),
        [MakeDeputy] = static member => giveRole(member, RaceText.Deputy),
        [Demote] = static member => giveRole(member, RaceText.Member),
        [Expel] = static member => giveRole(member, -1),
    };

    static void giveRole(object? member, int role) => RequestSender.gI().clanMemberAction(((RaceText)member!).id, role);

    public void askToJoin(ClanRecord clan) =>
        GameCanvas.startYesNoDlg(TextTable.askJoinClan + clan.name, command(TextTable.yes, Join, clan));

    /// <summary>A slip of the pointer costs nobody the clan.</summary>
    public void askToLeave() =>
        GameCanvas.startYesNoDlg($"{TextTable.leave} {Char.myCharacter().clan?.name}?", command(TextTable.yes, Leave));

    public void offerClan(ClanRecord clan, bool canJoin)
    {
        CommandButton view = command(TextTable.viewClanMembers, ViewMembers, clan);
        if (canJoin)
            offer(command(TextTable.requestJoin, Join, clan), view);
        else
            offer(view);
    }

    public void offerClose(object row) => offer(command(TextTable.close, CloseMenu, row));

    /// <summary>What the own role allows with a member of the own clan.</summary>
    public void offerMember(RaceText member)
    {
        var me = Char.myCharacter();
        if (member.id == me.charId || me.clanRole > RaceText.Deputy)
        {
            offerClose(member);
            return;
        }
        bool leads = me.clanRole == RaceText.Leader;
        var commands = new List<CommandButton>
        {
            member.role == RaceText.Member ? command(TextTable.promoteCoLeader, MakeDeputy, member) : command(TextTable.close, CloseMenu, member),
        };
        if (leads)
            commands.Add(command(TextTable.promoteLeader, MakeLeader, member));
        if (leads && member.role == RaceText.Deputy)
            commands.Add(command(TextTable.dismiss, Demote, member));
        if (me.clanRole < member.role)
            commands.Add(command(TextTable.kickMember, Expel, member));
        offer([.. commands]);
    }
}
