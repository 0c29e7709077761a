namespace Quorvane.Game;

// the strips a skill effect is drawn from: the server's when it has sent them, else the built-in ones
public sealed partial class EffectEnd
{
    /// <summary>The built-in pictures: width, height of the whole strip, frames.</summary>
    public static readonly short[][] imageSizes =
    [
        [68, 264, 4], [30, 120, 4], [66, 280, 4], [0, 0, 1], [111, 68, 2], [90, 68, 2], [125, 68, 2], [47, 282, 6],
        [10, 40, 4], [92, 525, 7], [62, 372, 6], [80, 352, 4], [80, 352, 4], [80, 352, 4], [72, 240, 3], [20, 42, 3],
        [65, 160, 4], [50, 300, 6], [84, 168, 2], [90, 540, 6], [180, 900, 6], [62, 186, 3], [34, 80, 4], [140, 560, 4],
        [64, 600, 6], [36, 200, 5], [35, 200, 5], [50, 250, 5], [50, 240, 6],
    ];

    /// <summary>Kept: each ball of a volley shows its own flash.</summary>
    static readonly SharedImage[] pictures = [.. imageSizes.Select((_, id) => new SharedImage("/e/e_" + id + ".png"))];

    /// <summary>A built-in picture; null when there is none.</summary>
    public static Image? loadImage(int id) => (uint)id < (uint)pictures.Length ? pictures[id].get() : null;

    /// <summary>The same cut into its frames.</summary>
    public static FrameStrip builtInStrip(int id)
    {
        short[] size = imageSizes[id];
        return new FrameStrip(loadImage(id), size[0], size[1] / size[2]);
    }

    FrameStrip[] loadStrips()
    {
        var (family, pictures, builtIn) = picturesOf(type, subType);
        var loaded = new FrameStrip[pictures.Length];
        for (int i = 0; i < loaded.Length; i++)
            loaded[i] = SystemUtil.getFrameStripByName($"Skills_{family}_{imageLevel}_{pictures[i]}") ?? builtInStrip(builtIn[i]);
        return loaded;
    }

    /// <summary>The skill family, the numbers of its pictures, and the built-in pictures that stand in for them.</summary>
    static (int family, int[] pictures, int[] builtIn) picturesOf(int type, int subType) => (type, subType) switch
    {
        (16, 0) => (26, [7], [28]),
        (16, 1) => (26, [2], [23]),
        (17, _) => (25, [2], [16]),
        (18, _) => (24, [0], [9]),
        (19, _) => (25, [0], [14]),
        (20, _) => (26, [0], [21]),
        (21, _) => (24, [1], [10]),
        (22, _) => (25, [1], [15]),
        (23, _) => (26, [1], [22]),
        (24, _) => (24, [2, 3, 4], [11, 12, 13]),
        (25, _) => (25, [3, 4, 5, 6], [17, 18, 19, 20]),
        (26, 0) => (26, [4, 3], [25, 24]),
        (26, 1) => (26, [5, 3], [26, 24]),
        (26, 2) => (26, [6, 3], [27, 24]),
        (26, _) => (26, [0, 3], [0, 24]),
        _ => (0, [], []),
    };
}
