using System.Runtime.InteropServices;
using System.Text;

namespace Quorvane.Platform;

/// <summary>Reads big-endian values from signed bytes: message payloads, records and packed data files.</summary>
public sealed class ByteReader
{
    public sbyte[] buffer;
    public int position;
    public int markPosition;

    public ByteReader(sbyte[] data) => buffer = data;

    public sbyte readByte()
    {
        if (position >= buffer.Length)
            throw endOfData();
        return buffer[position++];
    }

    public int readUnsignedByte() => (byte)readByte();

    /// <summary>Bytes from 0x80 on are negative and so false.</summary>
    public bool readBoolean() => readByte() > 0;

    public short readShort() => (short)readUnsignedShort();

    public int readUnsignedShort() => next() << 8 | next();

    public int readInt() => next() << 24 | next() << 16 | next() << 8 | next();

    public long readLong() => (long)readInt() << 32 | (uint)readInt();

    public string readUTF()
    {
        int count = readShort();
        if (count < 0)
            throw new InvalidDataException("a text of " + count + " bytes");
        if (count > available())
            throw endOfData();

        string text = Encoding.UTF8.GetString(MemoryMarshal.AsBytes(buffer.AsSpan(position, count)));
        position += count;
        return text;
    }

    /// <summary>Fills the target, or reads nothing when fewer bytes are left.</summary>
    public void readFully(sbyte[]? target)
    {
        if (target != null && target.Length <= available())
            read(target, 0, target.Length);
    }

    public int read(sbyte[]? target)
    {
        read(target, 0, target?.Length ?? 0);
        return target?.Length ?? 0;
    }

    public void read(sbyte[]? target, int offset, int count)
    {
        if (target == null || count < 1)
            return;

        int held = Math.Min(count, available());
        Array.Copy(buffer, position, target, offset, held);
        position += held;
        if (held < count)
            throw endOfData();
    }

    public int available() => buffer.Length - position;

    public void mark(int readLimit) => markPosition = position;

    public void reset() => position = markPosition;

    public void close() => buffer = null!;

    // steps first, so a value cut short leaves the position behind the end
    int next()
    {
        position++;
        return (byte)buffer[position - 1];
    }

    EndOfStreamException endOfData()
    {
        position = buffer.Length;
        return new EndOfStreamException(" loi doc sbyte eof ");
    }
}
