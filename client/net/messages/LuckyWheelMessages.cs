namespace Quorvane.Net;

/// <summary>What the balls of the lucky wheel may hold, and what they held.</summary>
static class LuckyWheelMessages
{
    public static readonly MessageTable table = new()
    {
        [-127, 0] = open,
        [-127, 1] = m => LuckyWheelScreen.gI().setResult(m.reader.readShorts(m.reader.readByte())),
    };

    static void open(Message m)
    {
        ByteReader r = m.reader;
        short[] icons = r.readShorts(r.readByte());
        LuckyWheelScreen.gI().open(icons, r.readUnsignedByte(), r.readInt(), r.readShort());
    }
}
