namespace Quorvane.World;

// A skill in play: its body frames, missiles, layers and hits.
public partial class Char
{
    public SkillAnimation? skillPaint;
    /// <summary>The variant of skillPaint whose frames are played.</summary>
    public SkillAnimation? skillPaintSource;
    /// <summary>Not 0: the frames for the air are played.</summary>
    public int skillSide;
    public int skillFrameIndex;
    public bool attackSent;
    public EffectTemplate? layerA, layerB, layerC;
    public int layerFrameA, layerFrameB, layerFrameC;
    public int layerDxA, layerDxB, layerDxC, layerDyA, layerDyB, layerDyC;
    public Projectile? projectile;
    public HomingProjectile? homingProjectile;
    public CharEffectSlot?[]? effectSlots;
    public EffectTemplate? effectTemplateA, effectTemplateB;
    public int effectFrameA = -1, effectFrameB = -1;
    /// <summary>Targets of another character's attack, used once at the hit frame.</summary>
    public Monster?[]? attackedMobs;
    public Char?[]? attackedChars;

    public void setSkillAnimation(SkillAnimation anim, int side) { }
    public void setSkillPaint(SkillAnimation anim, int side) { }
    public void updateSkillAnimation() { }
    public void dealSkillHit() { }
    public void updateEffectSlots() { }
    public CharFrame[]? getSkillFrames() => null;
    public void playSkillSwing() { }
}
