namespace Quorvane.World;

/// <summary>The big version of an ordinary monster, led by the server and animated by its template's frame table.</summary>
public sealed class LargeMob : ServerDrivenMob
{
    // rows of the frame table
    const int standRow = 0, walkRow = 1, dyingRow = 13, hitIndexRow = 15, hitEffectRow = 16;

    const int jumpDistance = 101;

    /// <summary>Null until the server has sent the template: the monster waits for it.</summary>
    public int[][]? frameTable;
    bool deathBegan;

    public LargeMob(int index, int x, int y, int templateId, int hp, int maxHp, int extraKind)
        : base(index, x, y, templateId, hp, maxHp)
    {
        if (body == null)
            RequestSender.gI().requestMobTemplate(templateId);
    }

    protected override EffectData? body => getTemplate()?.sprite;

    /// <summary>y -1 walks along x only. One that lags far behind its last target is placed there at once.</summary>
    public void moveTo(int x, int y)
    {
        bool lagsBehind = (short)y != -1 && GameUtil.distance(this.x, this.y, targetX, targetY) >= jumpDistance;
        targetX = (short)x;
        if ((short)y != -1)
            targetY = (short)y;
        status = lagsBehind ? STATUS_STAND : STATUS_WALK;
        if (lagsBehind)
            (this.x, this.y) = (targetX, targetY);
    }

    /// <summary>Kinds 1 to 10, each with its own row.</summary>
    public void attack(Char?[] targets, int[] damages, int kind, int dir)
    {
        setAttack(targets, damages, kind);
        this.dir = (sbyte)dir;
        easeHome();
    }

    public void hold(int x, int y)
    {
        (targetX, targetY) = ((short)x, (short)y);
        status = STATUS_REST;
    }

    public void setGone() => status = STATUS_GONE;

    public override void update()
    {
        if (frameTable == null && !takeFrameTable())
            return;
        deathBegan &= status == STATUS_DYING;
        base.update();
    }

    protected override void placeShadow() => findGround();

    bool takeFrameTable()
    {
        if (body is not { } sprite)
            return false;
        frameTable = Controller.mobFrameTables.get(getTemplate()!.key);
        (w, h) = (sprite.width, sprite.height);
        return frameTable != null;
    }

    /// <summary>Null for a row that the table lacks or leaves empty.</summary>
    int[]? row(int index) => index >= 0 && index < frameTable!.Length && frameTable[index] is { Length: > 0 } frames ? frames : null;

    protected override void playStand() => playRow(standRow);

    void playRow(int index)
    {
        if (row(index) is { } frames)
            play(frames);
    }

    /// <summary>Once; the last frame stays.</summary>
    protected override void playDeath()
    {
        if (row(dyingRow) is not { } frames)
            return;
        frameIndex = deathBegan ? Math.Min(frameIndex + 1, frames.Length - 1) : 0;
        deathBegan = true;
        frame = frames[frameIndex];
    }

    protected override void stepAttack()
    {
        int kind = attackKind - 1;
        var frames = row(attackKind + 1);
        int hitIndex = entry(hitIndexRow, kind, -1);
        if (frames == null || hitIndex < 0 || hitIndex >= frames.Length)
        {
            hitTargets(entry(hitEffectRow, kind, 0));
            status = STATUS_STAND;
            return;
        }

        if (frameIndex == frames.Length - 1)
            status = STATUS_STAND;
        play(frames);
        if (frameIndex == hitIndex)
            hitTargets(entry(hitEffectRow, kind, 0));
    }

    int entry(int rowIndex, int index, int missing) =>
        row(rowIndex) is { } values && (uint)index < (uint)values.Length ? values[index] : missing;

    protected override void stepWalk()
    {
        playRow(walkRow);
        walkToTarget(getTemplate()!.speed);
    }

    public override void paintShadow(DrawContext g) =>
        GroundShadow.paint(g, shadowImage, shadowX, shadowY, GroundShadow.mayLieAnywhere(), 5);
}
