namespace Quorvane.Graphics;

/// <summary>Pictures that came from the server or lie in the record store; what can't be decoded counts as missing.</summary>
public static class StoredImage
{
    /// <summary>Of all pictures together; a game needs a third of it.</summary>
    const long MostMemory = 768L << 20;

    public static bool isFull => Quorvane.Engine.Texture.bytesAlive > MostMemory;

    /// <summary>The record of a downloaded picture, by its path without ending: made for one zoom level.</summary>
    public static string recordName(string path) => "x" + DrawContext.zoomLevel + path[(path.LastIndexOf('/') + 1)..];

    public static Image? load(string record) => imageFromBytes(RecordStore.loadData(record));

    public static Image? imageFromBytes(sbyte[]? data, int offset = 0)
    {
        if (isFull)
        {
            ErrorLog.once("pictures", new InvalidDataException("The server's pictures are too many or too large: no more are taken."));
            return null;
        }
        Image? image = data == null ? null : Image.createImageFrom(data, offset, data.Length - offset);
        return image is { width: > 0 } ? image : null;
    }
}
