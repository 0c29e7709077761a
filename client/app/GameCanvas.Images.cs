namespace Quorvane.App;

public partial class GameCanvas
{
    public static Image? spinnerImage, clearIconImage;

    public static Image? loadImage(string path) => PackedImage.load(path);

    public static Image? loadImageWithFallback(string path) => PackedImage.loadWithFallback(path);

    public static string removePngExtension(string path) => PackedImage.removePngExtension(path);

    /// <summary>The spinner and the clear icon; called by the canvas's init.</summary>
    static void loadSharedImages()
    {
        bool waits = SystemUtil.clientType == SystemUtil.GOOGLEPLAY && string.IsNullOrEmpty(RecordStore.loadString("fake"));
        spinnerImage = loadImage(waits ? "/mainImage/wait.png" : "/mainImage/myTexture2df.png");
        clearIconImage = loadImage("/mainImage/myTexture2der.png");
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
