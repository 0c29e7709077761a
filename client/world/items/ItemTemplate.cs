namespace Quorvane.World;

/// <summary>What all items of one kind share.</summary>
public sealed class ItemTemplate
{
    public short id;
    public sbyte type, gender;
    public string name, description;
    public sbyte level;
    public int powerRequired;
    public short iconId, part;
    public bool stackable;

    public ItemTemplate(short id, sbyte type, sbyte gender, string name, string description, sbyte level,
        int powerRequired, short iconId, short part, bool stackable)
    {
        this.id = id;
        this.type = type;
        this.gender = gender;
        this.name = name;
        this.description = description;
        this.level = level;
        this.powerRequired = powerRequired;
        this.iconId = iconId;
        this.part = part;
        this.stackable = stackable;
    }
}
