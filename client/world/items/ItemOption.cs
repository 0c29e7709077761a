namespace Quorvane.World;

/// <summary>One numeric property of an item.</summary>
public sealed class ItemOption
{
    public int param;
    public sbyte activeLevel;
    public ItemOptionTemplate template = null!;

    public ItemOption() { }
    public ItemOption(int optionId, int value) { }

    public string getText() => "";
    public string getPlainName() => "";
}

/// <summary>The wording of an option; "#" in it stands for the value.</summary>
public sealed class ItemOptionTemplate
{
    public int id;
    public string name = "";
    public int type;
}
