namespace Quorvane.Game;

/// <summary>An emblem that a clan can have. Its members carry it on their backs.</summary>
public sealed class ShortIdRegistry
{
    public int id;
    public string name = "";
    /// <summary>Icons that take turns; the first stands for the emblem in lists. Empty until the server has sent them.</summary>
    public short[] frames = [];
    /// <summary>0 where it isn't sold for that.</summary>
    public int goldPrice, gemPrice;

    public string priceText => field ??= goldPrice > 0 ? $"{FormatUtil.formatThousands(goldPrice)} {TextTable.gold}" : gemPrice > 0 ? $"{gemPrice} {TextTable.gem}" : "";

    /// <summary>The emblems on offer, and those that a list of clans has shown.</summary>
    public static readonly ObjectList<ShortIdRegistry> emblems = new();

    /// <summary>Icons of whatever is carried on the back, by its number; empty until the server answers.</summary>
    public static readonly HashMap<int, short[]> bagFrames = new();

    public static void reset()
    {
        emblems.removeAllElements();
        bagFrames.clear();
    }

    public static ShortIdRegistry? find(int id)
    {
        for (int i = 0; i < emblems.size(); i++)
            if (emblems.elementAt(i) is { } emblem && emblem.id == id)
                return emblem;
        return null;
    }

    /// <summary>The server is asked for its pictures.</summary>
    public static void add(ShortIdRegistry emblem)
    {
        RequestSender.gI().requestEmblem(emblem.id);
        emblems.addElement(emblem);
    }

    /// <summary>Its icon, -1 while there is none; an emblem not heard of yet is asked for.</summary>
    public static int iconOf(int id)
    {
        if (find(id) is not { } emblem)
            add(emblem = new ShortIdRegistry { id = id });
        return emblem.frames.Length > 0 ? emblem.frames[0] : -1;
    }
}
