namespace Quorvane.Automation;

/// <summary>Picks up what lies near the player, who plays by hand; while a training runs it says what that one fetches.</summary>
public static class AutoPickup
{
    const int PauseMillis = 550;
    /// <summary>Only picked up after a question.</summary>
    const int AskedItem = 673;
    const int JewelReach = 60;
    const int AnyItem = 0, ListedItems = 1;
    const int MostTries = 10;

    public static readonly Switch enabled = new(), pickAll = new(), teleportToItem = new();
    public static int pickDistance = 50;
    /// <summary>0 any item, 1 the listed kinds.</summary>
    public static int mode;
    public static readonly List<int> itemIds = [];
    static long lastPickTime;
    static bool isBagFull;

    static readonly NumberPrompt distancePrompt = new("Nhập khoảng cách nhặt", "khoảng cách (>50)", setDistance, wrongNumber);
    static readonly NumberPrompt idPrompt = new("Nhập ID của item", "ID", addId, wrongNumber);

    static readonly ActionMenu menu = new(
        (() => ActionMenu.withStatus("Auto Nhặt", isPickingAnything), () => turnOn("Auto Nhặt", AnyItem)),
        (() => ActionMenu.withStatus("Nhặt Tất Cả", pickAll), () => ActionMenu.turn("Nhặt Tất Cả", pickAll)),
        (() => ActionMenu.withStatus("Nhặt Theo Danh Sách", enabled && mode == ListedItems), () => turnOn("Nhặt Theo Danh Sách", ListedItems)),
        (() => ActionMenu.withStatus("Dịch Đến Item", teleportToItem), () => ActionMenu.turn("Dịch Đến Item", teleportToItem)),
        (() => $"Khoảng Cách Nhặt\n[{pickDistance}]", distancePrompt.open),
        (() => "Xem Danh Sách", () => ModHub.report(itemIds.Count == 0 ? "Danh Sách Trống!" : string.Concat(itemIds.Select(id => id + " ")))),
        (() => "Clear Danh Sách", clearIds),
        (() => "Thêm ID", idPrompt.open),
        (() => Char.myCharacter().itemFocus is { } item ? "Thêm " + item.template.name : null, addFocused));

    public static bool isPickingAnything => enabled && mode == AnyItem;

    static bool hasPaused => SystemUtil.currentTimeMillis() - lastPickTime >= PauseMillis;

    public static void openMenu() => menu.open();
    public static void perform(int actionId, object? parameter) => menu.perform(actionId, parameter);

    public static void update()
    {
        countAnewWithRoom();
        if (!enabled || !hasPaused || Char.myCharacter().isDying())
            return;
        if (JewelMaps.isHere)
        {
            if (GameScreen.itemsOnMap.find(isJewelInReach) is { } jewel)
                pick(jewel);
            return;
        }
        // a training fetches by itself what is accepted here
        if (AutoKillConfig.trainingOn || GameScreen.attackEngaged && GameScreen.autoAttackOn)
            return;
        // what the player has chosen comes first
        var chosen = Char.myCharacter().itemFocus;
        if ((chosen != null && chosen.template.id != AskedItem && isWorthATry(chosen) ? chosen : GameScreen.itemsOnMap.find(isWanted)) is { } item)
            goAndPick(item);
    }

    static readonly Predicate<ItemMap> isJewelInReach = static item =>
        JewelMaps.isJewel(item) && isFree(item) && Math.Abs(Char.myCharacter().cx - item.x) <= JewelReach;

    static readonly Predicate<ItemMap> isWanted = static item =>
    {
        var me = Char.myCharacter();
        return Math.Abs(me.cx - item.x) <= pickDistance && Math.Abs(me.cy - item.y) <= pickDistance && isWorthATry(item) && accepts(item);
    };

    /// <summary>Nobody else's.</summary>
    static bool isFree(ItemMap item) => item.playerId == -1 || item.playerId == Char.myCharacter().charId;

    public static bool accepts(ItemMap item)
    {
        if (item.template.id == AskedItem)
            return false;
        bool fitsMode = mode == AnyItem || mode == ListedItems && itemIds.Contains(item.template.id);
        return pickAll || fitsMode && isFree(item);
    }

    /// <summary>Where no way leads, or the server says no, the player is not held for ever.</summary>
    static bool isWorthATry(ItemMap item) => item.pickAttempts < MostTries && Char.myCharacter().hasRoomFor(item.template);

    /// <summary>What was given up may have been so for want of room.</summary>
    static void countAnewWithRoom()
    {
        bool wasFull = isBagFull;
        isBagFull = GameScreen.isBagFull();
        for (int i = 0; wasFull && !isBagFull && i < GameScreen.itemsOnMap.size(); i++)
            GameScreen.itemsOnMap.elementAt(i)!.pickAttempts = 0;
    }

    static void goAndPick(ItemMap item)
    {
        // whoever is on the way somewhere takes along only what lies there
        if ((PlayersTurn.isNow || Char.myCharacter().currentMovePoint != null) && !GameScreen.isInPickUpReach(item))
            return;
        item.pickAttempts++;
        if (!teleportToItem || Char.inputLocked)
        {
            lastPickTime = SystemUtil.currentTimeMillis();
            GameScreen.getInstance().pickUp(item);
            return;
        }
        AutoSkill.teleportToChar(item.x, item.y);
        pick(item);
    }

    static void pick(ItemMap item)
    {
        lastPickTime = SystemUtil.currentTimeMillis();
        RequestSender.gI().pickItem(item.itemMapId);
    }

    static void turnOn(string name, int newMode)
    {
        mode = newMode;
        ActionMenu.turn(name, enabled);
    }

    static void setDistance(int distance)
    {
        pickDistance = distance;
        ModHub.report("Khoảng Cách Nhặt: " + distance);
    }

    static void addId(int id)
    {
        itemIds.Add(id);
        ModHub.report("Đã Thêm Item " + id);
    }

    static void addFocused()
    {
        if (Char.myCharacter().itemFocus is not { } item)
            return;
        itemIds.Add(item.template.id);
        ModHub.report($"Đã thêm {item.template.name} [{item.template.id}]");
    }

    static void clearIds()
    {
        itemIds.Clear();
        ModHub.report("Đã Clear Danh Sách Nhặt!");
    }

    static string wrongNumber() => "Số Không Hợp Lệ, Vui Lòng Nhập Lại!";

    public static void reset()
    {
        pickAll.reset();
        teleportToItem.reset();
        (pickDistance, mode, lastPickTime, isBagFull) = (50, AnyItem, 0, false);
        itemIds.Clear();
    }
}
