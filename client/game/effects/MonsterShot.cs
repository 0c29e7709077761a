namespace Quorvane.Game;

/// <summary>What a monster throws: it homes in on a character and brings the damage.</summary>
public sealed class MonsterShot : OverlayEffect
{
    public int speed;
    public ShortTableRecord shotTemplate = null!;
    public int angle, vx, vy, x, y, stepCount;
    public int hpDamage;
    /// <summary>-100 shows a hit without damage, -1 does none at all.</summary>
    public int mpDamage;
    public Char target = null!;
    public bool extraFlag;
    public ObjectList<EffectPoint> trail = new();
    public int dx, dy;

    public MonsterShot(int x, int y, bool flag, int hpDamage, int mpDamage, Char target, int shotType) { }

    public static new void reset() { }
    public static void create(int x, int y, bool flag, int hpDamage, int mpDamage, Char target, int shotType) { }
    public static int directionIndex(int angle) => 0;
    public void setAngle(int angle) { }
    public override void update() { }
    public override void paint(DrawContext g) { }
}
