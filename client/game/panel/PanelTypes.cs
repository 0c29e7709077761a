/*
 * Maps the number of a panel type to the PanelType that supplies its tabs, titles and what happens
 * on opening, leaving and going back. Types with fixed tabs are built once by the helpers one and
 * tabs; character, shop, market and trade pass a method that picks the tab at each call.
 * GameCanvas.panel2 decides much of the layout: with a second panel the bag or the partner's offer
 * stands there, without one it becomes a tab. The table is shared between panels, so what a list
 * remembers belongs in the view that panel.view returns.
 */
using Quorvane.Automation;

namespace Quorvane.Game;

/// <summary>The table of all panel types.</summary>
public static class PanelTypes
{
    /// <summary>
    /// Static fields are filled from top to bottom, so this runs while the tab fields below are
    /// still null. Rows may name methods such as characterTab, which read those fields only when
    /// called, but a row that used bagTab itself would store null. count needs the table first too:
    /// the highest key, 26, gives 27 places, with 5 and 6 unused.
    /// </summary>
    static readonly Dictionary<int, PanelType> all = new()
    {
        [PanelKind.Character] = new(characterTab)
        {
            // the clan's tab comes with a task; before the first one there are the others
            names = static p => p.characterTabs is [] ? TextTable.mainTabs : p.characterTabs,
            hasNews = static (p, tab) => GameScreen.clanNotice && characterTab(p, tab) == clanTab,
        },
        [PanelKind.Shop] = new(shopTab) { beside = PanelKind.SideBag, opened = keepLook, left = restoreLook },
        [PanelKind.Market] = new(marketTab) { beside = PanelKind.Consigned, opened = keepLook, left = restoreLook },
        [PanelKind.Box] = tabs(tab<BoxList>(BoxList.header), tab<BagList>(PanelHeader.stats)) with
        {
            names = static _ => withBag(TextTable.chestTab),
            beside = PanelKind.SideBag,
            title = static _ => GameCanvas.panel2 != null ? TextTable.chest : null,
        },
        [PanelKind.Zones] = one<ZoneList>(PanelHeader.zone) with { title = static _ => TextTable.selectZone, back = toCharacter },
        [PanelKind.PlanetMap] = one<PlanetMap>(PanelHeader.place) with { title = static _ => TextTable.map, back = toCharacter },
        [PanelKind.SideBag] = one<BagList>(PanelHeader.character) with { title = static _ => TextTable.equipment },
        [PanelKind.Messages] = one<MessageList>(PanelHeader.character) with { title = static _ => TextTable.message, back = toAccount },
        [PanelKind.Rewards] = one<RewardList>(PanelHeader.character) with { title = static _ => TextTable.achievementQuest },
        [PanelKind.Commands] = one<CommandList>(PanelHeader.viewed) with { title = static _ => TextTable.whatToDo },
        [PanelKind.Friends] = one<FriendList>(PanelHeader.character) with { title = static _ => TextTable.friends, back = toAccount },
        [PanelKind.Combine] = tabs(tab<CombineList>(CombineList.header), tab<BagList>(PanelHeader.character)) with
        {
            names = static _ => withBag(TextTable.combineTab),
            beside = PanelKind.SideBag,
            title = static _ => GameCanvas.panel2 != null ? TextTable.upgrade : null,
        },
        [PanelKind.Trade] = new(tradeTab)
        {
            names = static p => p == GameCanvas.panel2 ? [TextTable.receiveItemTab]
                : GameCanvas.panel2 != null ? [TextTable.inventoryTab, TextTable.giveItemTab] : [TextTable.inventoryTab, TextTable.giveItemTab, TextTable.receiveItemTab],
            beside = PanelKind.Trade,
            title = static p => p == GameCanvas.panel2 ? TextTable.receiveItem : null,
            left = static p => p.view<OwnOfferList>().cancel(),
            showsMoney = static p => p != GameCanvas.panel2 && p.currentTab != 2,
        },
        [PanelKind.Destinations] = one<DestinationList>(PanelHeader.place) with { title = static _ => TextTable.selectDestination, back = toCharacter },
        [PanelKind.Ranking] = one<RankingList>(PanelHeader.character) with
        {
            title = static p => p.view<RankingList>().title,
            left = static _ => RequestSender.gI().challenge(-1),
        },
        [PanelKind.Enemies] = one<EnemyList>(PanelHeader.character) with { title = static _ => TextTable.enemy, back = toAccount },
        [PanelKind.Consigned] = one<ConsignedList>(PanelHeader.character) with { title = static _ => TextTable.consign },
        [PanelKind.Flags] = one<FlagList>(PanelHeader.character) with { title = static _ => TextTable.changeFlag, back = toCharacter },
        [PanelKind.Settings] = one<SettingsList>(PanelHeader.account) with { title = static _ => TextTable.option, back = toCharacter },
        [PanelKind.Account] = one<AccountList>(PanelHeader.account) with { title = static _ => TextTable.account, back = toCharacter },
        [PanelKind.Disciple] = tabs(tab<DiscipleGear>(DiscipleGear.header), tab<DiscipleOrders>(DiscipleOrders.header), tab<BagList>(PanelHeader.stats)) with
        {
            names = static _ => GameCanvas.panel2 != null ? TextTable.discipleTabsShort : TextTable.discipleTabs,
            beside = PanelKind.SideBag,
            back = toCharacter,
        },
        [PanelKind.OneRow] = one<EmptyList>(PanelHeader.account) with { title = static _ => TextTable.notification },
        [PanelKind.Automation] = tabs(tab<AutoItemList>(PanelHeader.character), tab<SwitchList>(PanelHeader.character), tab<HelpPage>(PanelHeader.character)) with
        {
            names = static _ => ModPanelTab.tabCaptions,
            back = toCharacter,
        },
        [PanelKind.News] = one<NewsList>(PanelHeader.character) with { title = static _ => TextTable.serverNotice2, back = toAutomation },
        [PanelKind.Options] = one<SpecialSkillList>(PanelHeader.character),
    };

