namespace Quorvane.World;

/// <summary>What all items of one kind share.</summary>
public sealed class ItemTemplate
{
    /// <summary>Types that the game treats in a way of their own.</summary>
    public const int Jacket = 0, Trousers = 1, Hat = 5, Bean = 6, TaskItem = 8, Gold = 9, Gem = 10, Stone = 14, CircledItem = 22, Tonic = 29, Ruby = 34;

    public short id;
    public sbyte type, gender;
    public string name, description;
    public sbyte level;
    /// <summary>Power that a character needs to use it.</summary>
    public int powerRequired;
    public short iconId;
    /// <summary>Body part that the item puts on whoever wears it.</summary>
    public short part;
    public bool stackable;

    /// <summary>It goes into the purse.</summary>
    public bool isMoney => type is Gold or Gem or Ruby;

    /// <summary>It carries whoever wears it.</summary>
    public bool isMount => type is 23 or 24;

    public ItemTemplate(short id, sbyte type, sbyte gender, string name, string description, sbyte level,
        int powerRequired, short iconId, short part, bool stackable)
    {
        (this.id, this.type, this.gender, this.level) = (id, type, gender, level);
        this.name = GameUtil.identity(name);
        this.description = GameUtil.identity(description);
        (this.powerRequired, this.iconId, this.part, this.stackable) = (powerRequired, iconId, part, stackable);
    }
}
