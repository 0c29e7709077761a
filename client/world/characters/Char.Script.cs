namespace Quorvane.World;

// The scripted pose sequence of the great skills: lift-off, hold, end.
public partial class Char
{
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

    public void startScriptedSkill(int effectId, bool falls, int kind, int arg, int dir, int effectArg) { }
    public void setScriptKind(int kind, short effectId, EffectSprite? sprite, int durationMs, short value, sbyte arg,
        EffectSprite[]? list, sbyte listArg) { }
    public void updateScript() { }
}
