using System.Net.Sockets;

namespace Quorvane.Net;

/// <summary>
/// One TCP link of a session, from the attempt to its end: the socket, the key and the threads that read and write.
/// Once dropped by its session it reports nothing more, so a slow end never disturbs the next link.
/// </summary>
sealed class Connection(Session session, string host, int port)
{
    const int KeyCommand = -27;
    const int OpenTimeout = 15_000;

    /// <summary>When nothing of the network answers for so long, in seconds, the link is lost; the system alone would wait for a quarter of an hour.</summary>
    const int LongestSilence = 30;

    /// <summary>While so many messages wait for the game, no more are read: a flood of them must not fill the memory.</summary>
    const int MostWaiting = 1000;
    const int PauseMillis = 5;

    /// <summary>Pieces in which a large payload is read, so that a false length costs no memory.</summary>
    const int ChunkSize = 64 * 1024;

    readonly TcpClient client = new() { NoDelay = true };
    Stream stream = null!;
    volatile bool open;
    volatile bool closed;
    long connectStartTick;

    // the key of the link; each direction has its own place in it
    volatile byte[]? key;
    int readIndex;
    int writeIndex;

    /// <summary>What the server must know before it is asked for anything; a login may wait already when the link opens.</summary>
    public Message? greeting { get; init; }

    public bool isOpen => open;
    public bool isClosed => closed;
    public bool keyReady => key != null;

    public void start() => startThread("connect", runConnect, ThreadPriority.Highest);

    /// <summary>Ends the threads and closes the socket; a read in progress fails.</summary>
    public void cleanNetwork()
    {
        closed = true;
        session.sendQueue.wake();
        client.Dispose();
    }

    void startThread(string job, ThreadStart body, ThreadPriority priority = ThreadPriority.Normal) =>
        new Thread(body) { Name = $"{(session.isMainSession ? "main" : "aux")} {job}", IsBackground = true, Priority = priority }.Start();

    void runConnect()
    {
        try
        {
            doConnect();
        }
        catch (Exception e)
        {
            if (!closed)
                ErrorLog.line($"no connection to {host}:{port}: {e.GetBaseException().Message}");
            session.lost(this, openMillis: 0);
            return;
        }
        session.opened(this);
        startThread("send", sendAll);
        startThread("read", readAll);
    }

    /// <summary>Opens the link and asks for the key.</summary>
    void doConnect()
    {
        if (!client.ConnectAsync(host, port).Wait(OpenTimeout))
            throw new TimeoutException();
        noticeSilence(client.Client);
        stream = client.GetStream();
        DebugLog.logError("new -----");
        connectStartTick = session.clock();
        doSendMessage(new Message(KeyCommand));
        open = true;
    }

