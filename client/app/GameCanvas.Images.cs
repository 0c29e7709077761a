namespace Quorvane.App;

public partial class GameCanvas
{
    public static Image? spinnerImage, clearIconImage;
    /// <summary>Corner pieces of the frame painter.</summary>
    public static Image?[] cornerImages = new Image?[3];

    /// <summary>A packed picture ("/mainImage/x.png"); null when it is missing or damaged.</summary>
    public static Image? loadImage(string path) => loadPacked(path, out _);

    /// <summary>A packed picture, else the one that the record store keeps for this zoom level.</summary>
    public static Image? loadImageWithFallback(string path)
    {
        var packed = loadPacked(path, out var error);
        if (packed != null)
            return packed;

        string name = removePngExtension(path[(path.LastIndexOf('/') + 1)..]);
        var record = RecordStore.loadData("x" + DrawContext.zoomLevel + name);
        if (record == null)
            return null;
        var stored = Image.createImageFrom(record, 0, record.Length);
        if (stored is { width: > 0 })
            return stored;
        DebugLog.log("Loi ham khong tim thay a: " + error);
        return null;
    }

    public static string removePngExtension(string path) => path.Replace(".png", "");

    static Image? loadPacked(string path, out Exception? error)
    {
        string packed = Main.res + "/x" + DrawContext.zoomLevel + removePngExtension(path);
        try
        {
            // many pictures are asked for before the server has sent them
            error = ResourceLoader.exists(packed + ".png") ? null : new FileNotFoundException("No packed picture " + path);
            return error == null ? Image.createImage(packed) : null;
        }
        catch (Exception e)
        {
            ErrorLog.once("picture " + path, e);
            error = e;
            return null;
        }
    }

    /// <summary>The spinner, the clear icon and the frame corners; called by the canvas's init.</summary>
    static void loadSharedImages()
    {
        bool waits = SystemUtil.clientType == SystemUtil.GOOGLEPLAY && string.IsNullOrEmpty(RecordStore.loadString("fake"));
        spinnerImage = loadImage(waits ? "/mainImage/wait.png" : "/mainImage/myTexture2df.png");
        clearIconImage = loadImage("/mainImage/myTexture2der.png");
        for (int i = 0; i < cornerImages.Length; i++)
            cornerImages[i] = loadImage("/mainImage/myTexture2dbd" + i + ".png");
    }

    /// <summary>The two three-piece button backgrounds, kept by CommandButton.</summary>
    static void loadButtonImages()
    {
        CommandButton.leftImage = loadImage("/mainImage/btn0left.png");
        CommandButton.middleImage = loadImage("/mainImage/btn0mid.png");
        CommandButton.rightImage = loadImage("/mainImage/btn0right.png");
        CommandButton.leftImageFocus = loadImage("/mainImage/btn1left.png");
        CommandButton.middleImageFocus = loadImage("/mainImage/btn1mid.png");
        CommandButton.rightImageFocus = loadImage("/mainImage/btn1right.png");
    }
}