    /// <summary>Panels keep a place for each.</summary>
    public static readonly int count = all.Keys.Max() + 1;

    /// <summary>
    /// With a clan tab, index 3 is the clan and 4 the options; without one, 3 already falls through
    /// to the options. bagTab also serves as the last tab of a shop, so both types show the same
    /// BagList of a panel.
    /// </summary>
    static readonly PanelTab taskTab = tab<TaskTab>(PanelHeader.character), bagTab = tab<BagList>(PanelHeader.stats),
        skillsTab = tab<SkillTab>(PanelHeader.rank), clanTab = tab<ClanTab>(ClanHeader.paint), optionsTab = tab<OptionTab>(PanelHeader.account);

    /// <summary>The clan's tab stands between the skills and the options once there is one.</summary>
    static PanelTab characterTab(GamePanel panel, int tab) => tab switch
    {
        0 => taskTab,
        1 => bagTab,
        2 => skillsTab,
        3 when panel.hasClanTab => clanTab,
        _ => optionsTab,
    };

    /// <summary>The bag is a tab where there's no room for it beside the panel.</summary>
    static string[][] withBag(string[] own) => GameCanvas.panel2 != null ? [own] : [own, TextTable.inventoryTab];

    /// <summary>
    /// ConsignedList is also what the market's neighbour type shows; here it is a tab of the
    /// market's own panel.
    /// </summary>
    static readonly PanelTab wares = tab<ShopList>(ShopList.header), soldByPlayer = tab<ConsignedList>(PanelHeader.character);

    /// <summary>
    /// tradeBag leads to the same BagList view as bagTab and differs only in its header, so what
    /// that view keeps carries over between trade and bag.
    /// </summary>
    static readonly PanelTab tradeBag = tab<BagList>(OwnOfferList.header), ownOffer = tab<OwnOfferList>(OwnOfferList.header),
        partnerOffer = tab<PartnerOfferList>(OwnOfferList.partnerHeader);

    /// <summary>
    /// The second panel shows the partner's offer whatever its tab is. In a single panel the
    /// indexes must follow the order of the captions in the Trade row: bag, own offer, partner's
    /// offer.
    /// </summary>
    static PanelTab tradeTab(GamePanel panel, int tab) => panel == GameCanvas.panel2 || tab == 2 ? partnerOffer : tab == 0 ? tradeBag : ownOffer;

    /// <summary>Without a panel beside it the shop's last tab is the bag. A shop without any tab is an empty list.</summary>
    static PanelTab shopTab(GamePanel panel, int tab) => tab < Char.myCharacter().shopTabItems.Length || GameCanvas.panel2 != null ? wares : bagTab;

    /// <summary>
    /// Unlike shopTab, the border is fixed: 0 to 3 show wares and anything from 4 on the consigned
    /// list, with or without a second panel.
    /// </summary>
    static PanelTab marketTab(GamePanel panel, int tab) => tab < 4 ? wares : soldByPlayer;

    /// <summary>What is tried on in a shop is taken off again.</summary>
    static void keepLook(GamePanel panel)
    {
        restoreLook(panel); // one shop may follow another
        // Saved only after the restore: the other way round, parts still tried on from the shop
        // before would be kept as the character's own look.
        Char.myCharacter().saveParts();
    }

    /// <summary>
    /// The panel is taken only to fit PanelType.left; the look belongs to the character, not to a
    /// panel.
    /// </summary>
    static void restoreLook(GamePanel panel) => Char.myCharacter().restoreParts();

    /// <summary>A type without a row shows an empty list.</summary>
    public static PanelType get(int type) => all.GetValueOrDefault(type, all[PanelKind.OneRow]);

    /// <summary>
    /// The view is looked up at each call instead of being held, so one tab record can serve two
    /// panels that each have their own T.
    /// </summary>
    static PanelTab tab<T>(Action<GamePanel, DrawContext> header) where T : PanelView, new() => new(static panel => panel.view<T>(), header);

    static PanelType one<T>(Action<GamePanel, DrawContext> header) where T : PanelView, new() => tabs(tab<T>(header));

    /// <summary>
    /// An index past the end gives the last tab: with two tabs, 2 becomes 1, and a type made by one
    /// shows its list for every index from 0 up. At least one tab must be passed, or the array
    /// would be read at -1.
    /// </summary>
    static PanelType tabs(params PanelTab[] tabs) => new((_, i) => tabs[Math.Min(i, tabs.Length - 1)]);

    static void toCharacter(GamePanel panel) => panel.backToCharacterPanel();

    static void toAutomation(GamePanel panel) => panel.switchTo(PanelKind.Automation);

    /// <summary>
    /// Back then takes two steps from messages, friends or enemies: here first, then to the
    /// character through the Account row's own back.
    /// </summary>
    static void toAccount(GamePanel panel) => panel.switchTo(PanelKind.Account);
}

/// <summary>A panel type that has no rows of its own.</summary>
public sealed class EmptyList : PanelView
{
    /// <summary>
    /// The row loop of PanelView.paint ends at once, which makes this a usable fallback for get.
    /// </summary>
    public override int rowCount => 0;
}
