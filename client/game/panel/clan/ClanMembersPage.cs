namespace Quorvane.Game;

/// <summary>The members of the own clan, or of one that is only looked at.</summary>
public sealed class ClanMembersPage(ClanTab tab) : ClanPage(tab)
{
    const int CapsuleIcon = 7223, CapsuleWidth = 15;

    /// <summary>Of the own clan.</summary>
    public readonly ObjectList<RaceText> own = new();
    ObjectList<RaceText>? viewed;
    ClanRecord? viewedClan;

    ObjectList<RaceText> shown => viewed ?? own;
    /// <summary>The one whose members are shown.</summary>
    public ClanRecord? clan => viewed != null ? viewedClan : Char.myCharacter().clan;

    public override int count => shown.size();
    public override object rows => shown;
    public override string title => TextTable.member + " " + clan?.name;

    public override ClanButton[] buttons
    {
        get
        {
            var me = Char.myCharacter();
            if (me.clan == null)
                return tab.search.buttons;
            bool leads = me.clanRole == RaceText.Leader;
            var buttons = new List<ClanButton> { new(TextTable.messageTab, () => tab.show(tab.messages)) };
            if (!leads || me.clan.memberCount > 1)
                buttons.Add(new(TextTable.leaveClanTab, tab.askToLeave));
            if (leads)
            {
                buttons.Add(new(TextTable.sloganTab, askSlogan));
                buttons.Add(new(TextTable.iconTab, static () => RequestSender.gI().clanEdit(3, -1, "")));
            }
            return [.. buttons];
        }
    }

    public void showOwn()
    {
        (viewed, viewedClan) = (null, null);
        tab.show(this);
    }

    /// <summary>Asks for the members of another clan.</summary>
    public void view(ClanRecord clan)
    {
        viewedClan = clan;
        WaitBox.startWait();
        RequestSender.gI().requestClanMembers(clan.id);
    }

    public void showViewed(RaceText[] members)
    {
        viewed = new();
        foreach (RaceText member in members)
            viewed.addElement(member);
        tab.show(this);
    }

    // ---- the own clan, as the server tells it

    public void replaceOwn(RaceText[] members)
    {
        own.removeAllElements();
        foreach (RaceText member in members)
            own.addElement(member);
        countOwn();
    }

    public RaceText? findOwn(int id) => own.elementAt(placeOf(id));

    int placeOf(int id)
    {
        for (int i = 0; i < own.size(); i++)
            if (own.elementAt(i)!.id == id)
                return i;
        return -1;
    }

    public void add(RaceText member)
    {
        own.addElement(member);
        countOwn();
    }

    public void removeAt(int index)
    {
        tab.change(own, ClanTab.FirstRow, () => own.removeElementAt(index));
        countOwn();
    }

    /// <summary>A new state of one member; the own role comes this way too.</summary>
    public void update(RaceText member)
    {
        if (placeOf(member.id) is not (>= 0 and var place))
            return;
        member.ownCapsules = own.elementAt(place)!.ownCapsules; // only the whole list tells them
        own.setElementAt(member, place);
        if (member.id == Char.myCharacter().charId)
            Char.myCharacter().clanRole = member.role;
        tab.refresh();
    }

    void countOwn()
    {
        if (Char.myCharacter().clan is { } clan)
            clan.memberCount = own.size();
        tab.refresh();
    }

    void askSlogan() => panel.ask(TextTable.enterClanSlogan, TextTable.enterClanSlogan, static slogan =>
    {
        if (Char.myCharacter().clan is { } clan)
            RequestSender.gI().clanEdit(4, clan.iconId, slogan);
    });

    public override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        RaceText member = shown.elementAt(row)!;
        PersonRow.paint(g, panel, y, isSelected, member.head, member.headIcon, member.name, RaceText.nameFont(member.role), member.powerText, TextFont.regularBlue,
            roomLess: CapsuleWidth + 3 + TextFont.regularBlue.getWidth(member.capsuleText));
        int right = PanelRow.rightEnd(panel);
        IconImageStore.drawIcon(g, CapsuleIcon, right - 6, y + 12, 0, AnchorConst.VCENTER_HCENTER);
        TextFont.regularBlue.drawString(g, member.capsuleText, right - CapsuleWidth, y + 6, TextFont.alignRight);
    }

    public override void choose(int row, int column)
    {
        RaceText member = shown.elementAt(row)!;
        if (viewed == null)
            tab.offerMember(member);
        else
            tab.offerClose(member);
        PersonRow.showDetail(panel, member.figure(),
            $"|0|1|{member.name}{RaceText.roleLine(member.role)}\n|2|1|{member.powerLine}\n--{contributions(member)}\n|6|{TextTable.joinDate}: {member.joinedText}");
    }

    public static string contributions(RaceText member) =>
        $"\n|5|{TextTable.capsuleDonate}: {member.clanCapsules}\n|5|{TextTable.personalCapsule}: {member.ownCapsules}"
        + $"\n|4|{TextTable.giveBean}: {member.beansGiven}{TextTable.timesSuffix}\n|4|{TextTable.receiveBean}: {member.beansReceived}{TextTable.timesSuffix}";

    /// <summary>A player without a clan can apply to the one that it looks at.</summary>
    public override void chooseTitle()
    {
        if (Char.myCharacter().clan == null && viewedClan != null)
            tab.askToJoin(viewedClan);
    }
}
