namespace Quorvane.App;

public partial class GameCanvas
{
    public static Image? spinnerImage, clearIconImage;
    /// <summary>Corner pieces of the frame painter.</summary>
    public static Image?[] cornerImages = new Image?[3];

    /// <summary>A packed picture ("/mainImage/x.png"); null when it is missing or damaged.</summary>
    public static Image? loadImage(string path) => null;
    /// <summary>A packed picture, else the one that the record store keeps.</summary>
    public static Image? loadImageWithFallback(string path) => null;
    public static string removePngExtension(string path) => path.Replace(".png", "");

    /// <summary>The spinner, the clear icon and the frame corners; called by the canvas's init.</summary>
    static void loadSharedImages() { }
    /// <summary>The two three-piece button backgrounds, kept by CommandButton.</summary>
    static void loadButtonImages() { }
}
