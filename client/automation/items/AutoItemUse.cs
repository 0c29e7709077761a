namespace Quorvane.Automation;

/// <summary>Uses the listed items again whenever their effect has ended.</summary>
public static class AutoItemUse
{
    /// <summary>Between two uses of a kind: the effect's icon has to arrive, and a thing without one is not swallowed all at once.</summary>
    const int PauseMillis = 10_000;

    public static readonly Switch enabled = new(startsOn: true);
    public static readonly List<(int iconId, string name)> items = [];
    static readonly Dictionary<int, long> lastUses = [];

    public static void update()
    {
        if (!enabled || items.Count == 0 || Char.myCharacter().isDying())
            return;
        long now = SystemUtil.currentTimeMillis();
        foreach (var (iconId, _) in items)
        {
            if (TimedEffectIcon.hasIcon(iconId) || now - lastUses.GetValueOrDefault(iconId) < PauseMillis || findSlot(iconId) is not (>= 0 and var slot))
                continue;
            lastUses[iconId] = now;
            RequestSender.gI().useFromBag(slot);
        }
    }

    /// <summary>-1 without one.</summary>
    static int findSlot(int iconId)
    {
        var bag = Char.myCharacter().bagItems;
        for (int i = 0; i < bag.Length; i++)
            if (bag[i]?.template.iconId == iconId)
                return i;
        return -1;
    }

    public static bool contains(int iconId) => items.Exists(item => item.iconId == iconId);

    /// <summary>Quantity of the first item in the bag with that icon.</summary>
    public static int countByIcon(int iconId) => findSlot(iconId) is >= 0 and var slot ? Char.myCharacter().bagItems[slot]!.quantity : 0;

    /// <summary>Puts an item on the list, or takes it off.</summary>
    public static void toggleAutoUse(Item item)
    {
        var (id, name) = (item.template.iconId, item.template.name);
        if (items.RemoveAll(listed => listed.iconId == id) > 0)
        {
            ModHub.report($"Đã xóa {name} khỏi d/s item auto dùng");
            return;
        }
        items.Add((id, name));
        enabled.isOn = true;
        ModHub.report($"Đã thêm {name} vào d/s item auto dùng");
    }

    public static void reset()
    {
        items.Clear();
        lastUses.Clear();
    }
}
