namespace Quorvane.Game;

/// <summary>Draws every small picture by its id, from the atlas or from a picture of its own that is fetched when missing.</summary>
public static class IconImageStore
{
    const int AtlasCount = 5;

    /// <summary>This atlas holds no strips of frames.</summary>
    const int NoStripsAtlas = 4;

    /// <summary>What an atlas rectangle can hold; ids with larger values have a picture of their own.</summary>
    const int AtlasLimit = 255;
    const int LowGraphicsLimit = 200;

    /// <summary>For each id: atlas picture, x, y, w, h.</summary>
    public static int[][]? atlasTable;
    public static Image?[]? atlasPictures;

    /// <summary>By id; null until the server has told how many icons there are.</summary>
    public static ImageRegionPainter?[]? entries;
    public static Image? placeholder;

    /// <summary>For each id, the length modulo 127 that a stored picture must have.</summary>
    public static sbyte[]? sizeChecks;
    public static short iconCount;

    public static void drawIcon(DrawContext g, int id, int x, int y, int transform, int anchor)
    {
        if (atlasPictures == null)
        {
            if (entryOf(id) is { image: var image })
                g.drawRegion(image, 0, 0, DrawContext.getImageWidth(image), DrawContext.getImageHeight(image), transform, x, y, anchor);
            return;
        }
        if (waitsForAtlas())
            return;

        if (atlasRow(id) is { } row)
            g.drawRegion(atlasPicture(row[0]), row[1], row[2], row[3], row[4], transform, x, y, anchor);
        else
            entryOf(id)?.paint(g, transform, x, y, anchor);
    }

    /// <summary>The picture holds square frames, stacked downward.</summary>
    public static void drawIconFrame(DrawContext g, int id, int frame, int x, int y, int w, int h, int transform, int anchor)
    {
        if (atlasPictures == null)
        {
            if (entryOf(id) is { image: var image })
                g.drawRegion(image, 0, frame * w, w, h, transform, x, y, anchor);
            return;
        }
        if (waitsForAtlas())
            return;

        if (atlasRow(id) is { } row && row[0] != NoStripsAtlas)
            g.drawRegion(atlasPicture(row[0]), row[1], row[2] + frame * w, w, h, transform, x, y, anchor);
        else
            entryOf(id)?.paintFrame(g, transform, frame, x, y, w, h, anchor);
    }

    /// <summary>Makes sure that an icon is there before it is drawn.</summary>
    public static void fetch(int id)
    {
        if (!waitsForAtlas() && atlasRow(id) == null)
            entryOf(id);
    }

    /// <summary>False while the icon isn't there; it is then asked for.</summary>
    public static bool tryFetch(int id) => atlasPictures != null && (waitsForAtlas() || atlasRow(id) != null) || entryOf(id)?.image != placeholder;

    /// <summary>As the atlas table says, else as its own picture; 0 until one of them is there.</summary>
    public static (int width, int height) sizeOf(int id)
    {
        if (atlasTable is { } table && (uint)id < (uint)table.Length && table[id][3] > 0)
            return (table[id][3], table[id][4]);
        Image? own = entries is { } known && (uint)id < (uint)known.Length ? known[id]?.image : null;
        return (DrawContext.getImageWidth(own), DrawContext.getImageHeight(own));
    }

    /// <summary>From the packed pictures, else from its record, else a clear placeholder until the server has answered.</summary>
    public static void loadIcon(int id)
    {
        int zoom = DrawContext.zoomLevel;
        GameUtil.log("is request =" + id + " zoom=" + zoom);
        if (entries == null || (uint)id >= (uint)entries.Length)
            return;

        Image? image = GameCanvas.loadImage("/SmallImage/Small" + id + ".png");
        if (image == null && zoom != 1)
            image = storedIcon(id, RecordStore.loadData(recordName(id)));
        entries[id] = new ImageRegionPainter(image ?? placeholder, id);
        if (image == null)
            RequestSender.gI().requestIcon(id);
    }

