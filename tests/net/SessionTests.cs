/*
 * Checks Session over a real loopback socket against a ScriptedServer: key exchange, both frame
 * forms, masking, queueing, and how the end of a link is reported. Most tests call connect(),
 * which builds a Session, takes its key request and may answer with a key; then frames go in at
 * one end and are compared at the other. Messages reach the Listener while the test calls
 * session.update(), whereas link events arrive without it, so tests poll for both with waitFor. A
 * link made by connect() takes its age from the time field, which moves only when a test sets it.
 */
using System.Diagnostics;

namespace Quorvane.Tests;

/// <summary>
/// xUnit builds a new instance for each test case, so server, listener and clock start fresh, and
/// it runs the classes of one collection one after another.
/// </summary>
[Collection("client")]
public sealed class SessionTests : IDisposable
{
    readonly ScriptedServer server = new();
    readonly Listener listener = new();
    /// <summary>
    /// Replaced by connect(). This first one serves the tests that queue or connect by themselves,
    /// and gives Dispose something to close in every case.
    /// </summary>
    Session session = new(isMainSession: true);
    /// <summary>The age of a link is measured with it, in milliseconds.</summary>
    long time;

    /// <summary>Notes what the session reports.</summary>
    sealed class Listener : IMessageHandler
    {
        public readonly List<(sbyte command, byte[] payload)> messages = [];
        /// <summary>
        /// One word per link event, each with a space after it, in order of arrival. Volatile
        /// because the session adds to it while the test thread polls it.
        /// </summary>
        public volatile string events = "";
        /// <summary>
        /// Runs inside the loss report, after "lost " is noted, so the "ok " of a link opened here
        /// comes behind it.
        /// </summary>
        public Action? onLoss;
        public bool holds;
        public int announced;
        public void onNext(Message message) => announced++;
        public bool isHolding() => holds;

        public void onMessage(Message m)
        {
            var payload = new sbyte[m.reader.available()];
            m.reader.readFully(payload);
            messages.Add((m.command, payload.toByteArray()));
        }

        public void onConnectOK(bool isMain) => events += isMain ? "ok " : "aux-ok ";
        public void onConnectionFail(bool isMain) => events += isMain ? "fail " : "aux-fail ";

        public void onDisconnected(bool isMain)
        {
            events += isMain ? "lost " : "aux-lost ";
            onLoss?.Invoke();
        }

        public void onStateChange(bool isMain, bool isConnecting) { }
        public void onSecondServer(bool isMain, string host, int port, bool enabled) { }
    }

    public void Dispose()
    {
        session.close();
        server.Dispose();
    }

    /// <summary>
    /// Returns once the server has read the key request. Without a key the link stays at that
    /// stage, and the test sends the answer itself.
    /// </summary>
    void connect(bool isMainSession = true, byte[]? key = null)
    {
        session = new Session(isMainSession) { clock = () => Volatile.Read(ref time) };
        session.setHandler(listener);
        session.connect("127.0.0.1", server.port);
        server.accept();
        if (key != null)
            server.giveKey(key);
    }

