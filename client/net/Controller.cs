namespace Quorvane.Net;

/// <summary>Receives every server message on the main thread and records what the sessions' threads report.</summary>
public sealed class Controller : IMessageHandler
{
    static Controller? instance;

    /// <summary>A resource download is running: a lost link doesn't lead back to the login screen.</summary>
    public static bool resourceUpdateActive;

    /// <summary>While set, received messages wait in their queues.</summary>
    public static bool holdMessages;

    public static readonly ConnectionEvent connectOKPending = new();
    public static readonly ConnectionEvent connectionFailPending = new();
    public static readonly ConnectionEvent disconnectedPending = new();

    /// <summary>Frame tables of monsters, by decimal template id.</summary>
    public static HashMap<string, int[][]> mobFrameTables = new();

    /// <summary>The map information that waits for the map's tiles.</summary>
    public Message? pendingMapMessage;

    public static Controller gI() => instance ??= new Controller();

    public static void reset() { }

    public void onMessage(Message message) { }

    public void onConnectionFail(bool isMainSession) => connectionFailPending.raise(isMainSession);

    public void onDisconnected(bool isMainSession) => disconnectedPending.raise(isMainSession);

    public void onConnectOK(bool isMainSession) => connectOKPending.raise(isMainSession);

    /// <summary>Finishes entering a map: 0 on foot, 1 in the own ship, 2 by teleport, others in that ship.</summary>
    public static void enterMap(int arrivalType) { }

    /// <summary>The picture in the bytes, or null when they hold none.</summary>
    public static Image? imageFromBytes(sbyte[]? data) => null;
}
