namespace Quorvane.Platform;

/// <summary>A reader over a record or a packed data file.</summary>
public sealed class DataInput
{
    public readonly ByteReader reader;

    public DataInput(sbyte[] data) => reader = new ByteReader(data);

    /// <summary>Opens a data file packed with the client ("res/..."); a missing file raises an error.</summary>
    public DataInput(string path)
        : this(ResourceLoader.readBytes(path)?.toSbyteArray() ?? throw new FileNotFoundException("no packed file " + path)) { }

    /// <summary>As the constructor, but null when the file can't be read.</summary>
    public static DataInput? open(string path) => ResourceLoader.readBytes(path)?.toSbyteArray() is { } data ? new DataInput(data) : null;

    public sbyte readByte() => reader.readByte();
    public int readUnsignedByte() => reader.readUnsignedByte();
    public int read() => reader.readUnsignedByte();
    public short readShort() => reader.readShort();
    public int readInt() => reader.readInt();
    public string readUTF() => reader.readUTF();
    public int available() => reader.available();
    public void close() => reader.close();
}
