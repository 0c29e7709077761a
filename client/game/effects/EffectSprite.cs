namespace Quorvane.Game;

/// <summary>A moving piece of a skill effect; also names a target or an aimed point of a skill.</summary>
public sealed class EffectSprite
{
    // by sector of 15 degrees, then by the direction that the sector gives
    public static readonly byte[] sectorToDirection =
        [12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0, 23, 22, 21, 20, 19, 18, 17, 16, 15, 14, 13];
    public static readonly byte[] directionToRow =
        [0, 0, 2, 1, 1, 2, 0, 0, 2, 1, 1, 2, 0, 0, 2, 1, 1, 2, 0, 0, 2, 1, 1, 2];
    public static readonly byte[] directionToTransform =
        [2, 2, 3, 3, 3, 4, 5, 5, 5, 5, 5, 1, 0, 0, 0, 0, 0, 7, 6, 6, 6, 6, 6, 2];

    /// <summary>In a target record: 0 for a monster, anything else for a character.</summary>
    public sbyte kind;
    public int x, y;
    /// <summary>Distance for each step on the way to the target point.</summary>
    public int speed;
    public int vx, vy, targetX, targetY, tick, delay;
    /// <summary>Direction 0 to 23 of a steered piece, the frame of a piece that keeps one.</summary>
    public int frameIndex;
    public int id;
    public bool done, launched, arrived;
    public FrameStrip? strip, endStrip;

    public void update()
    {
        x += vx;
        y += vy;
        tick++;
    }

    public int directionOf(int angle) =>
        angle is < 16 or > 345 ? 12 : sectorToDirection[Math.Min((angle - 15) / 15, 22) + 1];

    /// <summary>Covers the offset in equal steps; an axis with a way to go never stands still.</summary>
    public void setVelocity(int dx, int dy)
    {
        frameIndex = directionOf(GameUtil.angleOf(dx, dy));
        int steps = Math.Max(speed == 0 ? 0 : GameUtil.vectorLength(dx, dy) / speed, 1);
        vx = stepOf(dx, steps);
        vy = stepOf(dy, steps);
    }

    static int stepOf(int distance, int steps) => Math.Abs(distance) < steps ? Math.Sign(distance) : distance / steps;

    public void aimAt(int speed)
    {
        this.speed = speed;
        setVelocity(targetX - x, targetY - y);
    }

    /// <summary>One step; lands exactly on the point, and turns its picture only while flying right.</summary>
    public void moveToward(int tx, int ty)
    {
        if (tx - x >= 2)
            frameIndex = directionOf(GameUtil.angleOf(tx - x, ty - y));
        stepAxis(ref x, ref vx, tx);
        stepAxis(ref y, ref vy, ty);
    }

    static void stepAxis(ref int position, ref int velocity, int target)
    {
        if (velocity == 0 || Math.Abs(position - target) < Math.Abs(velocity))
        {
            position = target;
            velocity = 0;
        }
        else
        {
            position += velocity;
        }
    }

    /// <summary>The strip holds three rows: straight, and two slanted; turning and mirroring makes 24 directions of them.</summary>
    public void paintMoving(DrawContext g, FrameStrip? strip, int anchor, bool stepFrames)
    {
        if (strip == null)
            return;
        strip.drawFrame(movingFrame(strip.frameCount, stepFrames), x, y, directionToTransform[frameIndex], anchor, g);
    }

    int movingFrame(int frames, bool stepFrames)
    {
        if (frames <= 2 || stepFrames)
            return tick / 3 % Math.Max(frames, 1);
        int row = frames / 3;
        int step = frames == 3 ? tick % row : tick / 3 % 2 * 3;
        return row * directionToRow[frameIndex] + step;
    }
}
