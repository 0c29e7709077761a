namespace Quorvane.World;

/// <summary>One target of a hit, with the effect that plays on it.</summary>
public sealed class CharEffectSlot
{
    public int frame;
    public Monster? mob;
    public Char? target;
    public EffectTemplate? template;
    public bool hitShown;

    /// <summary>-1 past the effect's end.</summary>
    public int getImageId() =>
        template != null && (uint)frame < (uint)template.frames.Length ? template.frames[frame].imageId : -1;
}
