namespace Quorvane.Game;

/// <summary>A list of people with what can be asked of them. A command carries its row's record, so it means that person whatever the list does.</summary>
public abstract class PeopleList : PanelView
{
    const int Chat = 8001, DeleteFriend = 8002, MakeFriend = 8003, TeleportTo = 8004, Revenge = 10000, DeleteEnemy = 10001;

    protected override IReadOnlyDictionary<int, Action<object?>> actions => personActions;
    readonly Dictionary<int, Action<object?>> personActions;

    protected PeopleList() => personActions = new()
    {
        [Chat] = line => askChat(((InfoMessage)line!).sender!),
        [DeleteFriend] = static line => RequestSender.gI().addFriend(2, idOf(line)),
        [MakeFriend] = static line => RequestSender.gI().addFriend(1, idOf(line)),
        [TeleportTo] = line => panel.closeAnd(() => RequestSender.gI().teleportToPlayer(idOf(line))),
        [Revenge] = static line =>
        {
            RequestSender.gI().addEnemy(1, idOf(line));
            GameCanvas.panel.close();
        },
        [DeleteEnemy] = static line =>
        {
            RequestSender.gI().addEnemy(2, idOf(line));
            WaitBox.startWait();
        },
    };

    static int idOf(object? line) => ((InfoMessage)line!).sender!.charId;

    /// <summary>The text goes to whom the question was about; nobody writes to oneself.</summary>
    void askChat(Char to) => panel.ask(TextTable.chatPlayer, TextTable.chatWith + " " + to.name, text =>
    {
        if (to.charId != Char.myCharacter().charId)
            RequestSender.gI().chatPlayer(text, to.charId);
    });

    protected CommandButton chat(InfoMessage line) => command(TextTable.chat, Chat, line);
    protected CommandButton makeFriend(InfoMessage line) => command(TextTable.makeFriend, MakeFriend, line);
    protected CommandButton deleteFriend(InfoMessage line) => command(TextTable.clear, DeleteFriend, line);
    protected CommandButton teleport(InfoMessage line) => command(TextTable.goTo, TeleportTo, line);
    protected CommandButton revenge(InfoMessage line) => command(TextTable.revenge, Revenge, line);
    protected CommandButton deleteEnemy(InfoMessage line) => command(TextTable.clear, DeleteEnemy, line);
}
