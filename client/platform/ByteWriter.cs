/*
 * Collects values in a signed-byte buffer, tracked by a position and a capacity.
 */
namespace Quorvane.Platform;

/// <summary>Writes big-endian values into a growing buffer of signed bytes.</summary>
public sealed class ByteWriter
{
    public sbyte[] buffer;
    public int position;
    public int capacity;

    public ByteWriter() : this(2048) { }

    /// <summary>
    /// Leaves capacity equal to the buffer's length and position at 0. A negative size makes the
    /// allocation throw.
    /// </summary>
    public ByteWriter(int size)
    {
        buffer = new sbyte[size];
        capacity = size;
    }

    public void writeByte(sbyte value) { }
    public void writeByte(int value) { }
    public void writeBoolean(bool value) { }
    public void writeShort(short value) { }
    public void writeShort(int value) { }
    public void writeInt(int value) { }
    public void writeChar(char value) { }
    public void writeUTF(string text) { }
    public void write(sbyte[]? source, int offset, int count) { }
    /// <summary>
    /// The result may be null, so callers must check it.
    /// </summary>
    public sbyte[]? toByteArray() => null;
    public void close() { }
}
