namespace Quorvane.Automation;

/// <summary>Lets the smith work on one thing until it has the wanted stars.</summary>
public static class BagLookup
{
    const int BlowMillis = 2000, BeginWork = 1;
    /// <summary>So many blows that changed and cost nothing: the smith refuses.</summary>
    const int VainBlows = 3;

    public static readonly Switch armed = new();
    /// <summary>Chosen on the smith's list, while the switch is on.</summary>
    public static Item? target;
    public static int starCount;

    static long lastBlow, lastMoney;
    static int lastState, vainBlows;

    /// <summary>What lies there last is worked on.</summary>
    public static void laidDown(Item item)
    {
        if (armed)
            target = item;
    }

    public static void takenBack(Item item)
    {
        if (target == item)
            (target, starCount) = (null, 0);
    }

    public static void askStars(GamePanel panel, Item item) => panel.askNumber("Nhập Số Sao Cần Đập", "Chỉ Được Nhập Số", TextTable.wrongAmount, stars =>
    {
        (target, starCount) = (item, stars);
        ModHub.report($"Đập {item.template.name} Đến {stars} Sao");
    });

    public static void update()
    {
        if (!armed || starCount == 0 || SystemUtil.currentTimeMillis() - lastBlow < BlowMillis
            || GameCanvas.panel is not { isShown: true, type: PanelKind.Combine, layer: null } panel)
            return;
        lastBlow = SystemUtil.currentTimeMillis();
        // the bag may have been sent anew
        var item = target == null ? null : Char.myCharacter().bagItems.ElementAtOrDefault(target.index);
        int stars = item?.template == target?.template ? starsOf(item) : starCount;
        var pieces = panel.view<CombineList>().items;

        // the purse grows by itself, too
        int state = stars + quantityOf(pieces);
        long money = Char.myCharacter().gold + Char.myCharacter().getGemTotal();
        vainBlows = state == lastState && money >= lastMoney ? vainBlows + 1 : 0;
        (lastState, lastMoney) = (state, money);
        if (stars >= starCount || pieces.size() == 0 || vainBlows == VainBlows)
            finish();
        else
            RequestSender.gI().combine(BeginWork, pieces);
    }

    static int starsOf(Item? item)
    {
        foreach (var option in item?.options ?? [])
            if (option.template.id == ItemLabel.StarSlots)
                return option.param;
        return 0;
    }

    static int quantityOf(ObjectList<Item> pieces)
    {
        int quantity = 0;
        for (int i = 0; i < pieces.size(); i++)
            quantity += pieces.elementAt(i)!.quantity;
        return quantity;
    }

    static void finish()
    {
        (target, starCount, vainBlows, lastState) = (null, 0, 0, 0);
        ModHub.report("Xong..");
    }

    public static void reset()
    {
        (target, starCount) = (null, 0);
        (lastBlow, lastMoney, lastState, vainBlows) = (0, 0, 0, 0);
    }
}
