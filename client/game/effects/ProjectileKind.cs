namespace Quorvane.Game;

/// <summary>How a skill's missile looks: one icon for each picture angle.</summary>
public sealed class ProjectileKind
{
    public int id;
    public int[] imageIds = new int[3];
}
