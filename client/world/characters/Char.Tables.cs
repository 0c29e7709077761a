namespace Quorvane.World;

// Pictures and tables that all characters share.
public partial class Char
{
    /// <summary>Mount ids from here on have strips of their own, named after the id above this base.</summary>
    public const short mountNewBase = 30000;

    // names of the strips that the server sends, before the id
    public const string mountPrefix = "mount_", auraPrefix = "aura_", setEffectPrefix = "set_eff_";
    public const string hatBackPrefix = "hat_sau_", hatFrontPrefix = "hat_truoc_", sidePrefix = "ngang_";

    const int HeadRow = 0, LegRow = 1, BodyRow = 2;

    /// <summary>Closed eyes of Earth folk and Korrath, and of Veridan.</summary>
    static readonly SharedImage
        imgBlinkA = new("/mainImage/myTexture2dmat-trai-dat.png"),
        imgBlinkB = new("/mainImage/myTexture2dmat-veridan.png");

    /// <summary>Mounts by type: 0 has no back, 2 no front; the second of each pair is the variant.</summary>
    static readonly SharedImage
        imgMount10 = new("/mainImage/myTexture2dthucuoi10.png"), imgMount11 = new("/mainImage/myTexture2dthucuoi11.png"),
        imgMount20 = new("/mainImage/myTexture2dthucuoi20.png"), imgMount22 = new("/mainImage/myTexture2dthucuoi22.png"),
        imgMount21 = new("/mainImage/myTexture2dthucuoi21.png"), imgMount23 = new("/mainImage/myTexture2dthucuoi23.png"),
        imgMount30 = new("/mainImage/myTexture2dthucuoi30.png"), imgMount31 = new("/mainImage/myTexture2dthucuoi31.png"),
        imgDragon = new("/mainImage/myTexture2drong.png"), imgDragonWing = new("/mainImage/myTexture2dcanhrong.png");

    public static FrameStrip? imgRedEye;

    /// <summary>Rows of heads; a head that begins a row is shown as the row's heads in turn.</summary>
    public static int[][] animatedHeads = [[542, 543]];

    public static bool showOwnAura = true, showOwnBadge = true;

    /// <summary>33 body frames: for head, leg and body the piece index, dx and dy.</summary>
    public static readonly int[][][] frameTable =
    [
        [[0, -13, 34], [1, -8, 10], [1, -9, 16]],
        [[0, -13, 35], [1, -8, 10], [1, -9, 17]],
        [[1, -10, 33], [2, -10, 11], [2, -8, 16]],
        [[1, -10, 32], [3, -12, 10], [3, -11, 15]],
        [[1, -10, 34], [4, -8, 11], [4, -7, 17]],
        [[1, -10, 34], [5, -12, 11], [5, -9, 17]],
        [[1, -10, 33], [6, -10, 10], [6, -8, 16]],
        [[0, -9, 36], [7, -5, 17], [7, -11, 25]],
        [[0, -7, 35], [0, -18, 22], [7, -10, 25]],
        [[1, -11, 35], [10, -3, 25], [12, -10, 26]],
        [[1, -11, 37], [11, -3, 25], [12, -11, 27]],
        [[0, -14, 34], [12, -8, 21], [9, -7, 31]],
        [[0, -12, 35], [8, -5, 14], [8, -15, 29]],
        [[1, -9, 34], [9, -12, 9], [10, -7, 19]],
        [[1, -13, 34], [9, -12, 9], [11, -10, 19]],
        [[1, -8, 32], [9, -12, 9], [2, -6, 15]],
        [[1, -8, 32], [9, -12, 9], [13, -12, 16]],
        [[0, -10, 31], [9, -12, 9], [7, -13, 20]],
        [[0, -11, 32], [9, -12, 9], [8, -15, 26]],
        [[0, -9, 33], [9, -12, 9], [14, -8, 18]],
        [[0, -11, 33], [9, -12, 9], [15, -6, 19]],
        [[0, -16, 31], [9, -12, 9], [9, -8, 28]],
        [[0, -14, 34], [1, -8, 10], [8, -16, 28]],
        [[0, -8, 36], [7, -5, 17], [0, -5, 25]],
        [[0, -9, 31], [9, -12, 9], [0, -6, 20]],
        [[2, -9, 36], [13, -5, 17], [16, -11, 25]],
        [[1, -9, 34], [8, -5, 13], [10, -7, 19]],
        [[1, -13, 34], [8, -5, 13], [11, -10, 19]],
        [[1, -8, 32], [8, -5, 13], [2, -6, 15]],
        [[1, -8, 32], [8, -5, 13], [13, -12, 16]],
        [[0, -9, 33], [8, -5, 13], [14, -8, 18]],
        [[0, -11, 33], [8, -5, 13], [15, -6, 19]],
        [[0, -16, 32], [8, -5, 13], [9, -8, 29]],
    ];

    /// <summary>Where a hat sits in each body frame; the last frame shows none.</summary>
    public static readonly int[][] hatOffsets =
    [
        [5, -7], [5, -7], [5, -8], [5, -7], [5, -6], [5, -8], [5, -7], [9, 0],
        [11, 1], [4, 0], [4, -1], [4, 8], [6, 5], [6, -6], [2, -5], [7, -8],
        [7, -6], [8, 0], [7, 5], [9, -7], [7, -3], [2, 8], [4, 5], [10, -5],
        [9, -5], [9, -5], [6, -6], [2, -5], [7, -8], [7, -6], [9, -7], [7, -3],
    ];

    static readonly sbyte[] mountFrames = [0, 0, 1, 1, 2, 2, 1, 1];
    static readonly int[] monsterMountFrames = [1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 2, 2, 2];

    // glowing eyes: a frame for each step, -1 for none
    static readonly int[] redEyeFramesA =
        [-1, -1, -1, -1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, -1, -1, -1, -1];
    static readonly int[] redEyeFramesB = [-1, -1, -1, -1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, -1, -1, -1, -1];
    static readonly int[] redEyeFramesFirst =
        [-1, -1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, -1, -1];

    static void resetTables()
    {
        imgRedEye = null;
        animatedHeads = [[542, 543]];
        showOwnAura = showOwnBadge = true;
    }
}
