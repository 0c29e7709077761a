namespace Quorvane.World;

// the lights that run around the slot of an upgraded item
public partial class Item
{
    const int boxWidth = 32, boxHeight = 22;
    const int dotSpacing = 4;

    const int blue = 0, green = 1;
    // one row for each colour family, the head dot first
    public static readonly int[][] sparkleColors =
    [
        [0x0048FF, 0x0041E5, 0x003ACC, 0x0033B3, 0x002B99, 0x002480],
        [0x00B300, 0x009900, 0x008000, 0x006600, 0x004D00, 0x003300],
        [0xFF7F00, 0xE57300, 0xCC6600, 0xB35900, 0x994C00, 0x804000],
        [0xCE00FF, 0xB800E5, 0xA300CC, 0x8F00B3, 0x7A0099, 0x660080],
        [0xFF0019, 0xE50017, 0xCC0014, 0xB30012, 0x99000F, 0x80000D],
    ];
    public static readonly int[] sparkleSizes = [2, 1, 1, 1, 1, 1];
    static readonly int[] slotColors = [0x092B09, 0x331200, 0x3C0033, 0x66000A];

    // where on its way around the box each of the four sparkles starts
    static readonly int[] phaseX = [0, 68, 68, 0], phaseY = [0, 48, 0, 48];

    /// <summary>(x, y) is the centre of the slot.</summary>
    public void paintUpgradeEffect(DrawContext g, int x, int y, int level)
    {
        if (level >= 4)
        {
            g.setColor(slotColors[Math.Min(level, 7) - 4]);
            g.fillRect(x - 18, y - 12, 34, 23);
        }
        paintSparkles(g, x, y, level);
    }

    /// <summary>Without a ground of their own.</summary>
    public void paintSparkles(DrawContext g, int x, int y, int level)
    {
        int left = x - 17, top = y - 12;
        level = Math.Clamp(level, 0, 7);
        int sparkles = level == 1 ? 2 : 4;
        for (int i = 0; i < sparkles; i++)
            paintSparkle(g, left, top, i, colorRow(level, i));
    }

    static int colorRow(int level, int sparkle) => level switch
    {
        >= 4 => level - 3,
        1 or 2 => blue,
        _ => sparkle < 2 ? blue : green,
    };

    static void paintSparkle(DrawContext g, int left, int top, int sparkle, int row)
    {
        for (int dot = 0; dot < sparkleSizes.Length; dot++)
        {
            int time = GameCanvas.gameTick - dotSpacing * dot;
            int size = sparkleSizes[dot];
            g.setColor(sparkleColors[row][dot]);
            g.fillRect(left + acrossAt(time + phaseX[sparkle]) - size / 2, top + downAt(time + phaseY[sparkle]) - size / 2, size, size);
        }
    }

    /// <summary>To the right side, wait, back, wait; up and down goes the same way at its own pace.</summary>
    static int acrossAt(int time) => (time % (4 * boxWidth)) switch
    {
        var r when r >= 0 && r < boxWidth => r,
        var r when r >= boxWidth && r < 2 * boxWidth => boxWidth,
        var r when r >= 2 * boxWidth && r < 3 * boxWidth => 3 * boxWidth - r,
        _ => 0,
    };

    static int downAt(int time) => (time % (4 * boxHeight)) switch
    {
        var r when r < 0 => boxHeight - r % boxHeight,
        var r when r < boxHeight => 0,
        var r when r < 2 * boxHeight => r - boxHeight,
        var r when r < 3 * boxHeight => boxHeight,
        var r => 4 * boxHeight - r,
    };
}
