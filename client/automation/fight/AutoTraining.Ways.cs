using static Quorvane.Automation.AutoKillConfig;

namespace Quorvane.Automation;

// What lies on the ground is picked up first, and the way there leads over hills.
public static partial class AutoTraining
{
    enum Pick { Never, Here, FromAfar, GoThere }

    const int PickReach = 60, PickPause = 500;
    /// <summary>Tries at something that no way leads to.</summary>
    const int GivenUp = int.MaxValue;

    static readonly List<ItemMap> pickList = [];
    static int pickIndex;

    /// <summary>"Auto Nhặt" lies still while a training runs, and lends it its choice.</summary>
    static bool isPickingUp => AutoPickup.enabled && !JewelMaps.isHere && (trainingOn || pickWhileTraining);

    static void resetPickUp()
    {
        pickList.Clear();
        pickIndex = 0;
    }

    /// <summary>One item in each step, in the order in which they lie there; false when there is nothing to pick up.</summary>
    static bool pickUpNext(Char me)
    {
        if (pickIndex >= pickList.Count)
            findItems(me);
        if (pickIndex >= pickList.Count)
            return false;

        ItemMap item = pickList[pickIndex];
        Pick way = GameScreen.itemsOnMap.contains(item) ? classifyItem(me, item) : Pick.Never;
        if (way != Pick.GoThere)
            pickIndex++;
        if (way == Pick.Never)
            return true;

        if (way == Pick.GoThere)
        {
            if (isOutOfReach(item))
                item.pickAttempts = GivenUp;
            goTo(me, item.x, item.y);
        }
        else
        {
            item.pickAttempts++;
            RequestSender.gI().pickItem(item.itemMapId);
        }
        waitFor(pickTryLimit >= 2 ? PickPause : 1);
        return true;
    }

    static void findItems(Char me)
    {
        resetPickUp();
        for (int i = 0; i < GameScreen.itemsOnMap.size(); i++)
            if (GameScreen.itemsOnMap.elementAt(i) is { } item && classifyItem(me, item) != Pick.Never)
                pickList.Add(item);
    }

    static Pick classifyItem(Char me, ItemMap item)
    {
        bool isOthers = item.playerId != -1 && item.playerId != me.charId;
        if (isOthers && skipOthersItems || item.pickAttempts > (limitPickTries ? pickTryLimit : GivenUp - 1) || !passesItemLists(item.template)
            || !pickWhileTraining && !AutoPickup.accepts(item) || !me.hasRoomFor(item.template))
            return Pick.Never;
        if (Math.Abs(me.cx - item.x) < PickReach && Math.Abs(me.cy - item.y) < PickReach)
            return Pick.Here;
        return isHelped ? Pick.FromAfar : trainingOn ? Pick.GoThere : Pick.Never;
    }

    static bool passesItemLists(ItemTemplate kind) =>
        (onlyItemIds.Count == 0 || onlyItemIds.Contains(kind.id)) && !blockedItemIds.Contains(kind.id)
        && (onlyItemTypes.Count == 0 || onlyItemTypes.Contains(kind.type)) && !blockedItemTypes.Contains(kind.type);

    // ---- on foot

    /// <summary>Over the highest ground on the way, where that is wanted.</summary>
    static void walkTo(Char me, int x, int y)
    {
        bool isOnFoot = me.statusMe is Char.StateStand or Char.StateRun;
        if (crossTerrain && highestGroundBetween(me, x) is var (column, height) && height < y && (height < me.cy || !isOnFoot))
            (x, y) = (column, height);
        me.currentMovePoint = new MovePoint(x, y);
    }

    /// <summary>Columns without ground are no hills. Without any ground the height is that of the map's lower edge.</summary>
    static (int x, int y) highestGroundBetween(Char me, int toX)
    {
        (int x, int y) highest = (-1, TileMap.pixelHeight);
        int step = toX > me.cx ? -TileMap.tileSize : TileMap.tileSize;
        for (int x = toX; step < 0 ? x >= me.cx : x <= me.cx; x += step)
            if (TileMap.surfaceNear(x, me.cy) is { } y && y < highest.y)
                highest = (x, y);
        return highest;
    }
}
