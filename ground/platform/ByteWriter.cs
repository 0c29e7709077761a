using System.Runtime.InteropServices;
using System.Text;

namespace Quorvane.Platform;

/// <summary>Writes big-endian values into a growing buffer of signed bytes.</summary>
public sealed class ByteWriter
{
    const int DefaultCapacity = 2048;
    const int ExtraCapacity = 1024;

    public sbyte[] buffer;
    public int position;
    public int capacity;

    public ByteWriter() : this(DefaultCapacity) { }

    public ByteWriter(int size)
    {
        buffer = new sbyte[size];
        capacity = size;
    }

    public void writeByte(sbyte value)
    {
        makeRoom(1);
        buffer[position++] = value;
    }

    public void writeByte(int value) => writeByte((sbyte)value);

    public void writeBoolean(bool value) => writeByte(value ? 1 : 0);

    public void writeShort(short value) => writeShort((int)value);

    public void writeShort(int value)
    {
        makeRoom(2);
        buffer[position++] = (sbyte)(value >> 8);
        buffer[position++] = (sbyte)value;
    }

    public void writeInt(int value)
    {
        makeRoom(4);
        buffer[position++] = (sbyte)(value >> 24);
        buffer[position++] = (sbyte)(value >> 16);
        buffer[position++] = (sbyte)(value >> 8);
        buffer[position++] = (sbyte)value;
    }

    /// <summary>Two bytes, of which the first is always 0.</summary>
    public void writeChar(char value)
    {
        writeByte(0);
        writeByte(value);
    }

    /// <summary>Refuses a text whose length doesn't fit its two count bytes: it would spoil all that follows.</summary>
    public void writeUTF(string text)
    {
        int count = Encoding.UTF8.GetByteCount(text);
        if (count > ushort.MaxValue)
            throw new ArgumentException("a text of " + count + " bytes is too long", nameof(text));

        writeShort(count);
        makeRoom(count);
        position += Encoding.UTF8.GetBytes(text, MemoryMarshal.AsBytes(buffer.AsSpan(position)));
    }

    public void write(sbyte[]? source, int offset, int count)
    {
        if (source == null || count < 1)
            return;

        makeRoom(count);
        Array.Copy(source, offset, buffer, position, count);
        position += count;
    }

    /// <summary>Null when nothing has been written.</summary>
    public sbyte[]? toByteArray() => position == 0 ? null : buffer[..position];

    public void close() => buffer = null!;

    void makeRoom(int count)
    {
        if (position + count <= capacity)
            return;

        capacity += count + ExtraCapacity;
        Array.Resize(ref buffer, capacity);
    }
}
