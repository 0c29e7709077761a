namespace Quorvane.World;

/// <summary>One numeric property of an item.</summary>
public sealed class ItemOption
{
    // these two come in thousands and borrow the wording of others
    const int hpInThousands = 22, mpInThousands = 23, hpWording = 6, mpWording = 7;

    public int param;
    /// <summary>Card level from which the option counts.</summary>
    public sbyte activeLevel;
    public ItemOptionTemplate template;

    public ItemOption() => template = new ItemOptionTemplate();

    public ItemOption(int optionId, int value)
    {
        param = optionId is hpInThousands or mpInThousands ? value * 1000 : value;
        int wording = optionId switch { hpInThousands => hpWording, mpInThousands => mpWording, _ => optionId };
        var known = GameScreen.itemOptionTemplates;
        template = (uint)wording < (uint)known.Length ? known[wording] : new ItemOptionTemplate { id = optionId };
    }

    public string getText() => template.name.Replace("#", param.ToString());

    public string getPlainName() => template.name.Replace("$", "");
}

/// <summary>The wording of an option; "#" in it stands for the value.</summary>
public sealed class ItemOptionTemplate
{
    public int id;
    public string name = "";
    public int type;
}