    /// <summary>Also while the player stands still and nothing is sent. A server that only works slowly is still answered for by its system.</summary>
    internal static void noticeSilence(Socket socket)
    {
        const int probes = 3;
        const int tcp = 6, userTimeout = 18;
        try
        {
            socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, LongestSilence / 2);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, LongestSilence / 2 / probes);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveRetryCount, probes);
            // there the probes don't start while something sent waits for its receipt
            if (OperatingSystem.IsLinux())
                socket.SetRawSocketOption(tcp, userTimeout, BitConverter.GetBytes(LongestSilence * 1000));
        }
        catch (SocketException e)
        {
            // Windows before 10.0.16299 knows only the first: the link works, and its loss is noticed later
            ErrorLog.once("notice a silent line", e);
        }
    }

    void sendAll()
    {
        if (greeting != null && session.sendQueue.waitForKey(this))
            trySend(greeting);
        while (session.sendQueue.take(this) is { } message)
            trySend(message);
    }

    void trySend(Message message)
    {
        try
        {
            doSendMessage(message);
        }
        catch (Exception e)
        {
            if (!closed)
                ErrorLog.once("error send message!", e);
        }
    }

    void readAll()
    {
        try
        {
            while (!closed)
            {
                Message message = readMessage();
                if (message.command == KeyCommand)
                    takeKey(message);
                else
                    session.onReceive(this, message);
                while (session.waitingMessages > MostWaiting && !closed)
                    Thread.Sleep(PauseMillis);
            }
        }
        catch (Exception e)
        {
            if (!closed && e is not EndOfStreamException)
                ErrorLog.once("error read message!", e);
        }
        session.lost(this, session.clock() - connectStartTick);
    }

    /// <summary>Writes one frame: command, payload length, payload. Plain only for the key request.</summary>
    void doSendMessage(Message message)
    {
        sbyte[] payload = message.getData() ?? [];
        if (payload.Length > ushort.MaxValue)
            throw new InvalidDataException($"request {message.command} is too long: {payload.Length} bytes");

        var frame = new byte[3 + payload.Length];
        frame[0] = (byte)message.command;
        frame[1] = (byte)(payload.Length >> 8);
        frame[2] = (byte)payload.Length;
        Buffer.BlockCopy(payload, 0, frame, 3, payload.Length);
        writeKey(frame);
        stream.Write(frame);
    }

    Message readMessage()
    {
        sbyte command = (sbyte)readBytes(1)[0];
        if (hasLongLength(command))
            return readMessage3(command);
        byte[] length = readBytes(2);
        return new Message(command, readBytes(length[0] << 8 | length[1]).toSbyteArray());
    }

    /// <summary>The length is three digits to the base 256, lowest first, each with its top bit turned over.</summary>
    Message readMessage3(sbyte command)
    {
        if (key == null)
            throw new InvalidDataException($"message {command} before the key");
        byte[] digits = readBytes(3);
        int length = (digits[0] ^ 0x80) | (digits[1] ^ 0x80) << 8 | (digits[2] ^ 0x80) << 16;
        return new Message(command, readBytes(length).toSbyteArray());
    }

    /// <summary>Messages that can hold more than a 2-byte length tells.</summary>
    bool hasLongLength(sbyte command) =>
        command is -87 or -74 or -67 or -66 or -32 or 11 || command == 66 && session.isMainSession;

    byte[] readBytes(int count)
    {
        var bytes = new byte[Math.Min(count, ChunkSize)];
        fill(bytes);
        for (int done = bytes.Length; done < count; done = bytes.Length)
        {
            Array.Resize(ref bytes, (int)Math.Min(count, done * 2L));
            fill(bytes.AsSpan(done));
        }
        readKey(bytes);
        return bytes;
    }

    /// <summary>Tells of each piece: a server that sends something large over a slow line isn't silent.</summary>
    void fill(Span<byte> bytes)
    {
        while (bytes.Length > 0)
        {
            int count = stream.Read(bytes);
            if (count == 0)
                throw new EndOfStreamException();
            session.heard(count);
            bytes = bytes[count..];
        }
    }

    void writeKey(byte[] frame) => mask(frame, ref writeIndex);

    void readKey(byte[] received) => mask(received, ref readIndex);

    /// <summary>Masks or unmasks in place; the place in the key runs on from frame to frame.</summary>
    void mask(byte[] bytes, ref int index)
    {
        if (key is not { } current)
            return;
        for (int i = 0; i < bytes.Length; i++)
        {
            if (index >= current.Length) // a shorter key has taken the place of the one it was in
                index = 0;
            bytes[i] ^= current[index];
            // at once: the next byte may be masked with a longer key
            index = (index + 1) % current.Length;
        }
    }

    /// <summary>A damaged answer costs the link only when there is no key to go on with.</summary>
    void takeKey(Message message)
    {
        try
        {
            onKeyMessage(message);
        }
        catch (Exception e) when (keyReady)
        {
            ErrorLog.once("key", e);
        }
    }

    /// <summary>Takes the key, and the second server's address when there is one.</summary>
    void onKeyMessage(Message message)
    {
        ByteReader reader = message.reader;
        int length = reader.readByte();
        if (length < 1 || length > reader.available())
            throw new InvalidDataException("no key in the server's answer");

        var chained = new byte[length];
        for (int i = 0; i < length; i++)
            chained[i] = (byte)(reader.readByte() ^ (i > 0 ? chained[i - 1] : 0));
        key = chained;
        session.sendQueue.wake();

        if (reader.available() > 0)
            readSecondServer(reader);
    }

    void readSecondServer(ByteReader reader)
    {
        string secondHost = reader.readUTF();
        int secondPort = reader.readInt();
        bool enabled = reader.readByte() != 0;
        session.secondServerNamed(this, secondHost, secondPort, enabled);
    }
}
