namespace Quorvane.Graphics;

/// <summary>A picture that a whole class shares: loaded when it is first drawn, and anew after a reset.</summary>
public sealed class SharedImage
{
    static readonly List<SharedImage> all = [];

    readonly string path;
    Image? image;
    bool loaded;

    public SharedImage(string path)
    {
        this.path = path;
        all.Add(this);
    }

    public Image? get()
    {
        if (!loaded)
        {
            loaded = true;
            image = PackedImage.loadWithFallback(path);
        }
        return image;
    }

    public static void reset()
    {
        foreach (var shared in all)
            (shared.loaded, shared.image) = (false, null);
    }
}
