namespace Quorvane.Game;

/// <summary>The dart of a character's skill: it turns toward the target and leaves a glittering trail.</summary>
public sealed class HomingProjectile
{
    public Char owner = null!;
    public ShortTableRecord dartTemplate = null!;
    public ObjectList<EffectPoint> trail = new();
    public int angle, vx, vy, speed, x, y, stepCount, dx, dy;
    public SkillAnimation? skillAnimation;

    public HomingProjectile(Char owner, int templateIndex, SkillAnimation? animation, int x0, int y0) { }

    public void setAngle(int angle) { }
    public void update() { }
    public void paint(DrawContext g) { }
    public void finish() { }
}
