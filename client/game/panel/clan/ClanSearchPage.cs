namespace Quorvane.Game;

/// <summary>Clans that were found. Who has none can apply, look at their members, or found one.</summary>
public sealed class ClanSearchPage(ClanTab tab) : ClanPage(tab)
{
    const int LongestName = 23;

    sealed record Row(ClanRecord clan, string name, string slogan, string members);

    Row[] found = [];
    string hint = "";

    public override int count => found.Length;
    public override string title => TextTable.clanList;
    public override string[] note => [hint];

    public override ClanButton[] buttons => Char.myCharacter().clan != null
        ? tab.messages.buttons
        : [new(TextTable.findClanTab, askName), new(TextTable.createClanTab, askNewName)];

    public void forget() => (found, hint) = ([], TextTable.findingClan);

    /// <summary>The answer to a search.</summary>
    public void fill(ClanRecord[] clans)
    {
        found = Array.ConvertAll(clans, static clan => new Row(clan,
            clan.name.Length > LongestName ? clan.name[..LongestName] + "..." : clan.name,
            PanelRow.shorten(clan.description, TextFont.regularBlue), $"{clan.memberCount}/{clan.maxMembers}"));
        hint = TextTable.clanNotFound;
        tab.show(this);
    }

    void askName() => panel.ask(TextTable.enterClanName, TextTable.clanName, static name =>
    {
        WaitBox.startWait();
        RequestSender.gI().searchClan(name);
    });

    /// <summary>The emblems come while the name is typed.</summary>
    void askNewName()
    {
        panel.ask(TextTable.enterNewClanName, TextTable.clanName, name => panel.openEmblemPicker(name));
        RequestSender.gI().clanEdit(1, -1, "");
    }

    public override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        var (clan, name, slogan, members) = found[row];
        PanelRow.ground(g, panel, y, isSelected, PanelRow.Worn, PanelRow.WornCell);
        if (ShortIdRegistry.iconOf(clan.iconId) is >= 0 and var icon)
            PanelRow.icon(g, panel, y, icon);
        TextFont.regularDarkGreen.drawString(g, members, PanelRow.rightEnd(panel), y + 1, TextFont.alignRight);
        PanelRow.lines(g, panel, y, name, slogan);
    }

    public override void choose(int row, int column)
    {
        ClanRecord clan = found[row].clan;
        tab.offerClan(clan, canJoin: Char.myCharacter().clan == null);

        string text = "|0|" + clan.name;
        foreach (string line in TextFont.regularGreen.splitFontArray(clan.description, panel.listWidth - 60))
            text += "\n|2|" + line;
        text += $"\n--\n|7|{TextTable.clanLeader}: {clan.leaderName}\n|1|{TextTable.powerPoints}: {clan.powerText}"
            + $"\n|4|{TextTable.member}: {clan.memberCount}/{clan.maxMembers}"
            + (clan.level > 0 ? $"\n|4|{TextTable.clanLevel}: {clan.level}" : "") // searches don't tell it
            + $"\n|4|{TextTable.clanBirthday}: {FormatUtil.formatDateHour(clan.foundedAt)}";
        panel.showDetail(text, (g, x, y) => IconImageStore.drawIcon(g, ShortIdRegistry.iconOf(clan.iconId), x + 16, y + 14, 0, AnchorConst.VCENTER_HCENTER));
    }

    public override void chooseTitle() => RequestSender.gI().searchClan("");
}
