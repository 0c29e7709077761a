namespace Quorvane.Game;

/// <summary>A template animation at a point, on a character or on a monster.</summary>
public sealed class EffectInstance : OverlayEffect
{
    public EffectTemplate template = null!;
    public int frameIndex, offsetX, offsetY, x, y;
    public Char? ownerChar;
    public Monster? ownerMonster;
    public short runCount;
    public long endTime;
    public int transform;

    public static void create(int templateId, int x, int y, int runCount) { }
    public static void create(int templateId, int x, int y, int runCount, int transform) { }
    public static void create(int templateId, Char owner, int runCount) { }
    public static void create(int templateId, Monster owner, int runCount) { }

    public override void update() { }
    public override void paint(DrawContext g) { }
}
