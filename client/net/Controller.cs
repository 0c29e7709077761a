namespace Quorvane.Net;

/// <summary>Receives every server message on the main thread and records what the sessions' threads report.</summary>
public sealed class Controller : IMessageHandler
{
    /// <summary>A message may be the answer that the player waits for. Which waits it ends, before it is read, is a matter of its topic.</summary>
    static readonly (Action<Message>? endWait, MessageTable[] tables)[] topics =
    [
        // said to the player: every wait
        (static _ => GameCanvas.hear(),
        [
            NpcMessages.table, OwnCharacterMessages.answers, ShopMessages.table, CombineMessages.table, DiscipleMessages.table,
            NoticeMessages.table, PanelMessages.table, FormMessages.table, LuckyWheelMessages.table,
        ]),
        // what the player has or can: the wait for something small
        (static _ => WaitBox.answered(), [InventoryMessages.table, SkillMessages.lessons]),
        // others: no purchase
        (static _ => WaitBox.heardOfOthers(), [NoticeMessages.ofOthers, TradeMessages.table, ClanMessages.table, PeopleMessages.table]),
        // comes by itself, or loads: none
        (null,
        [
            AccountMessages.table, TemplateMessages.table, DownloadMessages.table,
            MapMessages.table, MapItemMessages.table, NpcMessages.looks, TaskMessages.table, ScreenMessages.table, NoticeMessages.unasked,
            CharacterMessages.table, LookMessages.table, HoldMessages.table, CombatMessages.table, MonsterMessages.table, BossMessages.table,
            OwnCharacterMessages.table, SkillMessages.table, SkillUseMessages.table, RadarMessages.table,
        ]),
    ];

    static Controller? instance;

    /// <summary>A resource download is running: a lost link doesn't lead back to the login screen.</summary>
    public static bool resourceUpdateActive;

    /// <summary>Received messages, the next map among them, wait in their queues until the player's ship is out of sight.</summary>
    public static bool holdMessages => FlyingShip.takesPlayerAway;

    public static readonly ConnectionEvent connectOKPending = new();
    public static readonly ConnectionEvent connectionFailPending = new();
    public static readonly ConnectionEvent disconnectedPending = new();

    /// <summary>Frame tables of monsters, by decimal template id.</summary>
    public static readonly HashMap<string, int[][]> mobFrameTables = new();

    readonly MessageTable table = new();
    readonly HashSet<sbyte> unknownCommands = [];

    Controller()
    {
        foreach (var (endWait, tables) in topics)
            foreach (MessageTable topic in tables)
                table.add(topic, endWait);
    }

    public static Controller gI() => instance ??= new Controller();

    public static void reset()
    {
        instance = null;
        resourceUpdateActive = false;
        connectOKPending.clear();
        connectionFailPending.clear();
        disconnectedPending.clear();
        mobFrameTables.clear();
    }

    /// <summary>Hands the message to its row; a bad one costs a log line, never the session.</summary>
    public void onMessage(Message message)
    {
        if (SystemUtil.isDebug)
            GameUtil.log("<<<Read cmd= " + message.command);
        ServerWait.serverHeard();
        if (MapMessages.keep(message))
            return;
        try
        {
            if (table.find(message) is { } row)
            {
                row(message);
                reportUnread(message);
            }
            else
            {
                reportUnknown(message);
            }
        }
        catch (IndexOutOfRangeException) when (message.reader.available() < 0)
        {
            ErrorLog.once("message " + message.command, new EndOfStreamException("cut short"));
        }
        catch (Exception e)
        {
            ErrorLog.once("message " + message.command, e);
        }
    }

    static void reportUnread(Message message)
    {
        int left = message.reader.available();
        if (SystemUtil.isDebug && left > 0 && message != MapMessages.unfinished)
            GameUtil.log($"message {message.command}: {left} bytes left unread");
    }

    void reportUnknown(Message message)
    {
        string sub = message.reader.position > 0 ? "/" + message.reader.buffer[0] : "";
        if (unknownCommands.Add(message.command))
            ErrorLog.line($"message {message.command}{sub} is unknown");
    }

    public void onConnectionFail(bool isMainSession) => connectionFailPending.raise(isMainSession);

    public void onDisconnected(bool isMainSession) => disconnectedPending.raise(isMainSession);

    public void onConnectOK(bool isMainSession) => connectOKPending.raise(isMainSession);

    public void onNext(Message message) => MapMessages.lookAhead(message);

    public bool isHolding() => holdMessages || WorkAhead.isBusy;

    public void onStateChange(bool isMainSession, bool isConnecting)
    {
        if (!isMainSession)
            return;
        ServerListScreen.connectState = isConnecting ? ServerListScreen.Connecting : ServerListScreen.Idle;
        AuxSession.gI().close(); // it belongs to the server that named it
        if (isConnecting) // what nobody has handled yet concerns the last link
            foreach (ConnectionEvent news in (ReadOnlySpan<ConnectionEvent>)[connectOKPending, disconnectedPending, connectionFailPending])
                news.take(isMainSession);
    }

    public void onSecondServer(bool isMainSession, string host, int port, bool enabled)
    {
        (GameMidlet.host2, GameMidlet.port2, GameMidlet.useAuxSession) = (host, port, enabled);
        if (isMainSession && enabled)
            GameCanvas.connect2();
    }

    /// <summary>Finishes entering a map: 0 on foot, 1 in the own ship, 2 by teleport, others in that ship.</summary>
    public static void enterMap(int arrivalType) => MapEntry.enter(arrivalType);
}