    /// <summary>
    /// The condition may do work of its own, such as session.update(), as it is called again about
    /// every millisecond until it holds or 20 s are over.
    /// </summary>
    static void waitFor(Func<bool> condition)
    {
        var clock = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(clock.ElapsedMilliseconds < 20_000, "nothing happened for 20 s");
            Thread.Sleep(1);
        }
    }

    (sbyte command, byte[] payload) nextMessage()
    {
        // Gives the first message that arrives after the call. If one update delivered several,
        // the next call would skip the others, so a test should have one frame under way at a
        // time.
        int seen = listener.messages.Count;
        waitFor(() =>
        {
            session.update();
            return listener.messages.Count > seen;
        });
        return listener.messages[seen];
    }

    static Message request(int command, params byte[] payload)
    {
        var message = new Message(command);
        foreach (byte b in payload)
            message.writer.writeByte(b);
        return message;
    }

    [Fact]
    public void theWorkedExampleHoldsToTheByte()
    {
        connect();
        // The key 41 6B 32 chains to 41 2A 18: 6B^41=2A, 32^2A=18. It goes out raw, so the
        // scripted server keeps no key and all masking below stands written out in the test.
        server.writeRaw(Convert.FromHexString("E5000B" + "03416B32" + "0000" + "00000000" + "00"));

        var info = new Message(-29);
        foreach (int b in (int[])[2, 4, 2, 0])
            info.writer.writeByte(b);
        info.writer.writeInt(512);
        info.writer.writeInt(300);
        info.writer.writeBoolean(false);
        info.writer.writeBoolean(true);
        info.writer.writeUTF("Pc pIatform xxx|1.0");
        info.writer.writeUTF(new string('0', 32));
        session.sendMessage(info);
        // A2^41 is E3, the command -29, and 5D^18 is 45, a payload of 69 bytes; with the three
        // header bytes that makes 72.
        Assert.Equal(
            "A22A5D432E1A412A18432A18412B34412B18527A7B615A51" +
            "205E7E2E58756152603956296F1A18611A28711A28711A28" +
            "711A28711A28711A28711A28711A28711A28711A28711A28",
            Convert.ToHexString(server.readRaw(72)));

        // Both directions count their place in the key separately: this first masked frame starts
        // at 41 again. Its 8 bytes leave the place at 2, so the next frame begins with AE^18=B6,
        // which is -74.
        server.writeRaw(Convert.FromHexString("F22A1D4129125534"));
        (sbyte command, byte[] payload) = nextMessage();
        Assert.Equal((-77, "00030A141E"), (command, Convert.ToHexString(payload)));
        server.writeRaw(Convert.FromHexString("AEC4AA98412A18412B"));
        (command, payload) = nextMessage();
        Assert.Equal((-74, "0000000001"), (command, Convert.ToHexString(payload)));
    }

    /// <summary>The game takes them in at once; while it doesn't, they stay on the line.</summary>
    [Fact]
    public void thousandsOfMessagesComeWithoutDelayAndNeverFillTheMemory()
    {
        const int Count = 6000;
        connect(key: [7]);
        for (int i = 0; i < Count; i++)
            server.send(44, (byte)i);
        // No update() runs yet, so the queue only grows. The session stops reading when more than
        // 1000 messages wait, which leaves exactly 1001.
        waitFor(() => session.waitingMessages > 1000);
        // Gives a reader that ignored the limit time to run past it.
        Thread.Sleep(50);
        Assert.Equal(1001, session.waitingMessages);
        waitFor(() =>
        {
            session.update();
            return listener.messages.Count == Count;
        });
        Assert.Equal(Enumerable.Range(0, Count).Select(i => (byte)i), listener.messages.Select(m => m.payload[0]));
    }

    /// <summary>Command, payload length, whether the length takes three bytes on the main session and on the second one.</summary>
    public static readonly TheoryData<int, int, bool, bool> frames = new()
    {
        { 44, 0, false, false },
        { -5, 1, false, false },
        { -24, 256, false, false },
        { -28, 65_535, false, false },
        { -87, 0, true, true },
        { -74, 255, true, true },
        { -67, 257, true, true },
        { -66, 65_536, true, true },
        { -32, 200_000, true, true },
        { 11, 3, true, true },
        { 66, 300, true, false },
    };

    /// <summary>A strict server doesn't answer a login from a client that it doesn't know.</summary>
    [Fact]
    public void aLoginThatWaitsForTheLinkComesAfterTheGreeting()
    {
        // Queued before there is a link. The payload byte tells the two requests apart: 2 is the
        // greeting, 0 the login.
        session.sendMessage(request(-29, 0));
        session.connect("127.0.0.1", server.port, greeting: request(-29, 2));
        server.accept().giveKey([9]);
        Assert.Equal((2, 0), (server.receive().payload[0], server.receive().payload[0]));
    }

    [Theory]
    [MemberData(nameof(frames))]
    public void framesArriveWhole(int command, int length, bool longOnMain, bool longOnAux)
    {
        foreach ((bool isMain, bool isLong) in ((bool, bool)[])[(true, longOnMain), (false, longOnAux)])
        {
            connect(isMain, key: [7, 99, 200, 0, 5]);
            // The factor 31 is odd, so the values repeat only after 256 bytes and a shifted or
            // swapped piece shows up.
            byte[] payload = [.. Enumerable.Range(0, length).Select(i => (byte)(i * 31))];
            // the second frame proves that the place in the key is right after the first
            for (int i = 0; i < 2; i++)
            {
                if (isLong)
                    server.sendLong(command, [.. payload]);
                else
                    server.send(command, [.. payload]);
                (sbyte got, byte[] bytes) = nextMessage();
                Assert.Equal(command, got);
                Assert.Equal(payload, bytes);
            }
            session.close();
        }
    }

    [Fact]
    public void requestsWaitForTheKeyAndKeepTheirOrder()
    {
        connect();
        // Request i carries i bytes of value i, so a wrong order and a wrong length are both
        // noticed, the empty payload included.
        for (int i = 0; i < 20; i++)
            session.sendMessage(request(44, [.. Enumerable.Repeat((byte)i, i)]));
        server.giveKey([1, 2, 3]);
        for (int i = 0; i < 20; i++)
        {
            (sbyte command, byte[] payload) = server.receive();
            Assert.Equal(44, command);
            Assert.Equal(Enumerable.Repeat((byte)i, i), payload);
        }
    }

    [Theory]
    [InlineData(new byte[] { 1, 2, 3, 4, 5 }, new byte[] { 9 })] // both places lie beyond its end or wrap
    [InlineData(new byte[] { 1, 2, 3 }, new byte[] { 9, 8, 7, 6 })] // both places have just come to the end of the first
    public void aSecondKeyReplacesTheFirstInMidStream(byte[] first, byte[] second)
    {
        // Three bytes now go each way. With a first key of three bytes both places are back at 0,
        // not at 3; a place left at 3 would pick the wrong byte of the longer second key.
        connect(key: first);
        session.sendMessage(request(1));
        server.receive();
        server.send(5);
        nextMessage();

        // The key message itself is still masked with the first key, and the place runs on through
        // it: 3 + 21 bytes under a key of five leave it at 4, which a key of one byte must wrap to
        // 0.
        server.giveKey(second);
        // Comes behind the key in the stream, so once it has arrived the client has also taken in
        // the key, before request 7 is sent.
        server.send(6, 1, 2);
        Assert.Equal((6, 2), (nextMessage().command, listener.messages[^1].payload.Length));
        session.sendMessage(request(7, 8));
        Assert.Equal(8, server.receive().payload[0]);
    }

    [Fact]
    public void aRequestTooLongForItsFrameDoesNotGarbleTheNextOne()
    {
        connect(key: [5, 6]);
        // One byte more than two length bytes can tell: the length would read as 0 and the payload
        // as further frames. The request must not go out at all.
        session.sendMessage(request(1, new byte[65_536]));
        session.sendMessage(request(2, 3));
        Assert.Equal(2, server.receive().command);
    }

    [Fact]
    public void aFrameCutAtAnyByteIsNoMessage()
    {
        // Command -74 in the long form: 83^80 is 3, the other digits are 0, then three payload
        // bytes. Each cut leaves out at least the last byte.
        byte[] frame = [0xB6, 0x83, 0x80, 0x80, 1, 2, 3];
        for (int cut = 0; cut < frame.Length; cut++)
        {
            listener.events = "";
            connect(key: [0]);
            server.write(frame[..cut]);
            server.hangUp();
            // The clock stands still, so the link counts as young and its end is a failure, not a
            // loss.
            waitFor(() => listener.events.EndsWith("fail "));
            session.update();
            Assert.Empty(listener.messages);
            Assert.False(session.isConnected());
        }
    }

    [Fact]
    public void aLengthThatLiesCostsNoMemory()
    {
        connect(key: [0]);
        long before = GC.GetTotalAllocatedBytes();
        // 7F^80 is FF in all three digits, a claimed length of 16,777,215 with three bytes behind
        // it. Memory may grow with what arrives, not with what is claimed.
        server.write([0xA9, 0x7F, 0x7F, 0x7F, 1, 2, 3]);
        server.hangUp();
        waitFor(() => !session.isConnected());
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, 2_000_000);
    }

    /// <summary>
    /// In turn: a key of no bytes, a count with no key behind it, five bytes claimed but two there,
    /// and no payload.
    /// </summary>
    [Theory]
    [InlineData("E50001" + "00")]
    [InlineData("E50001" + "FF")]
    [InlineData("E50003" + "050102")]
    [InlineData("E50000")]
    public void withoutAUsableKeyTheConnectionHasFailed(string answer)
    {
        connect();
        server.writeRaw(Convert.FromHexString(answer));
        // "ok " comes as soon as the socket is open, before any key, so a bad key shows as a
        // failure after it.
        waitFor(() => listener.events == "ok fail ");
        Assert.False(session.isConnected());
    }

    [Fact]
    public void aLinkThatDiesAtOnceHasFailedAndALaterOneIsLost()
    {
        connect(key: [1]);
        // An age of 500 ms still counts as failed. The next link opens while the clock reads 500,
        // so at 1001 it is 501 ms old and counts as lost.
        Volatile.Write(ref time, 500);
        server.hangUp();
        waitFor(() => listener.events == "ok fail ");

        // whoever hears of the loss may connect again at once
        listener.onLoss = () =>
        {
            Assert.False(session.isConnected());
            session.connect("127.0.0.1", server.port);
        };
        connect(key: [1]);
        Volatile.Write(ref time, 1001);
        server.hangUp();
        // This caller is the link that onLoss opened from within the report.
        server.accept().giveKey([2]);
        waitFor(() => listener.events == "ok fail ok lost ok ");
        session.sendMessage(request(9));
        Assert.Equal(9, server.receive().command);
    }

    [Fact]
    public void theClientsOwnCloseIsNoNews()
    {
        for (int i = 0; i < 30; i++)
        {
            session = new Session(isMainSession: true);
            session.setHandler(listener);
            session.connect("127.0.0.1", server.port);
            // Sleeps 0, 2 or 4 ms in turn to meet different stages of opening. The server never
            // accepts; the system completes the links by itself.
            Thread.Sleep(i % 3 * 2); // opening, or open for a moment
            session.close();
            Assert.False(session.isConnected());
        }
        // A report from a closed session could come late, so its absence is checked only after a
        // pause.
        Thread.Sleep(100);
        Assert.DoesNotContain("fail", listener.events);
        Assert.DoesNotContain("lost", listener.events);
    }

    [Fact]
    public void twoCallsOpenOneLink()
    {
        connect();
        session.connect("127.0.0.1", server.port);
        Thread.Sleep(50);
        Assert.False(server.hasCaller);
        Assert.True(session.isConnected());
    }

    [Fact]
    public void aServerThatIsNotThereIsReportedOnce()
    {
        int port = server.port;
        server.Dispose();
        session.setHandler(listener);
        session.connect("127.0.0.1", port);
        // An attempt still under way already counts as connected.
        Assert.True(session.isConnected());
        waitFor(() => listener.events == "fail ");
        Assert.False(session.isConnected() || session.isConnecting());
    }

    [Fact]
    public void heldMessagesComeLaterInTheirOrder()
    {
        connect(key: [3, 1]);
        listener.holds = true;
        for (byte i = 1; i <= 5; i++)
            server.send(i);
        waitFor(() =>
        {
            session.update();
            return listener.announced > 0;
        });
        // A further update must neither deliver the held message nor announce it again.
        session.update();
        Assert.Equal((0, 1), (listener.messages.Count, listener.announced));

        listener.holds = false;
        waitFor(() =>
        {
            session.update();
            return listener.messages.Count == 5;
        });
        Assert.Equal([1, 2, 3, 4, 5], listener.messages.Select(m => (int)m.command));
        Assert.Equal(5, listener.announced);
    }

    /// <summary>As older systems do: they know the switch alone.</summary>
    [Fact]
    public void aMissingSocketOptionCostsNoLink()
    {
        using var socket = new System.Net.Sockets.Socket(System.Net.Sockets.SocketType.Dgram, System.Net.Sockets.ProtocolType.Udp);
        // TCP options don't apply to a UDP socket, so setting them fails here. The test passes if
        // noticeSilence lets no exception out.
        Connection.noticeSilence(socket);
    }
}
