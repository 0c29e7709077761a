/*
 * Three moving decorations for the background: twinkling stars, drifting bubbles and a ship that
 * crosses the map. Each sets its random start values in its constructor, advances them once per
 * update and only reads them when painting. Stars and bubbles live in screen coordinates, while
 * the ship moves between the edges of the map.
 */
namespace Quorvane.World;

/// <summary>A few stars that twinkle near the upper edge of the screen.</summary>
sealed class Stars : BackgroundEffect
{
    const int FrameSize = 16;
    const int TicksPerStep = 11;
    static readonly int[] twinkleTable = [0, 1, 2, 1, 0, 0];
    static readonly SharedImage image = new("/bg/sao.png");

    readonly (int x, int y, int tick, int step)[] stars = new (int, int, int, int)[GameUtil.randomRange(5, 10)];

    public Stars() : base(4)
    {
        for (int i = 0; i < stars.Length; i++)
        {
            // Spreads the starting phases: even stars begin at step 0, odd multiples of 3 at step
            // 1, the others at step 3. Stars 0 to 5 get 0, 3, 0, 1, 0, 3.
            int step = i % 2 == 0 ? 0 : i % 3 == 0 ? 1 : 3;
            stars[i] = (GameUtil.randomRange(0, GameCanvas.screenWidth), GameUtil.randomRange(0, 50), GameUtil.randomRange(0, 10), step);
        }
    }

    protected override void update()
    {
        for (int i = 0; i < stars.Length; i++)
        {
            // The tuples are values, so without ref the changes would go to a copy and be lost.
            ref var star = ref stars[i];
            if (++star.tick < TicksPerStep)
                continue;
            star.tick = 0;
            star.step = (star.step + 1) % twinkleTable.Length;
        }
    }

    protected override void paintSky(DrawContext g)
    {
        foreach ((int x, int y, _, int step) in stars)
            g.drawRegion(image.get(), 0, twinkleTable[step] * FrameSize, FrameSize, FrameSize, DrawContext.TRANS_NONE, x, y, 0);
    }
}

/// <summary>Bubbles that drift to the left; the slow ones are the far ones.</summary>
sealed class Bubbles : BackgroundEffect
{
    static readonly SharedImage slowImage = new("/bg/cham-tron1.png"), fastImage = new("/bg/cham-tron2.png");

    readonly (int x, int y, int speed)[] bubbles = new (int, int, int)[20];

    public Bubbles() : base(9)
    {
        for (int i = 0; i < bubbles.Length; i++)
            bubbles[i] = (GameUtil.randomRange(0, GameCanvas.screenWidth), GameUtil.randomRange(10, 80), GameUtil.randomRange(1, 3));
    }

    protected override void update()
    {
        for (int i = 0; i < bubbles.Length; i++)
        {
            ref var bubble = ref bubbles[i];
            bubble.x -= bubble.speed;
            // A bubble that has left the screen is used again: it draws a new speed and re-enters
            // just beyond the right edge.
            if (bubble.x >= -bubble.speed)
                continue;
            bubble.speed = GameUtil.randomRange(1, 3);
            bubble.x = GameCanvas.screenWidth + bubble.speed;
        }
    }

    protected override void paintSky(DrawContext g)
    {
        foreach ((int x, int y, int speed) in bubbles)
            g.drawImage((speed == 1 ? slowImage : fastImage).get(), x, y, AnchorConst.VCENTER_HCENTER);
    }
}

/// <summary>A small ship that crosses the map from time to time.</summary>
sealed class PassingShip : BackgroundEffect
{
    const int Margin = 50;
    static readonly SharedImage image = new("/bg/ship.png"), flameImage = new("/bg/fire1.png");

    readonly int period = GameUtil.randomRange(100, 300);
    int x, y, speed, flameFrame, flameTick;

    /// <summary>1 to the right, -1 to the left.</summary>
    int dir;
    bool active;

    public PassingShip() : base(8) => wait();

    protected override void update()
    {
        if (++flameTick == 3)
            (flameTick, flameFrame) = (0, 1 - flameFrame);
        // Starts a crossing on ticks that the period divides; while the ship is under way this
        // changes nothing. With a period of 200 it can start at ticks 200, 400 and so on.
        if (GameCanvas.gameTick % period == 0)
            active = true;
        if (!active)
            return;
        x += dir * speed;
        if (dir > 0 ? x > TileMap.pixelWidth + Margin : x < -Margin)
            wait();
    }

    /// <summary>
    /// Draws the ship while it waits too; it then stands 50 pixels outside the map.
    /// </summary>
    protected override void paintBehind(DrawContext g)
    {
        int transform = dir > 0 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR;
        Image? ship = image.get();
        g.drawRegion(ship, 0, 0, DrawContext.getImageWidth(ship), DrawContext.getImageHeight(ship), transform, x, y, AnchorConst.VCENTER_HCENTER);
        // The flame trails 25 pixels behind the ship, so its offset turns with the direction.
        g.drawRegion(flameImage.get(), 0, flameFrame * 8, 20, 8, transform, x - dir * 25, y + 5, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Beyond an edge of the map, at a height that the player can see.</summary>
    void wait()
    {
        active = false;
        dir = GameUtil.random(2) == 0 ? 1 : -1;
        speed = GameUtil.randomRange(3, 5);
        x = dir > 0 ? -Margin : TileMap.pixelWidth + Margin;
        // The height comes from the view at the moment the ship is parked, and holds for the whole
        // next crossing.
        y = GameUtil.randomRange(GameScreen.camY, GameScreen.camY + GameCanvas.screenHeight - 100);
    }
}
