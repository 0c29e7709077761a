namespace Quorvane.Platform;

/// <summary>A reader over a record or a packed data file.</summary>
public sealed class DataInput
{
    const int WaitMillis = 2500;

    static readonly HandOff openRequests = new();

    public readonly ByteReader reader;

    public DataInput(sbyte[] data) => reader = new ByteReader(data);

    /// <summary>Opens a data file packed with the client ("res/..."); a missing file raises an error.</summary>
    public DataInput(string path)
        : this(ResourceLoader.readBytes(path)?.toSbyteArray() ?? throw new FileNotFoundException("no packed file " + path)) { }

    /// <summary>As the constructor, but null when the file can't be read.</summary>
    public static DataInput? open(string path) => ResourceLoader.readBytes(path)?.toSbyteArray() is { } data ? new DataInput(data) : null;

    /// <summary>Any thread but the main one: waits for its turn and for the main thread to open the file.</summary>
    public static DataInput? openFromWorker(string path)
    {
        switch (openRequests.ask(path, () => open(path), out DataInput? opened, WaitMillis, turnMillis: WaitMillis, withdraw: true))
        {
            case HandOffOutcome.Busy:
                ErrorLog.line("CANNOT GET INPUTSTREAM " + path + " WHEN GETTING " + openRequests.pendingName);
                break;
            case HandOffOutcome.TimedOut:
                ErrorLog.line("TOO LONG FOR CREATE INPUTSTREAM " + path);
                break;
        }
        return opened;
    }

    /// <summary>Main thread, once a fixed step: opens what another thread asked for.</summary>
    public static void serveOpenRequest() => openRequests.serve();

    public static void reset() => openRequests.reset();

    public sbyte readByte() => reader.readByte();
    public int readUnsignedByte() => reader.readUnsignedByte();
    public int read() => reader.readUnsignedByte();
    public short readShort() => reader.readShort();
    public int readInt() => reader.readInt();
    public string readUTF() => reader.readUTF();
    public int available() => reader.available();
    public void close() => reader.close();
}
