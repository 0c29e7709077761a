namespace Quorvane.App;

public partial class GameCanvas
{
    public static int currentBgId = -1;
    public static int bgLayerCount;

    /// <summary>Layer 0 is the nearest and lowest.</summary>
    public static Image?[] bgLayers = [];
    public static int[] bgLayerWidth = [];
    public static int[] bgLayerHeight = [];
    public static int[] bgLayerY = new int[5];

    /// <summary>A layer moves by the camera's x divided by 2 to this power; 0 stands still.</summary>
    public static int[] bgLayerShift = new int[5];
    public static int[] bgLayerScroll = new int[5];
    public static int[] bgLayerScrollSpeed = new int[5];
    public static int[] bgLayerTopColor = [];
    public static int[] bgLayerBottomColor = [];
    public static int skyColor;
    public static Image? sunImage;
    public static Image? sunImage2;
    public static int sunX;
    public static int sunY;
    public static int sun2X;
    public static int sun2Y;
    public static Image?[] bgSprites = [];
    public static int[] bgSpriteX = [];
    public static int[] bgSpriteY = [];
    public static Image? treeImage;
    public static Image? lowBgImage;

    /// <summary>Positions of the drifting fog banks.</summary>
    public static int[] fogX = new int[5];
    public static int[] fogY = new int[5];
    public static bool isLightning;
    public static bool isFlashing;
    public static int flashTick;

    /// <summary>How far figures are raised above the ground line of some designs.</summary>
    public static int groundOffset;
    public static bool isBgValid;
    public static bool isBgLoaded;

    public static void loadBG(int id) { }
    public static void paintBG(DrawContext g) { }
    public static void paintBgLayer(DrawContext g, int layer, int shift, int topColor, int bottomColor) { }
    public static void fillBand(DrawContext g, int color, int x, int y, int w, int h, int shift) { }
    public static void paintSun(DrawContext g) { }
    public static void paintSun2(DrawContext g) { }
    public static bool isZoomed() => default;

    static void resetBackground() { }
}
