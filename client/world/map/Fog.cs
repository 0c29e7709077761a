/*
 * Moves and draws two kinds of fog over the map: separate banks, and one band of joined copies.
 * Both drift on in update even while fog is hidden, since only the paint methods ask Fog.isShown.
 * The banks keep their places in the shared arrays GameCanvas.fogX and fogY, not in the effect
 * itself.
 */
namespace Quorvane.World;

/// <summary>Two to four banks of fog, each a little faster than the one before.</summary>
sealed class FogBanks : BackgroundEffect
{
    static readonly SharedImage image = new("/bg/fog1.png");

    readonly int count = GameUtil.randomRange(2, 5);
    readonly bool isBehindTiles = GameUtil.random(2) == 0;

    public FogBanks() : base(13) { }

    protected override void update()
    {
        int start = (GameCanvas.currentScreen is GameScreen ? TileMap.pixelWidth : GameScreen.camX + GameCanvas.screenWidth) + 100;
        for (int i = 0; i < count; i++)
        {
            GameCanvas.fogX[i] -= i + 1;
            if (GameCanvas.fogX[i] < -DrawContext.getImageWidth(image.get()))
                GameCanvas.fogX[i] = start;
        }
    }

    protected override void paintBehind(DrawContext g) => paint(g, true);

    protected override void paintFront(DrawContext g) => paint(g, false);

    void paint(DrawContext g, bool behindTiles)
    {
        // Both paint passes come here with their own side, and the choice made at creation lets
        // just one of them draw.
        if (behindTiles != isBehindTiles || !Fog.isShown())
            return;
        for (int i = 0; i < count; i++)
            g.drawImage(image.get(), GameCanvas.fogX[i], GameCanvas.fogY[i], AnchorConst.VCENTER_HCENTER);
    }
}

/// <summary>A band of fog over the lower part of the map, made of joined copies.</summary>
sealed class FogBand : BackgroundEffect
{
    const int Step = 287;
    static readonly SharedImage image = new("/bg/fog0.png");

    int x;

    public FogBand() : base(14) { }

    /// <summary>
    /// The remainder keeps its sign: x falls from 0 to -286, then -287 % 287 gives 0. That jump is
    /// one whole step, so the row of copies looks unbroken.
    /// </summary>
    protected override void update() => x = (x - 1) % Step;

    protected override void paintTop(DrawContext g)
    {
        if (!Fog.isShown())
            return;
        int end = Math.Min(TileMap.pixelWidth, GameScreen.camX + GameCanvas.screenWidth);
        for (int left = x; left < end; left += Step)
        {
            if (left >= GameScreen.camX - Step)
                g.drawImage(image.get(), left, fogBandY, 0);
        }
    }
}

static class Fog
{
    public static bool isShown() => SystemUtil.clientType != 1 && !GameCanvas.lowGraphic;
}
