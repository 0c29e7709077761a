using Quorvane.Engine;

namespace Quorvane.Graphics;

/// <summary>Pictures that came from the server or lie in the record store; what can't be decoded counts as missing.</summary>
public static class StoredImage
{
    const int MillisBetweenCleanUps = 10_000;

    /// <summary>Bytes of all pictures together; a game needs a third of it.</summary>
    const long UsualMemory = 768L << 20;
    internal static long mostMemory = UsualMemory;

    /// <summary>Lets go of the pictures that are meant; the client sets it.</summary>
    public static Action<Predicate<Image>>? forget;
    static long lastCleanUp;

    /// <summary>The record of a downloaded picture, by its path with or without ending: made for one zoom level.</summary>
    public static string recordName(string path) => "x" + DrawContext.zoomLevel + PackedImage.removePngExtension(path[(path.LastIndexOf('/') + 1)..]);

    public static Image? load(string record) => imageFromBytes(RecordStore.loadData(record));

    public static Image? imageFromBytes(sbyte[]? data, int offset = 0)
    {
        if (data == null || !hasRoom())
            return null;
        Image? image = Image.createImageFrom(data, offset, data.Length - offset);
        return image is { width: > 0 } ? image : null;
    }

    internal static bool isFull => Texture.bytesAlive > mostMemory;

    /// <summary>Its pictures must not keep out those of the next one.</summary>
    public static void endGame()
    {
        if (isFull)
            makeRoom(static _ => true);
    }

    public static void reset() => (mostMemory, forget, lastCleanUp) = (UsualMemory, null, 0);

    static bool hasRoom()
    {
        long now = SystemUtil.currentTimeMillis();
        if (isFull && now - lastCleanUp >= MillisBetweenCleanUps)
        {
            lastCleanUp = now;
            makeRoom(static image => !image.isSeen);
        }
        if (isFull)
            ErrorLog.once("pictures", new InvalidDataException("The server's pictures are too many or too large: no more are taken."));
        return !isFull;
    }

    static void makeRoom(Predicate<Image> isMeant)
    {
        forget?.Invoke(isMeant);
        SystemUtil.freeMemory();
        GC.WaitForPendingFinalizers(); // they give the memory back
    }
}
