namespace Quorvane.World;

/// <summary>One kind of strip that the server sends by name, such as auras; the names are built once for each id.</summary>
public sealed class NamedStrips(string prefix, string suffix = "")
{
    public static readonly NamedStrips
        MountBack = new(Char.mountPrefix, "_0"), MountFront = new(Char.mountPrefix, "_1"),
        AuraBack = new(Char.auraPrefix, "_0"), AuraFront = new(Char.auraPrefix, "_1"),
        SetBack = new(Char.setEffectPrefix, "_0"), SetFront = new(Char.setEffectPrefix, "_1"),
        HatBack = new(Char.hatBackPrefix), HatFront = new(Char.hatFrontPrefix),
        HatBackSide = new(Char.hatBackPrefix + Char.sidePrefix), HatFrontSide = new(Char.hatFrontPrefix + Char.sidePrefix);

    readonly Dictionary<int, string> names = [];

    /// <summary>Null until the picture has arrived; asks for it meanwhile.</summary>
    public FrameStrip? find(int id)
    {
        if (!names.TryGetValue(id, out string? name))
            names[id] = name = prefix + id + suffix;
        return SystemUtil.getFrameStripByName(name);
    }
}
