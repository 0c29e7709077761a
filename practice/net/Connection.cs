using System.Net.Sockets;
using System.Threading.Channels;

namespace Quorvane.Practice;

/// <summary>One client's link: reads on a thread of its own, and writes on another, so that a slow client holds nobody up.</summary>
public sealed class Connection : IDisposable
{
    /// <summary>A client that takes nothing for so long, in milliseconds, has gone, and so has one that doesn't greet.</summary>
    const int Patience = 10_000;
    /// <summary>With so many answers on their way the next request waits: whoever asks and doesn't listen would fill the memory.</summary>
    const int MostWaiting = 500;

    readonly TcpClient client;
    readonly Framing framing;
    readonly Channel<Packet> waiting = Channel.CreateUnbounded<Packet>(new() { SingleReader = true });
    volatile Exception? writeFault;
    volatile int waitingCount;
    volatile bool isWriting = true;

    public Connection(TcpClient client)
    {
        this.client = client;
        client.NoDelay = true;
        client.SendTimeout = Patience;
        framing = new Framing(client.GetStream());
    }

    /// <param name="received">called on the reading thread, one request after the other</param>
    /// <param name="ended">called there once, with the fault that ended the link, if one did</param>
    public void start(Action<sbyte, byte[]> received, Action<Exception?> ended) =>
        new Thread(() => readAll(received, ended)) { Name = "practice reader", IsBackground = true }.Start();

    public void send(Packet packet)
    {
        if (waiting.Writer.TryWrite(packet))
            Interlocked.Increment(ref waitingCount);
    }

    /// <summary>Ends the link as soon as the client has got what waits for it.</summary>
    public void finish() => waiting.Writer.TryComplete();

    /// <summary>Ends the link at once.</summary>
    public void Dispose()
    {
        waiting.Writer.TryComplete();
        client.Dispose();
    }

    void readAll(Action<sbyte, byte[]> received, Action<Exception?> ended)
    {
        Exception? fault = null;
        try
        {
            client.ReceiveTimeout = Patience;
            framing.exchangeKeys();
            client.ReceiveTimeout = 0;
            _ = Task.Run(writeAll);
            while (true)
            {
                var (command, payload) = framing.read();
                received(command, payload);
                while (waitingCount > MostWaiting && isWriting)
                    Thread.Sleep(1);
            }
        }
        catch (Exception e)
        {
            fault = e;
        }
        Dispose();
        fault = writeFault ?? fault;
        ended(fault is IOException or ObjectDisposedException ? null : fault);
    }

    async Task writeAll()
    {
        try
        {
            await foreach (Packet packet in waiting.Reader.ReadAllAsync())
            {
                framing.write(packet);
                Interlocked.Decrement(ref waitingCount);
            }
        }
        catch (Exception e)
        {
            writeFault = e;
        }
        isWriting = false;
        client.Dispose(); // the reader notices, and tells
    }
}
