/*
 * Times one kind of message in two ways. measureDispatch hands it straight to the controller and
 * takes the median, which leaves out the network. measureFlood sends 20,000 of them through a real
 * local connection and times the whole, with a handler that only counts.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Quorvane.Bench;

/// <summary>The most frequent message, a character that moves: what it costs, and how many of them the client takes in.</summary>
static class MessageFigures
{
    const int Count = 20_000, Moved = -7;

    public static void measure(Table table)
    {
        measureDispatch(table);
        measureFlood(table);
    }

    /// <summary>From a server on this machine to the handler, at the game's pace.</summary>
    static void measureFlood(Table table)
    {
        // Port 0 lets the system choose a free one, which the client is then told.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var session = new Session(isMainSession: true);
        var received = new Counter();
        session.setHandler(received);
        session.connect("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port);
        using var server = listener.AcceptTcpClient().GetStream();
        // Waits for the three bytes the client sends first, so the key goes out only after them.
        server.ReadExactly(new byte[3]);
        server.Write([unchecked((byte)-27), 0, 2, 1, 0]); // a key that changes nothing

        // Command, length 8 in two bytes, then the same payload as in measureDispatch: id 7, x
        // 120, y 100, high bytes first.
        byte[] message = [unchecked((byte)Moved), 0, 8, 0, 0, 0, 7, 0, 120, 0, 100];
        long start = Stopwatch.GetTimestamp();
        // 220,000 bytes may not fit the socket's buffers, so the write could block until the
        // client reads. It therefore runs beside the loop that takes the messages in.
        var sending = Task.Run(() => server.Write(Enumerable.Repeat(message, Count).SelectMany(bytes => bytes).ToArray()));
        while (received.count < Count)
        {
            session.update();
            // One update for each step of the game, so the result includes the waiting between
            // steps.
            Thread.Sleep(1000 / Main.StepsPerSecond);
        }
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        sending.Wait();
        session.close();
        table.add($"messages: {Count} at once, until the last is there", seconds * 1000, "ms", 2000);
    }

    /// <summary>
    /// Counts messages and never holds them back.
    /// </summary>
    sealed class Counter : IMessageHandler
    {
        public int count;

        public void onNext(Message message) { }
        public bool isHolding() => false;
        public void onMessage(Message message) => count++;
        public void onConnectionFail(bool isMainSession) { }
        public void onDisconnected(bool isMainSession) { }
        public void onConnectOK(bool isMainSession) { }
        public void onStateChange(bool isMainSession, bool isConnecting) { }
        public void onSecondServer(bool isMainSession, string host, int port, bool enabled) { }
    }

    static void measureDispatch(Table table)
    {
        // The id must be the 7 of the payload, so that the message is about this walker.
        var walker = new Char { charId = 7, cx = 100, cy = 100 };
        GameScreen.charsOnMap.addElement(walker);
        sbyte[] payload = [0, 0, 0, 7, 0, 120, 0, 100];

        var times = new List<double>();
        for (int i = 0; i < Count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            // Making the message is timed along with handling it.
            Controller.gI().onMessage(new Message(Moved, payload));
            times.Add(Stopwatch.GetElapsedTime(start).TotalMicroseconds);
            // Emptied outside the timed part, so that each message meets a walker with no points
            // waiting.
            walker.movePoints.removeAllElements();
        }
        GameScreen.charsOnMap.removeAllElements();
        // This figure is added without a limit.
        table.add("message: a character moves", Frames.median(times), "us");
    }
}
