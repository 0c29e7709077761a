namespace Quorvane.Platform;

/// <summary>A writer for records.</summary>
public sealed class DataOutput
{
    readonly ByteWriter writer;

    public DataOutput() => writer = new ByteWriter();
    public DataOutput(int size) => writer = new ByteWriter(size);

    public void writeByte(int value) => writer.writeByte(value);
    public void writeShort(int value) => writer.writeShort(value);
    public void writeInt(int value) => writer.writeInt(value);
    public void writeUTF(string text) => writer.writeUTF(text);
    public sbyte[]? toByteArray() => writer.toByteArray();
    public void close() => writer.close();
}
