namespace Quorvane.World;

// What is drawn around the body: mount, aura, set effect, badge, ring, marks, arrow.
public partial class Char
{
    public long auraReadyTime;
    public int floorRingFrame;
    public bool dustPendingA, dustPendingB;
    public FrameStrip? setEffectBack, setEffectFront;

    public void paintMountBack(DrawContext g) { }
    public void paintMountFront(DrawContext g) { }
    public void stepMonsterMountFrame(int[] frames) { }
    public void loadMonsterMountData() { }
    public void paintAuraBack(DrawContext g) { }
    public void paintAuraFront(DrawContext g) { }
    public void paintSetEffectBack(DrawContext g) { }
    public void paintSetEffectFront(DrawContext g) { }
    public void paintPowerBadge(DrawContext g) { }
    public void paintFloorRing(DrawContext g) { }
    public void paintEffectsBehind(DrawContext g) { }
    public void paintEffectsHighId(DrawContext g) { }
    public void paintEffectsFront(DrawContext g) { }
    public void paintSkillMarks(DrawContext g) { }
    public void paintTargetArrow(DrawContext g) { }
}
