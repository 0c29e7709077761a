namespace Quorvane.World;

/// <summary>A timed state on a character.</summary>
public sealed class CharBuff
{
    public static BuffTemplate[] templates = [];
    static readonly BuffTemplate undescribed = new() { kind = BuffTemplate.Nothing };

    public BuffTemplate template;
    public int startTime;
    public int seconds;
    /// <summary>HP or MP added on every pulse, for the kinds that heal.</summary>
    public short param;

    public CharBuff(sbyte index, int startTime, int milliseconds, short param)
    {
        template = templates.ElementAtOrDefault(index) ?? undescribed;
        this.startTime = startTime;
        seconds = milliseconds / 1000;
        this.param = param;
    }

    public static void reset() => templates = [];
}

/// <summary>What a kind of buff is called, shows and does.</summary>
public sealed class BuffTemplate
{
    public const int Nothing = -1, HealBoth = 0, HealHp = 4, BlocksInput = 10, Invisible = 11, InvisibleAndHealBoth = 12, Poison = 13, HealHpToo = 17;

    public sbyte id;
    public sbyte kind;
    public int iconId;
    public string name = "";
}
