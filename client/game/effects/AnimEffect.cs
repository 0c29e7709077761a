namespace Quorvane.Game;

/// <summary>A running animation at a point, or one that a character carries.</summary>
public sealed partial class AnimEffect
{
    public static ObjectList<EffectData> dataCache = new();
    public static ObjectList<string> loadedIds = new();
    public static ObjectList<string> usedIds = new();

    public int effectId, mode;
    public int rangeStart = -1, rangeEnd = -1;
    public bool holding;
    public Char? owner;
    public int seqPos, frame, x, y;
    /// <summary>Runs still to play; -1 is endless.</summary>
    public int loopCount;
    /// <summary>Updates between two runs; -1 leaves at the end of the first.</summary>
    public int waitTicks;
    public int waitCounter;
    public bool visible = true;
    public int layer, alwaysShow, trans;
    public bool started;
    public short[] sequence = [];

    public AnimEffect(int id, int x, int y, int layer, int loopCount, int waitTicks) { }
    public AnimEffect(int id, Char owner, int layer, int loopCount, int waitTicks, sbyte alwaysShow) { }

    public static void reset() { }
    public void update() { }
    public void updateFixed() { }
    public void paint(DrawContext g) { }
    public void paintAt(DrawContext g, int dx, int dy) { }

    public static EffectData? findData(int id) => null;
    public static void cacheData(EffectData data) { }
    public static bool isUsedId(string id) => false;
    public static void removeData(int id) { }
    /// <summary>After a map has been read: drops the data of effects that it does not use.</summary>
    public static void releaseUnusedData() { }
    /// <summary>The server's answer to an effect-data request: the records that wait for this file.</summary>
    public static ObjectList<EffectData> waitingFor(int fileId) => new();
}
