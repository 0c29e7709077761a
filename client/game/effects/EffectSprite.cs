namespace Quorvane.Game;

/// <summary>A moving piece of a skill effect; also names a target or an aimed point of a skill.</summary>
public sealed class EffectSprite
{
    /// <summary>In a target record: 0 for a monster, anything else for a character.</summary>
    public sbyte kind;
    public int x, y, speed, vx, vy, targetX, targetY, tick, delay, frameIndex, id;
    public bool done, launched, arrived;
    public FrameStrip? strip, endStrip;

    public void update() { }
    public int directionOf(int angle) => 0;
    public void setVelocity(int dx, int dy) { }
    public void aimAt(int speed) { }
    public void moveToward(int tx, int ty) { }
    public void paintMoving(DrawContext g, FrameStrip? strip, int anchor, bool stepFrames) { }
}
