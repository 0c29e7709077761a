/*
 * Walks an array of signed bytes by a public position, with a second position for mark and reset.
 */
namespace Quorvane.Platform;

/// <summary>Reads big-endian values from signed bytes: message payloads, records and packed data files.</summary>
public sealed class ByteReader
{
    public sbyte[] buffer;
    public int position;
    public int markPosition;

    /// <summary>
    /// Keeps the given array itself, not a copy, so later changes to that array show through
    /// buffer. Reading starts at position 0.
    /// </summary>
    public ByteReader(sbyte[] data) => buffer = data;

    public sbyte readByte() => default;
    public int readUnsignedByte() => default;
    public bool readBoolean() => default;
    public short readShort() => default;
    public int readUnsignedShort() => default;
    public int readInt() => default;
    public long readLong() => default;
    public string readUTF() => "";
    public void readFully(sbyte[]? target) { }
    public int read(sbyte[]? target) => default;
    public void read(sbyte[]? target, int offset, int count) { }
    public int available() => default;
    public void mark(int readLimit) { }
    public void reset() { }
    public void close() { }
}
