namespace Quorvane.Net;

/// <summary>Everything the client asks of the server: one operation for each request, grouped by topic in the files of this class.</summary>
public sealed partial class RequestSender
{
    static RequestSender? instance;

    /// <summary>The second server may still owe something.</summary>
    static bool isSecondAsked;
    /// <summary>The first request since it was last heard: when it was made, and what had come by then.</summary>
    static (long time, long bytes) secondAsked;

    public static RequestSender gI() => instance ??= new RequestSender();

    public static void reset()
    {
        instance = null;
        isSecondAsked = false;
        secondAsked = default;
    }

    public static Message newSubMessage30(int sub) => withSub(-30, sub);

    public static Message newAccountMessage(int sub) => withSub(-29, sub);

    /// <summary>"Templates ready" (13) always carries a second byte.</summary>
    public static Message newSystemMessage(int sub)
    {
        Message message = withSub(-28, sub);
        if (sub == 13)
            message.writer.writeByte(19);
        return message;
    }

    static Message withSub(int command, int sub)
    {
        var message = new Message(command);
        message.writer.writeByte(sub);
        return message;
    }

    static void send(int command, Action<ByteWriter>? write = null) => send(MainSession.gI(), new Message(command), write);

    static void send(Message message, Action<ByteWriter>? write = null) => send(MainSession.gI(), message, write);

    static void sendAux(int command, Action<ByteWriter>? write = null) => send(dataSession(), new Message(command), write);

    static void sendAux(Message message, Action<ByteWriter>? write = null) => send(dataSession(), message, write);

    /// <summary>A request that can't be written isn't sent; the caller goes on.</summary>
    static void send(Session session, Message message, Action<ByteWriter>? write)
    {
        try
        {
            write?.Invoke(message.writer);
            session.sendMessage(message);
        }
        catch (Exception e)
        {
            ErrorLog.once("request " + message.command, e);
        }
    }

    /// <summary>Pictures and data come over the second session while it is usable.</summary>
    static Session dataSession()
    {
        if (!AuxSession.gI().isReady)
            return MainSession.gI();
        isSecondAsked = true;
        long bytes = AuxSession.gI().receivedBytes;
        if (bytes != secondAsked.bytes)
            secondAsked = (SystemUtil.currentTimeMillis(), bytes);
        return AuxSession.gI();
    }
}
