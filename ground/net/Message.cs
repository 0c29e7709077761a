namespace Quorvane.Net;

/// <summary>One unit of the game protocol: a signed command byte and a big-endian payload.</summary>
public sealed class Message
{
    public readonly sbyte command;

    /// <summary>Reads the payload; only in a received message.</summary>
    public readonly ByteReader reader = null!;

    /// <summary>Collects the payload; only in a message that is being built.</summary>
    public readonly ByteWriter writer = null!;

    /// <summary>A message to send; 249 and -7 are the same command.</summary>
    public Message(int command)
    {
        this.command = (sbyte)command;
        writer = new ByteWriter();
    }

    /// <summary>A received message.</summary>
    public Message(int command, sbyte[] data)
    {
        this.command = (sbyte)command;
        reader = new ByteReader(data);
    }

    /// <summary>The bytes written so far; null when there are none.</summary>
    public sbyte[]? getData() => writer.toByteArray();

    public int readInt() => reader.readInt();
}
