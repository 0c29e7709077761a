namespace Quorvane.World;

/// <summary>Weather and scenery of the current map: leaves, snow, stars, bubbles, fog, a passing ship.</summary>
public sealed partial class BackgroundEffect
{
    public static ObjectList<BackgroundEffect> effects = new("backgroundEffects");

    /// <summary>Height of one frame of the leaf picture.</summary>
    public static int leafSize = 16;
    public static bool fogBandOn;
    public static bool fogBanksInFront;
    public static int fogBankCount;
    public static int fogBankWidth;
    public static int fogBandX;

    /// <summary>Set by the background loader.</summary>
    public static int fogBandY;

    public int type;

    public BackgroundEffect(int type) => this.type = type;

    public static void addEffect(int type) { }
    public static void addWater(int colour, int surfaceY) { }
    public static void resetWaterLine() { }
    public static bool hasRain() => default;
    public static void updateAll() { }
    public static void paintSkyAll(DrawContext g) { }
    public static void paintBehindAll(DrawContext g) { }
    public static void paintMiddleAll(DrawContext g) { }
    public static void paintFrontAll(DrawContext g) { }
    public static void paintFogBand(DrawContext g) { }
    public static void paintWaterAll(DrawContext g) { }

    public void update() { }

    public static void reset() { }
}
