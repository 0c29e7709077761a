namespace Quorvane.World;

// Bag, body and storage box. An empty slot is null.
public partial class Char
{
    public Item?[] bagItems = [];
    public Item?[] boxItems = [];
    public Item?[] bodyItems = [];
    /// <summary>The open shop or consignment list, one array for each tab.</summary>
    public Item?[][] shopTabItems = [];

    /// <summary>Merges equal stacks of the box and closes its gaps.</summary>
    public void boxSort()
    {
        try
        {
            mergeStacks();
        }
        catch (Exception e)
        {
            DebugLog.log("Char.boxSort()");
            ErrorLog.once("box sort", e);
            return;
        }
        int free = 0;
        for (int i = 0; i < boxItems.Length; i++)
        {
            if (boxItems[i] is not { } item)
                continue;
            if (free != i)
            {
                item.index = free;
                boxItems[free] = item;
                boxItems[i] = null;
            }
            free++;
        }
    }

    void mergeStacks()
    {
        for (int i = 0; i < boxItems.Length; i++)
        {
            if (boxItems[i] is not { } item || !canMerge(item))
                continue;
            for (int j = i + 1; j < boxItems.Length; j++)
            {
                if (boxItems[j] is not { } other || !canMerge(other) || other.template != item.template || other.stackFlag != item.stackFlag)
                    continue;
                item.quantity += other.quantity;
                boxItems[j] = null;
            }
        }
    }

    static bool canMerge(Item item) => item.template.stackable && !item.keepSeparate;

    /// <summary>False when there is no healing bean in the bag.</summary>
    public bool useFirstBean()
    {
        for (int i = 0; i < bagItems.Length; i++)
        {
            if (bagItems[i]?.template is not { type: ItemTemplate.Bean } template)
                continue;
            RequestSender.gI().useKind(template.id);
            return true;
        }
        return false;
    }

    /// <summary>Money always finds room, and so does what lies in the bag already.</summary>
    public bool hasRoomFor(ItemTemplate kind)
    {
        foreach (Item? item in bagItems)
            if (item == null || kind.stackable && item.template.id == kind.id)
                return true;
        return kind.isMoney;
    }

    void dropTaskItems()
    {
        for (int i = 0; i < bagItems.Length; i++)
        {
            if (bagItems[i]?.template is { type: ItemTemplate.TaskItem })
                bagItems[i] = null;
        }
    }
}
