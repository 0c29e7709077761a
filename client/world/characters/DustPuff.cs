namespace Quorvane.World;

/// <summary>Dust at the feet. There are two, one for each facing; each starts anew when it has settled.</summary>
public sealed class DustPuff : OverlayEffect
{
    const int Width = 16, Height = 10, Frames = 5, TicksPerFrame = 2;

    static readonly SharedImage picture = new("/mainImage/dust.png");
    static readonly DustPuff toRight = new(), toLeft = new();

    int x, y, ticks;

    /// <summary>Dust that trails behind somebody who faces dir; false when it is not shown.</summary>
    public static bool start(int dir, int x, int y)
    {
        var puff = dir == 1 ? toRight : toLeft;
        if (GameCanvas.lowGraphic || groundEffects.contains(puff))
            return false;
        puff.x = x;
        puff.y = y;
        puff.ticks = 0;
        groundEffects.addElement(puff);
        return true;
    }

    /// <summary>To both sides of the feet, as after a landing.</summary>
    public static void startBoth(int x, int y)
    {
        start(-1, x + 8, y);
        start(1, x - 8, y);
    }

    public override void update()
    {
        if (++ticks >= Frames * TicksPerFrame)
            groundEffects.removeElement(this);
    }

    public override void paint(DrawContext g)
    {
        int frame = ticks / TicksPerFrame;
        int transform = this == toRight ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR;
        g.drawRegion(picture.get(), 0, frame * Height, Width, Height, transform, x, y + GameCanvas.groundOffset,
            DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_BOTTOM);
    }
}
