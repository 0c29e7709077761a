namespace Quorvane.World;

/// <summary>What all monsters of one kind share.</summary>
public sealed class MobTemplate
{
    public sbyte id;
    /// <summary>0 does not walk; 1, 2 and 3 walk; 4 flies; 5 hops.</summary>
    public sbyte moveKind;
    public string name = "";
    public int hp;
    /// <summary>Half the width of the strip about the home point in which the monster walks and fights.</summary>
    public sbyte range;
    public sbyte speed;
    public sbyte shotKind;
    /// <summary>Null until the kind is needed, and again once it is released.</summary>
    public EffectData? sprite;

    string? idText;
    /// <summary>The id as the lists of loaded and used kinds write it.</summary>
    public string key => idText ??= id.ToString();
}