    /// <summary>Where an icon that the server sent is kept.</summary>
    public static string recordName(int id) => DrawContext.zoomLevel + "Small" + id;

    /// <summary>False when the record is missing or damaged.</summary>
    public static bool readAtlasTable()
    {
        int row = 0;
        try
        {
            var input = new DataInput(CheckedRecord.load("QV_image") ?? throw new FileNotFoundException("no record"));
            var table = new int[input.readShort()][];
            for (int i = 0; i < table.Length; i++)
                table[i] = new int[5];
            atlasTable = table;
            for (; row < table.Length; row++)
                table[row] = [input.readUnsignedByte(), input.readShort(), input.readShort(), input.readShort(), input.readShort()];
            return true;
        }
        catch (Exception e)
        {
            DebugLog.logError("Loi readImage: " + e.Message + "i= " + row);
            return false;
        }
    }

    /// <summary>Reads the atlas table anew.</summary>
    public static void reset() => readAtlasTable();

    public static void loadAtlasPictures()
    {
        if (atlasPictures != null)
            return;
        atlasPictures = new Image?[AtlasCount];
        for (int i = 0; i < AtlasCount; i++)
            atlasPictures[i] = GameCanvas.loadImageWithFallback("/img/Big" + i + ".png");
    }

    public static void makePlaceholder() => placeholder = Image.createImage(1, 1);

    /// <summary>Now and then lets go of the pictures that nobody draws any more.</summary>
    public static void update()
    {
        if (entries == null || GameCanvas.gameTick % ImageRegionPainter.CheckTicks != 0)
            return;

        int count = 0;
        for (int i = 0; i < entries.Length; i++)
        {
            if (entries[i] is not { } entry)
                continue;
            count++;
            entry.age();
        }
        if (count > LowGraphicsLimit && GameCanvas.lowGraphic)
            entries = new ImageRegionPainter?[iconCount];
    }

    /// <summary>Drops what only holds the place of icons that never came.</summary>
    public static void forgetMissing()
    {
        for (int i = 0; i < entries?.Length; i++)
            if (entries[i]?.image == placeholder)
                entries[i] = null;
    }

    public static void forget(Predicate<Image> isMeant)
    {
        for (int i = 0; i < entries?.Length; i++)
            if (entries[i]?.image is { } image && image != placeholder && isMeant(image))
                entries[i] = null;
    }

    /// <summary>Back to the state of a fresh start.</summary>
    public static void resetStatics() => (atlasTable, atlasPictures, entries, placeholder, sizeChecks, iconCount) = (null, null, null, null, null, 0);

    // in the game the table comes soon, and until then every icon would be fetched singly
    static bool waitsForAtlas() => atlasTable == null && GameCanvas.currentScreen is GameScreen;

    /// <summary>Null for an icon with a picture of its own. The others have one, too, where the server doesn't send the atlas.</summary>
    static int[]? atlasRow(int id)
    {
        if (atlasTable == null || (uint)id >= (uint)atlasTable.Length)
            return null;
        int[] row = atlasTable[id];
        return row[1] is >= 0 and <= AtlasLimit && row[2] is >= 0 and <= AtlasLimit && row[3] is > 0 and <= AtlasLimit && row[4] is > 0 and <= AtlasLimit
            && atlasPicture(row[0]) != null ? row : null;
    }

    static Image? atlasPicture(int index) => index < AtlasCount ? atlasPictures?[index] : null;

    /// <summary>The icon's own picture, loaded when it isn't there yet.</summary>
    static ImageRegionPainter? entryOf(int id)
    {
        if (entries == null || (uint)id >= (uint)entries.Length)
            return null;
        if (entries[id] == null)
            loadIcon(id);
        return entries[id];
    }

    static Image? storedIcon(int id, sbyte[]? data)
    {
        bool upToDate = data != null && (sizeChecks == null || id < sizeChecks.Length && data.Length % 127 == sizeChecks[id]);
        return upToDate ? StoredImage.imageFromBytes(data) : null;
    }
}
