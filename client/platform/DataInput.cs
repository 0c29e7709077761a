namespace Quorvane.Platform;

/// <summary>A reader over a record or a packed data file.</summary>
public sealed class DataInput
{
    public DataInput(sbyte[] data) { }

    /// <summary>Opens a data file packed with the client; a missing file raises an error.</summary>
    public DataInput(string path) { }

    /// <summary>As the constructor, but null when the file can't be read.</summary>
    public static DataInput? open(string path) => null;

    public static DataInput? openFromWorker(string path) => null;

    /// <summary>Main thread, once a fixed step: opens what another thread asked for.</summary>
    public static void serveOpenRequest() { }

    public static void reset() { }

    public sbyte readByte() => default;
    public int readUnsignedByte() => default;
    public int read() => default;
    public short readShort() => default;
    public int readInt() => default;
    public string readUTF() => "";
    public int available() => default;
    public void close() { }
}
