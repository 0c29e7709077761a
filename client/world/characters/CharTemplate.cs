namespace Quorvane.World;

/// <summary>What an NPC looks like and is called.</summary>
public sealed class CharTemplate
{
    public int id;
    public string name = "";
    public int headId, bodyId, legId;
    public string[][] texts = [];
    /// <summary>The picture of templates 50 and 51 was taken away by the celebration, for as long as the map lasts.</summary>
    public bool pictureGone;
}
