using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>Somebody else on a practice server: a plain socket that says what a client would, and remembers what it is told.</summary>
sealed class SocketPlayer : IDisposable
{
    const int Patience = 20_000;

    readonly PracticeServer server;
    readonly TcpClient line = new();
    readonly NetworkStream stream;
    readonly byte[] key;
    readonly List<(sbyte command, byte[] payload)> told = [];
    int readIndex, writeIndex;

    public readonly int id;

    /// <summary>Somebody who has only greeted.</summary>
    public SocketPlayer(PracticeServer server, int port)
    {
        this.server = server;
        line.Connect(IPAddress.Loopback, port);
        stream = line.GetStream();
        write([0xE5, 0, 0]);
        byte[] header = read(3), answer = read(BinaryPrimitives.ReadUInt16BigEndian(header.AsSpan(1)));
        key = answer[1..(1 + answer[0])];
        for (int i = 1; i < key.Length; i++)
            key[i] ^= key[i - 1];
        new Thread(listen) { IsBackground = true, Name = "socket player" }.Start();

        says(-29, new Bytes().b(2, 0, 2, 0).i(512, 300).b(0, 0).u("test").u(""));
    }

    /// <summary>Makes a new guest and a new character, and enters the village.</summary>
    public SocketPlayer(PracticeServer server, int port, string name) : this(server, port)
    {
        says(-101, new Bytes().u("").b(1));
        byte[] guest = hears(-101);
        says(-29, new Bytes().b(0).raw(guest).u("").u("").b(1));
        hears(-28, 4);
        says(-28, new Bytes().b(13, 0));
        hears(2);
        says(-28, new Bytes().b(2).u(name).b(0, Ranks.heads[0][0]));
        hears(-24);
        says(-39, new Bytes());
        id = ask(player => player.id, name);
        until(player => player.isPresent);
    }

    /// <summary>A server of its own, and the port where it speaks English.</summary>
    public static (PracticeServer, int) openServer(string folder, TextWriter? output = null)
    {
        while (true)
        {
            int port = Random.Shared.Next(20_000, 32_000);
            try
            {
                return (new PracticeServer(folder, output ?? TextWriter.Null, new Door(port, Practice.Text.English, "Deals")), port);
            }
            catch (SocketException)
            {
                // taken
            }
        }
    }

    public void says(int command, Bytes payload)
    {
        byte[] bytes = payload.toArray();
        write([(byte)command, (byte)(bytes.Length >> 8), (byte)bytes.Length, .. bytes]);
    }

    /// <summary>Waits for a message, and takes it; the payload behind the first byte where that is given.</summary>
    public byte[] hears(int command, int? sub = null)
    {
        for (long end = Environment.TickCount64 + Patience; Environment.TickCount64 < end; Thread.Sleep(3))
            lock (told)
            {
                int found = told.FindIndex(message => message.command == command && (sub == null || message.payload[0] == sub));
                if (found < 0)
                    continue;
                byte[] payload = told[found].payload;
                told.RemoveRange(0, found + 1);
                return sub == null ? payload : payload[1..];
            }
        throw new TimeoutException($"{command}/{sub} never came");
    }

    /// <summary>What the server knows of this one.</summary>
    public T ask<T>(Func<Player, T> question, string? name = null)
    {
        lock (server.sync)
            return question(server.world.players.Single(player => name != null ? player.name == name : player.id == id));
    }

    public void until(Func<Player, bool> condition)
    {
        for (long end = Environment.TickCount64 + Patience; !ask(condition); Thread.Sleep(3))
            if (Environment.TickCount64 > end)
                throw new TimeoutException("it never came to that");
    }

    /// <summary>The line drops.</summary>
    public void Dispose() => line.Dispose();

    void listen()
    {
        try
        {
            while (true)
            {
                byte command = read(1)[0];
                bool isLong = (sbyte)command is -87 or -74 or -67 or -66 or -32 or 11 or 66;
                byte[] digits = read(isLong ? 3 : 2);
                int length = isLong ? (digits[0] ^ 0x80) | (digits[1] ^ 0x80) << 8 | (digits[2] ^ 0x80) << 16 : digits[0] << 8 | digits[1];
                byte[] payload = read(length);
                lock (told)
                    told.Add(((sbyte)command, payload));
            }
        }
        catch (Exception e) when (e is IOException or InvalidOperationException)
        {
            // the line has ended
        }
    }

    byte[] read(int count)
    {
        var bytes = new byte[count];
        stream.ReadExactly(bytes);
        return mask(bytes, ref readIndex);
    }

    void write(byte[] bytes) => stream.Write(mask(bytes, ref writeIndex));

    byte[] mask(byte[] bytes, ref int index)
    {
        if (key is { Length: > 0 })
            for (int i = 0; i < bytes.Length; i++)
                bytes[i] ^= key[index++ % key.Length];
        return bytes;
    }
}
