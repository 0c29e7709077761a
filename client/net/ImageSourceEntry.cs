namespace Quorvane.Net;

/// <summary>One image source that the server names, with its version.</summary>
public class ImageSourceEntry
{
    const string Record = "ImageSource";

    public static ObjectList<ImageSourceEntry> fromServer = new();
    public static ObjectList<ImageSourceEntry> fromStore = new();

    public string id = "";
    public sbyte version;

    public ImageSourceEntry(string id, sbyte version) => (this.id, this.version) = (id, version);

    /// <summary>Reads the list of the last start and asks the server for its sources.</summary>
    public static void loadStored()
    {
        if (RecordStore.loadData(Record) is { } record)
        {
            fromStore = new();
            read(new DataInput(record));
            GameUtil.log($"vS size= {fromServer.size()} vRMS size= {fromStore.size()}");
        }
        RequestSender.gI().getImageSource(new ObjectList<string>());
    }

    public static void saveList()
    {
        var output = new DataOutput();
        output.writeShort((short)fromServer.size());
        for (int i = 0; i < fromServer.size(); i++)
        {
            output.writeUTF(fromServer.elementAt(i)!.id);
            output.writeByte(fromServer.elementAt(i)!.version);
        }
        RecordStore.saveData(Record, output.toByteArray());
    }

    public static void reset() => (fromServer, fromStore) = (new(), new());

    /// <summary>What comes before a damaged place stays.</summary>
    static void read(DataInput input)
    {
        try
        {
            for (int left = input.readShort(); left > 0; left--)
                fromStore.addElement(new ImageSourceEntry(input.readUTF(), input.readByte()));
        }
        catch (Exception e)
        {
            ErrorLog.once("record " + Record, e);
        }
    }
}
