namespace Quorvane.World;

// Pictures and tables that all characters share.
public partial class Char
{
    /// <summary>Mount ids from here on have strips of their own, named after the id above this base.</summary>
    public const short mountNewBase = 30000;

    public static Image? imgBlinkA, imgBlinkB;
    public static Image? imgMount10, imgMount20, imgMount21, imgMount30, imgMount11, imgMount22, imgMount23, imgMount31;
    public static Image? imgDragon, imgDragonWing;
    public static FrameStrip? imgRedEye;

    /// <summary>33 body frames: for head, leg and body the piece index, dx and dy.</summary>
    public static readonly int[][][] frameTable = [];
    public static readonly int[][] hatOffsets = [];
    /// <summary>Rows of heads; a head that begins a row is shown as the row's heads in turn.</summary>
    public static int[][] animatedHeads = [[542, 543]];

    public static bool showOwnAura = true, showOwnBadge = true;

    public static void loadImages() { }
}
