namespace Quorvane.World;

public static partial class TileMap
{
    /// <summary>Either one strip of all tiles or one picture for each.</summary>
    public static Image?[]? tileImages;
    public static Image? waterImage;
    public static Image? waterTopImage;
    public static Image? waveImage;
    public static Image? waveImageN;
    public static Image? waveImageN2;
    public static Image? shadowImage;
    public static Image? lightImage;

    /// <summary>Of the first water surface that was painted on this map; 0 before.</summary>
    public static int waterSurfaceY;

    // read by the game screen's paint pass
    public static int skyMode;
    public static Image? cloudImage;

    public static void reloadTileImagesIfChanged() { }
    public static void loadTileImages() { }
    public static void loadWaterImages() { }
    public static void loadSharedImages() { }
    public static void paintTile(DrawContext g, int n, int column, int row) { }
    public static void paintTileAt(DrawContext g, int n, int x, int y, int size) { }
    public static void paintTiles(DrawContext g) { }
    public static void paintWater(DrawContext g) { }
}
