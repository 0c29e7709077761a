namespace Quorvane.App;

public partial class GameCanvas
{
    /// <summary>The corner is the frame painter's.</summary>
    public static Image? spinnerImage, clearIconImage, cornerImage;

    /// <summary>A packed picture ("/mainImage/x.png"); null when it is missing or damaged.</summary>
    public static Image? loadImage(string path)
    {
        // pictures of other folders may come from the server, and are asked for before it has sent them
        if (path.StartsWith("/mainImage/", StringComparison.Ordinal) && !ResourceLoader.exists(packedPath(path) + ".png"))
            ErrorLog.once("picture " + path, new FileNotFoundException("it is missing"));
        return loadPacked(path);
    }

    static Image? loadPacked(string path)
    {
        string packed = packedPath(path);
        try
        {
            return ResourceLoader.exists(packed + ".png") ? Image.createImage(packed) : null;
        }
        catch (Exception e)
        {
            ErrorLog.once("picture " + path, e);
            return null;
        }
    }

    /// <summary>A packed picture, else the one that the record store keeps for this zoom level.</summary>
    public static Image? loadImageWithFallback(string path) =>
        loadPacked(path) ?? StoredImage.load(StoredImage.recordName(removePngExtension(path)));

    static string packedPath(string path) => Main.res + "/x" + DrawContext.zoomLevel + removePngExtension(path);

    public static string removePngExtension(string path) => path.Replace(".png", "");

    /// <summary>The spinner, the clear icon and the frame corner; called by the canvas's init.</summary>
    static void loadSharedImages()
    {
        bool waits = SystemUtil.clientType == SystemUtil.GOOGLEPLAY && string.IsNullOrEmpty(RecordStore.loadString("fake"));
        spinnerImage = loadImage(waits ? "/mainImage/wait.png" : "/mainImage/myTexture2df.png");
        clearIconImage = loadImage("/mainImage/myTexture2der.png");
        cornerImage = loadImage("/mainImage/myTexture2dbd2.png");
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
