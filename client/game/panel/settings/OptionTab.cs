namespace Quorvane.Game;

/// <summary>What else the player can do: other screens, lists and the account.</summary>
public sealed class OptionTab : ButtonList
{
    const int LuckyWheelKeeper = 54, WorldChatPrice = 5;
    const int DeleteAccount = 10032;

    /// <summary>The server allows the account to be deleted here.</summary>
    public bool offersDeletion;

    static readonly Dictionary<int, Action<object?>> commands = new()
    {
        [DeleteAccount] = static _ => { GameCanvas.endDlg(); RequestSender.gI().deleteAccount(); },
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    static Char me => Char.myCharacter();

    protected override IEnumerable<Entry> write()
    {
        yield return new(TextTable.collectionBook, () => panel.closeAnd(openCollection));
        yield return new(TextTable.whoToChoose, () => panel.closeAnd(static () => RequestSender.gI().openNpcMenu(LuckyWheelKeeper)));
        bool hasNews = panel.view<NewsList>().hasUnread;
        yield return new(TextTable.notification, () => panel.switchTo(hasNews ? PanelKind.News : PanelKind.Automation), hasNews: hasNews);
        if (me.hasDisciple)
            yield return new(TextTable.disciple, openDisciple);
        yield return new(TextTable.changeFlag, static () => ask(() => RequestSender.gI().changeFlag(0, -1)));
        yield return new(TextTable.changeZone, changeZone);
        yield return new(TextTable.worldChat, chatWithWorld);
        yield return new(TextTable.account, () => panel.switchTo(PanelKind.Account));
        yield return new(TextTable.changeAccount, static () => GameCanvas.getLoginScreen().changeAccount());
        if (GameCanvas.loginScreen is { isGuest: true } && me.task is { id: > 1 })
            yield return new(TextTable.registerProtect, static () => SoundAndOptions.gI().logout());
        if (offersDeletion)
            yield return new(TextTable.deleteAccount, askToDelete);
    }

    static void openCollection()
    {
        if (RadarScreen.allCards.size() == 0)
            RequestSender.gI().radarRequest(0, -1);
        RadarScreen.gI().switchToMe();
    }

    /// <summary>The disciple's lists, with the own bag beside them where there's room.</summary>
    void openDisciple() => ask(() =>
    {
        RequestSender.gI().requestDiscipleInfo();
        panel.switchTo(PanelKind.Disciple);
    });

    static void changeZone()
    {
        if (me.isDying())
            GameCanvas.startOKDlg(TextTable.notWhileDying);
        else
            ask(RequestSender.gI().openZoneList);
    }

    void chatWithWorld()
    {
        if (me.getGemTotal() < WorldChatPrice)
            GameCanvas.startOKDlg(TextTable.noGemWorldChat);
        else
            panel.ask(TextTable.worldChatCost, TextTable.chat, text =>
            {
                RequestSender.gI().chatWorld(text); // at once: another list may open before the panel has closed
                panel.slideOut();
            });
    }

    void askToDelete() =>
        GameCanvas.startYesNoDlg(TextTable.deleteAccount + "?", command(TextTable.yes, DeleteAccount));
}
