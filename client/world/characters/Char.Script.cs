namespace Quorvane.World;

// The scripted pose sequence of the great skills: lift-off, hold, end.
public partial class Char
{
    const int LiftOff = 0, Hold = 1, End = 2;
    const int LongestScript = 10000, LongestFixedHold = 150;

    /// <summary>A sequence is playing; the target arrow is hidden meanwhile.</summary>
    public bool hideArrow;
    public bool scriptFalls;
    public long scriptEndTime, scriptKindEndTime;
    public sbyte scriptPush;
    public short scriptEffectId;
    public byte[]? scriptFramesA, scriptFramesB, scriptFramesC;
    public int scriptTick, scriptKind;

    /// <summary>Held and drawn at a fixed point by a skill effect.</summary>
    public bool drawAtFixed;
    public short fixedTicks;
    public int fixedX, fixedY;

    readonly record struct ScriptFrames(byte[] liftOff, byte[] hold, byte[] end);

    /// <summary>By kind 1 to 4: the frames of a sequence on the ground and of one in the air.</summary>
    static readonly (ScriptFrames ground, ScriptFrames air)[] scripts =
    [
        (new([20, 20, 20, 20, 20, 20, 19], [20], [0]), new([31, 31, 31, 31, 31, 31, 30], [31], [12])),
        (new([20], [13, 13, 13, 14, 14, 14], [0]), new([31], [26, 26, 26, 27, 27, 27], [12])),
        (new([24, 24, 24, 17, 17, 17, 18, 18, 18], [20], [0]), new([23, 23, 23, 7, 7, 7, 12, 12, 12, 12], [31], [12])),
        (new([17, 17, 17, 18, 18, 18], [18], [0]), new([7, 7, 7, 12, 12, 12, 12], [12], [12])),
    ];

    public void startScriptedSkill(int effectId, bool falls, int kind, int arg, int dir, int effectArg)
    {
        hideArrow = true;
        scriptEffectId = (short)effectId;
        scriptFalls = falls;
        scriptPush = (sbyte)kind;
        this.dir = (sbyte)dir;
        scriptEndTime = GameCanvas.timeNow + LongestScript;
        scriptTick = 0;
        scriptKind = LiftOff;
        if (isMe)
            payForScript();
        if (scriptEffectId is 24 or 25 or 26)
        {
            int family = scriptEffectId - 24;
            GameScreen.createSkillEffectOnChar(18 + family, 0, arg, this, null, 3, (short)effectArg, 0);
            GameScreen.createSkillEffectOnChar(21 + family, 0, arg, this, null, 1, (short)effectArg, 0);
        }
        if (kind < 1 || kind > scripts.Length)
            return;
        var (ground, air) = scripts[kind - 1];
        (scriptFramesA, scriptFramesB, scriptFramesC) = falls ? air : ground;
    }

    void payForScript()
    {
        stamina--;
        flashMpBar();
        if (mySkill == null)
            return;
        mySkill.lastUseTime = SystemUtil.currentTimeMillis();
        payMana(mySkill);
    }

    /// <summary>Moves a sequence on: the server into the hold, the clock into the end.</summary>
    public void setScriptKind(int kind, short effectId, EffectSprite? sprite, int durationMs, short value, sbyte arg,
        EffectSprite[]? list, sbyte listArg)
    {
        short duration = (short)durationMs;
        scriptKind = kind;
        scriptEffectId = effectId;
        scriptTick = 0;
        scriptKindEndTime = SystemUtil.currentTimeMillis() + duration;
        if (kind != Hold || effectId is not (24 or 25 or 26))
            return;
        int family = effectId - 24;
        GameScreen.createSkillEffectOnChar(18 + family, family == 0 ? 1 : 0, arg, this, null, 3, duration, 0);
        if (effectId == 26)
            GameScreen.createSkillEffect(26, listArg, arg, sprite?.x ?? cx, sprite?.y ?? cy, 2, 0, duration, list);
        else
            GameScreen.createSkillEffectOnChar(effectId, 0, arg, this, sprite, 1, duration, value);
    }

    public void updateScript()
    {
        if (scriptEndTime < GameCanvas.timeNow || isDying())
        {
            endScript();
            return;
        }
        switch (scriptKind)
        {
            case LiftOff:
                liftOff();
                break;
            case Hold:
                holdScript();
                break;
            case End:
                showOnce(scriptFramesC);
                endScript();
                break;
        }
        scriptTick++;
    }

    /// <summary>Whoever has risen falls.</summary>
    void endScript()
    {
        hideArrow = false;
        if (!scriptFalls || isDying())
            return;
        vx = vy = 0;
        statusMe = StateFall;
    }

    void liftOff()
    {
        if (scriptFalls && scriptTick <= 19)
        {
            vy = -3;
            cy -= 3;
        }
        showOnce(scriptFramesA);
    }

    void holdScript()
    {
        if (scriptFramesB is { Length: > 0 } frames)
            frame = frames[scriptTick % frames.Length];
        if (scriptTick % 5 == 0)
            GameScreen.shakeTicks = 5;
        if (scriptPush == 1 && scriptTick <= 9)
            recoil();
        if (SystemUtil.currentTimeMillis() > scriptKindEndTime)
            setScriptKind(End, 0, null, 0, 0, 0, null, 0);
    }

    /// <summary>The shot pushes its caster back a pixel, unless a wall is behind.</summary>
    void recoil()
    {
        int wall = dir == 1 ? TileMap.WALL_LEFTWARD : TileMap.WALL_RIGHTWARD;
        if (!TileMap.hasFlagsAt(cx - dir * (bodyHalfWidth + 1), cy, wall))
            cx -= dir;
    }

    /// <summary>Plays a list once and stays at its end.</summary>
    void showOnce(byte[]? frames)
    {
        if (frames is { Length: > 0 })
            frame = frames[Math.Min(scriptTick, frames.Length - 1)];
    }

    void stayAtFixedPoint()
    {
        frame = 23;
        if (++fixedTicks > LongestFixedHold)
            drawAtFixed = false;
    }
}
