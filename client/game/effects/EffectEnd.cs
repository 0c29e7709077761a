namespace Quorvane.Game;

/// <summary>One skill effect on the map, or a result banner on the screen; what it does is up to its kind.</summary>
public sealed partial class EffectEnd
{
    public readonly int type, subType;
    /// <summary>Which of the server's pictures the skill shows.</summary>
    public readonly int imageLevel;
    /// <summary>Map pixels; screen pixels for the banners.</summary>
    public int x, y;
    /// <summary>Says which list of skill effects holds this one.</summary>
    public readonly int layer;
    /// <summary>1 right, -1 left; flashes hold the transform of their picture here.</summary>
    public readonly int dir;
    public readonly int transform;
    public int tick;
    /// <summary>Ticks for each frame.</summary>
    public int frameDelay = 4;
    /// <summary>Milliseconds; below 1 the pictures run once.</summary>
    public readonly short duration;
    public readonly long startTime = SystemUtil.currentTimeMillis();
    public bool finished;

    public readonly Char? owner;
    /// <summary>The point aimed at.</summary>
    public readonly EffectSprite? targetPoint;
    /// <summary>How far the shots of a volley scatter around the point.</summary>
    public readonly short spread;
    /// <summary>Characters and monsters that the energy ball swallows.</summary>
    public readonly EffectSprite?[] targets = [];
    public readonly FrameStrip[] strips;

    readonly SkillEffectKind? kind;

    /// <summary>At a point.</summary>
    public EffectEnd(int type, int subType, int imageLevel, int x, int y, int layer, int dir, short duration, EffectSprite?[]? targets)
    {
        (this.type, this.subType, this.imageLevel, this.layer, this.duration) = (type, subType, imageLevel, layer, duration);
        (this.x, this.y, this.dir) = (x, y, dir);
        if (targets != null)
            this.targets = [.. targets];
        transform = dir == -1 ? DrawContext.TRANS_MIRROR : DrawContext.TRANS_NONE;
        strips = loadStrips();
        kind = begin();
    }

    /// <summary>On a character.</summary>
    public EffectEnd(int type, int subType, int imageLevel, Char owner, EffectSprite? targetPoint, int layer, short duration, short spread)
    {
        (this.type, this.subType, this.imageLevel, this.layer, this.duration) = (type, subType, imageLevel, layer, duration);
        (this.owner, this.targetPoint, this.spread) = (owner, targetPoint, spread);
        (x, y, dir) = (owner.cx, owner.cy, owner.dir);
        transform = dir == -1 ? DrawContext.TRANS_MIRROR : DrawContext.TRANS_NONE;
        strips = loadStrips();
        kind = begin();
    }

    SkillEffectKind? begin()
    {
        try
        {
            return SkillEffectKind.of(this);
        }
        catch (Exception e)
        {
            fail("create", "ERR create_Effect: ", e);
            return null;
        }
    }

    public void update()
    {
        tick++;
        try
        {
            kind?.update();
        }
        catch (Exception e)
        {
            fail("update", "ERR update: ", e);
        }
    }

    public void paint(DrawContext g)
    {
        if (finished || tick < 0)
            return;
        try
        {
            kind?.paint(g);
        }
        catch (Exception e)
        {
            fail("paint", "", e);
        }
    }

    void fail(string step, string complaint, Exception e)
    {
        GameUtil.logError(complaint + e.Message);
        ErrorLog.once("skill effect " + step, e);
        finished = true;
        release();
    }

    /// <summary>By the canvas's clock, or after one pass of the first strip.</summary>
    public bool isOver() => duration >= 1 ? hasLasted() : tick >= strips[0].frameCount * frameDelay;

    public bool hasLasted() => GameCanvas.timeNow - startTime >= duration;

    /// <summary>Lets the targets go; for an effect that leaves its layer before its end.</summary>
    public void release() => holdTargets(false);

    /// <summary>Held things are drawn where the energy ball whirls them, and do nothing else.</summary>
    public void holdTargets(bool held)
    {
        for (int i = 0; i < targets.Length; i++)
        {
            if (targets[i] is not { } target)
                continue;
            var (heldX, heldY) = kind is EnergyBall ball ? ball.placeOf(i) : (x, y);
            if (target.kind == 0)
            {
                if (GameScreen.findMonster(target.id) is { } mob)
                    (mob.isHeld, mob.isHidden, mob.heldX, mob.heldY) = (held, false, heldX, heldY);
            }
            else if (GameScreen.findCharOrMe(target.id) is { } c)
            {
                (c.drawAtFixed, c.hiddenByEffect, c.fixedX, c.fixedY) = (held, false, heldX, heldY);
            }
        }
    }

    public void hideTargets(bool hidden)
    {
        foreach (var target in targets)
        {
            if (target is { kind: 0 } && GameScreen.findMonster(target.id) is { } mob)
                mob.isHidden = hidden;
            else if (target is { kind: not 0 } && GameScreen.findCharOrMe(target.id) is { } c)
                c.hiddenByEffect = hidden;
        }
    }
}
