namespace Quorvane.World;

/// <summary>One item of a bag, a box, the body, a shop or a trade.</summary>
public partial class Item
{
    public ItemOption[]? options;
    public ItemTemplate template = null!;
    /// <summary>Options of another player's equipped item.</summary>
    public ObjectList<ItemOption>? detailOptions;
    public int entryId;
    /// <summary>Slot in the list that holds the item.</summary>
    public int index;
    public int quantity;
    public long pricePotential;
    public bool stackFlag;
    public int detailLevel;
    public int priceGold, priceGem;
    public int detailValue;
    public int specialPrice;
    public short specialId = -1;
    /// <summary>0 not listed, 1 on sale, 2 sold.</summary>
    public sbyte consignStatus = -1;
    public bool keepSeparate, hasSpecialPrice;
    public string? info, content;
    public string shopText = "";
    public int compareValue;
    public sbyte consignFlag;
    public bool shopFlag;
    /// <summary>Parts shown on the own character while the entry is selected; -1 keeps the own part.</summary>
    public int previewHead = -1, previewBody = -1, previewLeg = -1, previewBag = -1;

    public string getDescription() => "";
    public bool isWearable() => false;
    public bool hasOption(int optionId) => false;
    public void setPreviewParts(int head, int body, int leg, int bag) { }
    public void refreshCompareValue() { }
}
