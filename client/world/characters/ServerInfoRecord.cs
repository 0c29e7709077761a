namespace Quorvane.World;

/// <summary>A side mission of the own character: so many monsters of one kind.</summary>
public sealed class ServerInfoRecord
{
    public int id;
    public int progress;
    public short goal;
    public string title = "";
    public string description = "";
    public int mobTemplateId;
    public int extra;
}
