namespace Quorvane.Game;

/// <summary>The clan that the tab is about.</summary>
static class ClanHeader
{
    const int SloganX = 60, SloganY = 38, SloganMargin = 70, FullHeader = 50;

    public static void paint(GamePanel panel, DrawContext g)
    {
        ClanTab tab = panel.view<ClanTab>();
        PanelHeader.avatar(panel, g, Char.myCharacter().getAvatarImageId());
        if (tab.headerClan is not { } clan)
        {
            PanelHeader.line(panel, g, 0, TextTable.notInClan);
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
            PanelHeader.line(panel, g, 1, $"{TextTable.achievementPoint}: {clan.powerText}");
            PanelHeader.line(panel, g, 2, $"{TextTable.clanCapsule}: {clan.clanPoints}   {TextTable.clanLevel}: {clan.level}");
        }
        if (panel.headerHeight >= FullHeader)
            paintSlogan(panel, g, clan.description);
    }

    /// <summary>A long one runs through; that painter goes back to the screen's origin.</summary>
    static void paintSlogan(GamePanel panel, DrawContext g, string slogan)
    {
        int slideX = g.getTranslateX(), slideY = g.getTranslateY();
        MarqueeText.paint(g, slogan, panel.x + SloganX, SloganY, panel.listWidth - SloganMargin, 12, TextFont.regularYellow);
        g.translate(slideX, slideY);
    }
}
