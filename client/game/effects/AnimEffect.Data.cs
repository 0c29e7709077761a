namespace Quorvane.Game;

// the sprites that running effects share
public sealed partial class AnimEffect
{
    const int cacheLimit = 25, dropAtOnce = 5;
    /// <summary>A map with more kinds of effects than the cache would keep.</summary>
    const int effectRichMap = 130;

    public static ObjectList<EffectData> dataCache = new();
    public static ObjectList<string> loadedIds = new();
    /// <summary>Ids made since the last map change.</summary>
    public static ObjectList<string> usedIds = new();

    public static void reset()
    {
        dataCache = new();
        loadedIds = new();
        usedIds = new();
    }

    public static EffectData? findData(int id)
    {
        for (int i = 0; i < dataCache.size(); i++)
            if (dataCache.elementAt(i) is { } data && data.id == id)
                return data;
        return null;
    }

    public static void cacheData(EffectData data)
    {
        dataCache.addElement(data);
        if (TileMap.mapId != effectRichMap && dataCache.size() > cacheLimit)
            for (int i = 0; i < dropAtOnce; i++)
                dataCache.removeElementAt(0);
    }

    /// <summary>Drops the sprites that never came.</summary>
    public static void forgetMissingData() => dataCache.removeWhere(static data => data.image == null);

    /// <summary>The current map's effects stay: they may only be pausing.</summary>
    public static void forgetData(Predicate<Image> isMeant) =>
        dataCache.removeWhere(data => data.image is { } image && isMeant(image) && !isUsedId(data.id.ToString()));

    public static bool isUsedId(string id) => usedIds.contains(id);

    public static void removeData(int id)
    {
        if (findData(id) is { } data)
            dataCache.removeElement(data);
    }

    /// <summary>After a map has been read: drops the data of effects that it does not use.</summary>
    public static void releaseUnusedData()
    {
        for (int i = loadedIds.size() - 1; i >= 0; i--)
        {
            string id = loadedIds.elementAt(i)!;
            if (isUsedId(id))
                continue;
            loadedIds.removeElementAt(i);
            removeData(int.Parse(id));
        }
    }

    /// <summary>The records that the server's answer for a file belongs to; the file of five effects fills all that still wait.</summary>
    public static ObjectList<EffectData> waitingFor(int fileId)
    {
        var waiting = new ObjectList<EffectData>();
        for (int i = 0; i < dataCache.size(); i++)
            if (dataCache.elementAt(i) is { } data && (data.id == fileId || fileOf(data.id) == fileId && data.image == null))
                waiting.addElement(data);
        return waiting;
    }

    static int fileOf(int id) => id is >= firstFixedId and <= lastFixedId ? fixedFileId : id;

    /// <summary>Reads the packed sprite or asks the server for it; false when it is there already.</summary>
    static bool loadData(int id)
    {
        if (findData(id) != null)
            return false;

        var data = new EffectData { id = id };
        int file = fileOf(id);
        string path = $"/x{DrawContext.zoomLevel}/effectdata/{file}/data";
        if (file is > 100 and < 200 ? data.readDataSingle(path) : data.readData(path))
            data.image = GameCanvas.loadImage($"/effectdata/{file}/img.png");
        else
            RequestSender.gI().requestEffectData(file);
        cacheData(data);
        return true;
    }
}
