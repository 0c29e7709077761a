using System.Security.Cryptography;

namespace Quorvane.Practice;

/// <summary>
/// Turns messages into the bytes of a link and back: command, length, payload. Once the client has its key, every byte is masked;
/// each direction has its own place in the key, which runs on from frame to frame.
/// </summary>
sealed class Framing(Stream stream)
{
    const sbyte KeyCommand = -27;
    const int KeyLength = 16;

    byte[]? key;
    int readIndex, writeIndex;

    /// <summary>Answers the caller's first bytes with a key of its own.</summary>
    public void exchangeKeys()
    {
        var (command, payload) = read();
        if (command != KeyCommand || payload.Length != 0)
            throw new InvalidDataException("the caller didn't ask for a key");

        byte[] raw = RandomNumberGenerator.GetBytes(KeyLength);
        write(new Packet(KeyCommand).b(raw.Length).raw(raw).u("").i(0).b(0)); // no second server
        for (int i = 1; i < raw.Length; i++)
            raw[i] ^= raw[i - 1];
        key = raw;
    }

    public (sbyte command, byte[] payload) read()
    {
        byte[] header = readBytes(3);
        return ((sbyte)header[0], readBytes(header[1] << 8 | header[2]));
    }

    public void write(Packet packet)
    {
        byte[] payload = packet.payload;
        byte[] length = hasLongLength(packet.command) ? longLength(payload.Length)
            : payload.Length <= ushort.MaxValue ? [(byte)(payload.Length >> 8), (byte)payload.Length]
            : throw new InvalidDataException($"message {packet.command} is too long: {payload.Length} bytes");
        byte[] frame = [(byte)packet.command, .. length, .. payload];
        mask(frame, ref writeIndex);
        stream.Write(frame);
    }

    /// <summary>Messages that can hold more than a 2-byte length tells.</summary>
    static bool hasLongLength(sbyte command) => command is -87 or -74 or -67 or -66 or -32 or 11 or 66;

    /// <summary>Three digits to the base 256, lowest first, each with its top bit turned over.</summary>
    static byte[] longLength(int n) => [(byte)(n ^ 0x80), (byte)(n >> 8 ^ 0x80), (byte)(n >> 16 ^ 0x80)];

    byte[] readBytes(int count)
    {
        var bytes = new byte[count];
        stream.ReadExactly(bytes);
        mask(bytes, ref readIndex);
        return bytes;
    }

    void mask(byte[] bytes, ref int index)
    {
        if (key == null)
            return;
        for (int i = 0; i < bytes.Length; i++)
        {
            bytes[i] ^= key[index];
            index = (index + 1) % key.Length;
        }
    }
}
