using System.Text;

namespace Quorvane.Game;

/// <summary>The box that tells everything of an item, and the comparison with what the player wears.</summary>
public static class ItemDetail
{
    static readonly SharedImage better = new("/mainImage/myTexture2dup.png"), worse = new("/mainImage/myTexture2ddown.png");

    /// <summary>Offers commands for an item beside its row, under all that can be told of it.</summary>
    public static void openItemMenu(this GamePanel panel, Item item, ObjectList<CommandButton> commands)
    {
        panel.selectedItem = item;
        Char.myCharacter().setParts(item.previewHead, item.previewBody, item.previewLeg, item.previewBag);
        panel.openRowMenu(commands);
        panel.showItemDetail(item);
    }

    /// <summary>Over the menu that is open.</summary>
    public static void showItemDetail(this GamePanel panel, Item item)
    {
        item.refreshCompareValue();
        int slots = 0, stars = 0;
        foreach (var option in item.options ?? [])
        {
            if (option.template.id == ItemLabel.StarSlots)
                slots = option.param;
            if (option.template.id == ItemLabel.Stars)
                stars = option.param;
        }
        panel.showDetail(textOf(item), (g, x, y) => paintSigns(g, item, x + 19, y + 18), slots, stars);
    }

    /// <summary>How much more the item's first value is than that of the worn one; below 0 it's worse.</summary>
    public static int compareWithWorn(this GamePanel _, Item? item)
    {
        if (item == null)
            return -1;
        if (!item.isWearable())
            return 0;
        if (item.options is not [var first, ..])
            return -1;
        foreach (var worn in Char.myCharacter().bodyItems)
            if (worn is { options: [var other, ..] } && worn.template.type == item.template.type)
                return first.param - other.param;
        return first.param;
    }

    /// <summary>Hats are worn for their looks: nobody compares them.</summary>
    static bool isCompared(Item item) => item.template.type != ItemTemplate.Hat;

    public static bool isWorse(Item item) => isCompared(item) && item.compareValue < 0;

    static bool showsComparison(Item item) => isCompared(item) && item.compareValue is not (0 or -1);

    static void paintSigns(DrawContext g, Item item, int x, int y)
    {
        IconImageStore.drawIcon(g, item.template.iconId, x, y, 0, AnchorConst.VCENTER_HCENTER);
        int value = item.compareValue;
        if (!showsComparison(item))
            return;
        g.drawImage((value > 0 ? better : worse).get(), x - 7, y + 13, AnchorConst.VCENTER_HCENTER);
        (value > 0 ? TextFont.boldGreen : TextFont.boldRed).drawString(g, Math.Abs(value).ToString(), x + 1, y + 8, TextFont.alignLeft);
    }

    /// <summary>A line each, marked with colour and side.</summary>
    internal static string textOf(Item item)
    {
        var text = new StringBuilder();
        var kind = item.template;
        if (kind.gender != Char.myCharacter().race && raceText(kind.gender) is { } onlyFor)
            text.Append("|7|1|").Append(onlyFor);
        appendName(text, item);
        foreach (var option in item.options ?? [])
            appendOption(text, option);
        if (kind.powerRequired > 1)
            appendPower(text, kind.powerRequired);
        else if (showsComparison(item) || !text.ToString().Contains('\n'))
            text.Append('\n'); // room for the icon, or the sign under it, beside the lines
        text.Append("\n--\n|6|").Append(kind.description);
        if (!string.IsNullOrEmpty(item.info))
            text.Append(kind.description == "" ? "" : "\n--").Append("\n|2|").Append(item.info);
        return text.ToString();
    }

    /// <summary>These end their line.</summary>
    static string? raceText(int race) => race switch
    {
        0 => TextTable.earthRaceOnly,
        1 => TextTable.veridanRaceOnly,
        2 => TextTable.korrathRaceOnly,
        _ => null,
    };

    static void appendName(StringBuilder text, Item item)
    {
        int colour = 0;
        foreach (var option in item.options ?? [])
            if (option.template.id == ItemLabel.NameColour)
                colour = ItemLabel.colourOfName(option.param) ?? colour;
        text.Append('|').Append(colour).Append("|1|").Append(ItemLabel.of(item).name);
    }

    static void appendOption(StringBuilder text, ItemOption option)
    {
        bool isSwitch = option.template.name.StartsWith('$');
        if (isSwitch && option.param is 0 or 1)
            text.Append(option.param == 1 ? "\n|1|1|" : "\n|0|1|").Append(option.getPlainName());
        else if (!isSwitch && option.template.id is not (ItemLabel.Level or ItemLabel.Stars or ItemLabel.StarSlots) && option.getText() is { Length: > 0 } line)
            text.Append("\n|1|1|").Append(line);
    }

    static void appendPower(StringBuilder text, int required)
    {
        long own = Char.myCharacter().power;
        text.Append(own < required ? "\n|3|1|" : "\n|4|1|").Append(TextTable.powerRequired).Append(": ").Append(FormatUtil.formatThousands(required));
        if (own < required)
            text.Append("\n|3|1|").Append(TextTable.yourPower).Append(": ").Append(FormatUtil.formatThousands(own));
    }
}
