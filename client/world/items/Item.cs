using System.Text;

namespace Quorvane.World;

/// <summary>One item of a bag, a box, the body, a shop or a trade.</summary>
public partial class Item
{
    const int upgradeOption = 72;

    // names that make an item wearable whatever its type
    static readonly string[] wearableNames =
    [
        "Huyết Ảnh", "Voi chín ngà", "Ngựa chín lmao", "Gà chín cựa", "Bọ Xít 7 màu", "Bươm Bướm Lòe Loẹt", "PET Hulk", "Mèo White",
    ];
    static readonly string[] wearableCompanions = ["Mèo Black", "Tàng Ảnh", "Nguyệt Ảnh"];

    public ItemOption[]? options;
    public ItemTemplate template = null!;
    /// <summary>Options of another player's equipped item.</summary>
    public ObjectList<ItemOption>? detailOptions;
    public int entryId;
    /// <summary>Slot in the list that holds the item.</summary>
    public int index;
    public int quantity;
    public long pricePotential;
    /// <summary>Stacks merge only when this agrees.</summary>
    public bool stackFlag;
    public int detailLevel;
    public int priceGold, priceGem;
    public int detailValue;
    public int specialPrice;
    public short specialId = -1;
    /// <summary>0 not listed, 1 on sale, 2 sold.</summary>
    public sbyte consignStatus = -1;
    /// <summary>Never merged with another stack.</summary>
    public bool keepSeparate;
    public bool hasSpecialPrice;
    public string? info, content;
    /// <summary>How much better than the worn item of the same type.</summary>
    public int compareValue;
    public sbyte consignFlag;
    public bool shopFlag;
    /// <summary>What lists say of it; kept here so that painting reads no options.</summary>
    public ItemLabel? label;
    /// <summary>Parts shown on the own character while the entry is selected; -1 keeps the own part.</summary>
    public int previewHead = -1, previewBody = -1, previewLeg = -1, previewBag = -1;

    /// <summary>Name with upgrade level, options, needed power and description, a line each.</summary>
    public string getDescription()
    {
        var text = new StringBuilder(template.name);
        if (findOption(upgradeOption) is { } upgrade)
            text.Append(" [+").Append(upgrade.param).Append(']');
        foreach (var option in options ?? [])
            if (lineOf(option) is { Length: > 0 } line)
                text.Append('\n').Append(line);
        if (template.powerRequired > 1)
            text.Append('\n').Append(TextTable.powerRequired).Append(": ").Append(template.powerRequired);
        return text.Append('\n').Append(template.description).ToString();
    }

    static string? lineOf(ItemOption option)
    {
        if (option.template.name.StartsWith('$'))
            return option.param is 0 or 1 ? option.getPlainName() : null;
        return option.template.id == upgradeOption ? null : option.getText();
    }

    ItemOption? findOption(int optionId)
    {
        foreach (var option in options ?? [])
            if (option?.template.id == optionId)
                return option;
        return null;
    }

    /// <summary>The same kind of thing, and as good: what a smith has worked on isn't like the rest.</summary>
    public bool isLike(Item other) => template.id == other.template.id && values(this).SequenceEqual(values(other));

    static IEnumerable<(int, int)> values(Item item) => (item.options ?? []).Select(static option => (option.template.id, option.param));

    public bool hasOption(int optionId) => findOption(optionId) != null;

    public bool isWearable() => template.type switch
    {
        >= 0 and <= 5 or 11 or 23 or 24 or 32 or 35 or 72 or 75 => true,
        27 when isNamedLike(wearableCompanions) => true,
        _ => isNamedLike(wearableNames),
    };

    bool isNamedLike(string[] names)
    {
        foreach (string name in names)
            if (template.name.Contains(name))
                return true;
        return false;
    }

    public void setPreviewParts(int head, int body, int leg, int bag) =>
        (previewHead, previewBody, previewLeg, previewBag) = (head, body, leg, bag);

    public void refreshCompareValue() => compareValue = GameCanvas.panel.compareWithWorn(this);
}
