namespace Quorvane.Automation;

/// <summary>Shortens a long journey: a capsule offers destinations, and one of them may lie on the route.</summary>
static class CapsuleJump
{
    const int SingleCapsule = 193, LastingCapsule = 194;
    /// <summary>The last single capsules are kept for the player.</summary>
    const int FewestSingleCapsules = 11;
    const int ShortestRoute = 4;

    /// <summary>The list is shown so long before the choice, and not waited for longer than that, in milliseconds.</summary>
    const int ShownFor = 499, Patience = 5000;

    static bool isUsed, isChosen;
    static long usedAt;
    /// <summary>The map that the jump leads away from: an exit must not be asked for before it is over. -1 without a jump.</summary>
    static int leaving;

    /// <summary>Each journey has one jump.</summary>
    public static void reset()
    {
        isUsed = isChosen = false;
        usedAt = 0;
        leaving = -1;
    }

    /// <summary>The list of places that comes next was asked for by the journey, not by the player.</summary>
    public static bool isAsking => AutoMap.running && isUsed && !isChosen;

    /// <summary>True while the journey waits for the capsule.</summary>
    public static bool isUnderWay(int[] route)
    {
        long waited = SystemUtil.currentTimeMillis() - usedAt;
        if (isChosen)
            return leaving == TileMap.mapId && waited < Patience;
        if (!isUsed)
            return isUsed = route.Length >= ShortestRoute && open();
        string[]? destinations = XMapHooks.destinations;
        if (waited <= ShownFor || destinations == null && waited < Patience)
            return true;
        isChosen = true;
        if (GameCanvas.panel.type == PanelKind.Destinations && !XMapController.isOffering)
            GameCanvas.panel.giveWay();
        return destinations != null && jump(route, destinations);
    }

    static bool open()
    {
        foreach (Item? item in Char.myCharacter().bagItems)
        {
            if (item is not ({ template.id: SingleCapsule, quantity: >= FewestSingleCapsules } or { template.id: LastingCapsule }))
                continue;
            usedAt = SystemUtil.currentTimeMillis();
            XMapHooks.destinations = null;
            RequestSender.gI().useKind(item.template.id);
            return true;
        }
        return false;
    }

    /// <summary>As far along the route as the list allows; a neighbour is reached as quickly on foot.</summary>
    static bool jump(int[] route, string[] destinations)
    {
        for (int i = route.Length - 1; i >= 2; i--)
        {
            int row = Array.FindIndex(destinations, entry => entry.Contains(TileMap.nameOf(route[i])));
            if (row < 0)
                continue;
            XMapHooks.onTeleportChoice(row);
            (leaving, usedAt) = (TileMap.mapId, SystemUtil.currentTimeMillis());
            return true;
        }
        return false;
    }
}
