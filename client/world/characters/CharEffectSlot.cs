namespace Quorvane.World;

/// <summary>One target of a hit, with the effect that plays on it.</summary>
public sealed class CharEffectSlot
{
    public int frame;
    public Monster? mob;
    public Char? target;
    public EffectTemplate? template;
    public bool hitShown;

    public int getImageId() => default;
}
