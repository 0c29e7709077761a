namespace Quorvane.World;

/// <summary>One kind of strip that the server sends by name, such as auras; the names are built once for each id.</summary>
public sealed class NamedStrips(string prefix, string suffix = "")
{
    public static readonly NamedStrips
        MountBack = new("mount_", "_0"), MountFront = new("mount_", "_1"),
        AuraBack = new("aura_", "_0"), AuraFront = new("aura_", "_1"),
        SetBack = new("set_eff_", "_0"), SetFront = new("set_eff_", "_1"),
        HatBack = new("hat_sau_"), HatFront = new("hat_truoc_"),
        HatBackSide = new("hat_sau_ngang_"), HatFrontSide = new("hat_truoc_ngang_");

    readonly Dictionary<int, string> names = [];

    /// <summary>Null until the picture has arrived; asks for it meanwhile.</summary>
    public FrameStrip? find(int id)
    {
        if (!names.TryGetValue(id, out string? name))
            names[id] = name = prefix + id + suffix;
        return SystemUtil.getFrameStripByName(name);
    }
}
