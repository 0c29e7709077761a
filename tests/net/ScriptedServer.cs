using System.Net;
using System.Net.Sockets;

namespace Quorvane.Tests;

/// <summary>The other end of one session: speaks the protocol byte by byte, as a test tells it to.</summary>
sealed class ScriptedServer : IDisposable
{
    readonly TcpListener listener = listen();
    TcpClient client = null!;
    byte[] key = [];
    int readIndex;
    int writeIndex;

    /// <summary>On a free port that a server list can hold.</summary>
    public static TcpListener listen()
    {
        while (true)
        {
            var listener = new TcpListener(IPAddress.Loopback, Random.Shared.Next(20_000, 32_000));
            try
            {
                listener.Start();
                return listener;
            }
            catch (SocketException)
            {
                listener.Dispose();
            }
        }
    }

    public int port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public bool hasCaller => listener.Pending();

    /// <summary>Takes the next caller and its key request.</summary>
    public ScriptedServer accept()
    {
        client?.Dispose();
        client = listener.AcceptTcpClient();
        client.ReceiveTimeout = 20_000;
        (key, readIndex, writeIndex) = ([], 0, 0);
        Assert.Equal([0xE5, 0, 0], read(3));
        return this;
    }

    /// <summary>Answers with a key; from the next byte on everything is masked with its chained form. A second server is opened too.</summary>
    public ScriptedServer giveKey(byte[] rawKey, int secondPort = 0)
    {
        send(-27, new Bytes().b(rawKey.Length).raw(rawKey).u("127.0.0.1").i(secondPort).b(secondPort != 0 ? 1 : 0).toArray());
        byte[] chained = [.. rawKey];
        for (int i = 1; i < chained.Length; i++)
            chained[i] ^= chained[i - 1];
        key = chained;
        return this;
    }

    public void send(int command, params byte[] payload) => write([(byte)command, (byte)(payload.Length >> 8), (byte)payload.Length, .. payload]);

    /// <summary>The form for large messages: three digits, lowest first, top bits turned over.</summary>
    public void sendLong(int command, params byte[] payload)
    {
        int n = payload.Length;
        write([(byte)command, (byte)(n ^ 0x80), (byte)(n >> 8 ^ 0x80), (byte)(n >> 16 ^ 0x80), .. payload]);
    }

    public void write(byte[] bytes) => writeRaw(mask(bytes, ref writeIndex));

    public void writeRaw(byte[] bytes) => client.GetStream().Write(bytes);

    public (sbyte command, byte[] payload) receive()
    {
        byte[] header = read(3);
        return ((sbyte)header[0], read(header[1] << 8 | header[2]));
    }

    public byte[] read(int count) => mask(readRaw(count), ref readIndex);

    public byte[] readRaw(int count)
    {
        var bytes = new byte[count];
        client.GetStream().ReadExactly(bytes);
        return bytes;
    }

    byte[] mask(byte[] bytes, ref int index)
    {
        if (key.Length == 0)
            return bytes;
        for (int i = 0; i < bytes.Length; i++)
        {
            index %= key.Length;
            bytes[i] ^= key[index];
            index = (index + 1) % key.Length;
        }
        return bytes;
    }

    public void hangUp() => client.Dispose();

    public void Dispose()
    {
        client?.Dispose();
        listener.Dispose();
    }
}
