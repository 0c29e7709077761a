namespace Quorvane.Game;

/// <summary>What a row says of an item, read from its options once.</summary>
public sealed class ItemLabel
{
    /// <summary>Options that a row shows in their own way.</summary>
    public const int NameColour = 41, Level = 72, Stars = 102, StarSlots = 107;

    readonly ItemTemplate template;
    readonly ItemOption[]? options;
    readonly string[] texts;
    int quantity = 1, textCount, textWidth;
    string optionText = "";
    int shortWidth;
    string shortName = "";

    /// <summary>With the level that a smith gave it.</summary>
    public readonly string name;
    public readonly TextFont nameFont;
    public readonly int nameWidth;
    public readonly string starSlots = "";
    /// <summary>0 for an item that was never upgraded.</summary>
    public readonly int level;
    /// <summary>1 to 6 for a high level, 0 for others.</summary>
    public readonly int colour;
    public string quantityText { get; private set; } = "";

    ItemLabel(Item item)
    {
        (template, options) = (item.template, item.options);
        (name, nameFont) = (template.name, TextFont.regularDarkGreen);
        foreach (var option in options ?? [])
        {
            switch (option.template.id)
            {
                case Level:
                    level = option.param;
                    colour = colourOfLevel(level) is > 0 and var high ? high : colour;
                    name = $"{template.name} [+{level}]";
                    break;
                case StarSlots:
                    starSlots = option.param + "s";
                    break;
                case NameColour when colourOfName(option.param) is { } marked:
                    nameFont = MarkedLine.fontOf(marked);
                    break;
            }
        }
        nameWidth = nameFont.getWidth(name);
        texts = [.. (options ?? []).Select(static option => option.template.id is Level or Stars or StarSlots ? "" : option.getText())];
    }

    /// <summary>Read anew when the server has changed the item.</summary>
    public static ItemLabel of(Item item)
    {
        var label = item.label;
        if (label == null || label.template != item.template || label.options != item.options)
            item.label = label = new ItemLabel(item);
        if (label.quantity != item.quantity)
            (label.quantity, label.quantityText) = (item.quantity, countOf(item.quantity));
        return label;
    }

    /// <summary>Seven digits fit over an icon.</summary>
    static string countOf(int quantity) => quantity switch
    {
        <= 1 => "",
        < 10_000_000 => quantity.ToString(),
        _ => GameUtil.formatMoneyCoarse(quantity),
    };

    /// <summary>The name, or as much of it as fits there; the level stays.</summary>
    public string nameIn(int width)
    {
        if (nameWidth <= width)
            return name;
        if (shortWidth != width)
            (shortWidth, shortName) = (width, shorten(width));
        return shortName;
    }

    string shorten(int width)
    {
        string full = template.name, level = name[full.Length..], text = name;
        for (int length = full.Length - 1; length > 0 && nameFont.getWidth(text) > width; length--)
            text = full[..length].TrimEnd() + "..." + level;
        return text;
    }

    /// <summary>The first options, at most this many, as far as there is room for them.</summary>
    public string optionLine(int most, int width)
    {
        if (textCount == most && textWidth == width)
            return optionText;
        (textCount, textWidth, optionText) = (most, width, "");
        for (int i = 0; i < texts.Length && i < most; i++)
        {
            if (texts[i] == "")
                continue;
            string longer = optionText == "" ? TextFont.regularBlue.shorten(texts[i], width) : optionText + ", " + texts[i];
            if (optionText != "" && TextFont.regularBlue.getWidth(longer) > width)
                break;
            optionText = longer;
        }
        return optionText;
    }

    /// <summary>As marked texts number their colours; null leaves the name as it is.</summary>
    public static int? colourOfName(int rarity) => rarity switch { 1 => 0, 2 => 2, 3 => 8, 4 => 7, _ => null };

    public static int colourOfLevel(int level) => level switch { < 9 => 0, 9 => 4, 10 => 1, 11 => 5, 12 => 3, 13 => 2, _ => 6 };
}
