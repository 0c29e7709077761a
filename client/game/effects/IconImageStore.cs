namespace Quorvane.Game;

/// <summary>Draws every small picture by its id, from the atlas or from a picture of its own that is fetched when missing.</summary>
public static class IconImageStore
{
    /// <summary>For each id: atlas picture, x, y, w, h.</summary>
    public static int[][]? atlasTable;
    public static Image?[]? atlasPictures;

    /// <summary>By id; null until the server has told how many icons there are.</summary>
    public static ImageRegionPainter?[]? entries;
    public static Image? placeholder;

    /// <summary>For each id, the length modulo 127 that a stored picture must have.</summary>
    public static sbyte[]? sizeChecks;
    public static short iconCount;

    public static void drawIcon(DrawContext g, int id, int x, int y, int transform, int anchor) { }

    /// <summary>The picture holds square frames, stacked downward.</summary>
    public static void drawIconFrame(DrawContext g, int id, int frame, int x, int y, int w, int h, int transform, int anchor) { }

    public static void loadIcon(int id) { }
    public static void readAtlasTable() { }

    /// <summary>Reads the atlas table anew.</summary>
    public static void reset() { }
    public static void loadAtlasPictures() { }
    public static void makePlaceholder() { }
    public static void update() { }

    /// <summary>Back to the state of a fresh start.</summary>
    public static void resetAll() { }
}
