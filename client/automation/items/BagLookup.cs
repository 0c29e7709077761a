namespace Quorvane.Automation;

/// <summary>Lets the smith work on one thing until it has the wanted stars.</summary>
public static class BagLookup
{
    const int BlowMillis = 2000, BeginWork = 1;
    /// <summary>So many blows that changed and cost nothing: the smith refuses.</summary>
    const int VainBlows = 3;

    public static readonly Switch armed = new();
    /// <summary>Chosen on the smith's list, while the switch is on, with a number of stars for this piece alone.</summary>
    public static Item? target;
    public static int starCount;

    static long lastBlow, lastMoney;
    static int lastState, vainBlows;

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
        var list = panel.view<CombineList>();
        if (target == null || !list.hasTaken(target))
        {
            finish();
            return;
        }
        // the bag may have been sent anew
        int stars = starsOf(Char.myCharacter().bagItems.ElementAtOrDefault(target.index));

        // the purse grows by itself, too
        int state = stars + quantityOf(list.items);
        long money = Char.myCharacter().gold + Char.myCharacter().getGemTotal();
        vainBlows = state == lastState && money >= lastMoney ? vainBlows + 1 : 0;
        (lastState, lastMoney) = (state, money);
        if (stars >= starCount || vainBlows == VainBlows)
            finish();
        else
            RequestSender.gI().combine(BeginWork, list.items);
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
