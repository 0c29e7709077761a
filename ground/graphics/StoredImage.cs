namespace Quorvane.Graphics;

/// <summary>Pictures that came from the server or lie in the record store; what can't be decoded counts as missing.</summary>
public static class StoredImage
{
    /// <summary>The record of a downloaded picture, by its path without ending: made for one zoom level.</summary>
    public static string recordName(string path) => "x" + DrawContext.zoomLevel + path[(path.LastIndexOf('/') + 1)..];

    public static Image? load(string record) => imageFromBytes(RecordStore.loadData(record));

    public static Image? imageFromBytes(sbyte[]? data, int offset = 0)
    {
        Image? image = data == null ? null : Image.createImageFrom(data, offset, data.Length - offset);
        return image is { width: > 0 } ? image : null;
    }
}
