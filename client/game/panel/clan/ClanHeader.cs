namespace Quorvane.Game;

/// <summary>The clan that the tab is about.</summary>
static class ClanHeader
{
    public const int TextX = 60;
    const int SloganY = 38, SloganMargin = 70, FullHeader = 50;

    public static void paint(GamePanel panel, DrawContext g)
    {
        ClanTab tab = panel.view<ClanTab>();
        PanelHeader.avatar(panel, g, Char.myCharacter().getAvatarImageId());
        if (tab.headerClan is not { } clan)
        {
            PanelHeader.line(panel, g, 0, Char.myCharacter().name);
            for (int i = 0; i < tab.withoutClan.Length; i++)
                PanelHeader.line(panel, g, i + 1, tab.withoutClan[i]);
            return;
        }
        PanelHeader.line(panel, g, 0, clan.name);
        if (tab.showsMembers)
        {
            PanelHeader.line(panel, g, 1, $"{TextTable.member}: {clan.memberCount}/{clan.maxMembers}");
            PanelHeader.line(panel, g, 2, $"{TextTable.clanLeader}: {clan.leaderName}");
        }
        else
        {
            PanelHeader.numbers(panel, g, 1, PanelHeader.plain, number => $"{TextTable.clanCapsule}: {number(clan.clanPoints)}   {TextTable.clanLevel}: {clan.level}");
            PanelHeader.line(panel, g, 2, $"{TextTable.achievementPoint.Trim()}: {clan.powerText}");
        }
        if (panel.headerHeight >= FullHeader)
            paintSlogan(panel, g, clan.description);
    }

    /// <summary>A long one runs through; that painter goes back to the screen's origin.</summary>
    static void paintSlogan(GamePanel panel, DrawContext g, string slogan)
    {
        int slideX = g.getTranslateX(), slideY = g.getTranslateY();
        MarqueeText.paint(g, slogan, panel.x + TextX, SloganY, panel.listWidth - SloganMargin, 12, TextFont.regularYellow);
        g.translate(slideX, slideY);
    }
}
