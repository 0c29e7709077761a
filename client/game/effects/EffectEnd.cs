namespace Quorvane.Game;

/// <summary>One skill effect on the map, or a result banner on the screen.</summary>
public sealed partial class EffectEnd
{
    /// <summary>Sizes of the built-in pictures: width, height of the whole strip, frames.</summary>
    public static readonly short[][] imageSizes = [];

    public int imageLevel, type, subType, x, y, dir, transform, layer, tick;
    public short duration;
    public long startTime;
    public bool finished;
    public Char? owner;
    public EffectSprite?[]? targets;
    public EffectSprite? targetPoint;

    public EffectEnd(int type, int subType, int imageLevel, int x, int y, int layer, int dir, short duration, EffectSprite?[]? targets) { }
    public EffectEnd(int type, int subType, int imageLevel, Char owner, EffectSprite? targetPoint, int layer, short duration, short spread) { }

    public static Image? loadImage(int id) => null;
    public void update() { }
    public void paint(DrawContext g) { }
    public void holdTargets(bool held) { }
    public void hideTargets(bool hidden) { }
    /// <summary>Lets its targets go; for an effect that leaves its layer before its end.</summary>
    public void release() { }
}
