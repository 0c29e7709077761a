namespace Quorvane.Automation;

/// <summary>Where the travel listens to the game.</summary>
public static class XMapHooks
{
    /// <summary>The places that a capsule offers; null until the server has sent them.</summary>
    public static string[]? destinations;

    /// <summary>Where the player last chose a place from a capsule's list; -1 for nowhere.</summary>
    public static int capsuleMapId = -1;

    /// <summary>The server says that a place is closed, or that it has stopped the journey.</summary>
    public static void onInfo(string text)
    {
        if (text == "Bạn chưa thể đến khu vực này" || XMapController.isRunning && isEndOfJourney(text.ToLowerInvariant()))
            XMapController.stop();
    }

    static bool isEndOfJourney(string text) => text.Contains("chức năng bảo vệ") || text.Contains("đã hủy xmap");

    /// <summary>The server has sent its list of places. One that a journey has asked for takes no open panel's place.</summary>
    public static bool onTeleportList((string name, string place)[] places)
    {
        destinations = Array.ConvertAll(places, static entry => entry.name);
        if (CapsuleJump.isAsking && GameCanvas.panel.isShown)
            return true;
        XMapController.forgetDestinations();
        return false;
    }

    /// <summary>The player has chosen a row of the list: a jump by capsule, or the start of a journey.</summary>
    public static void onTeleportChoice(int index)
    {
        if (XMapController.startRow(index))
            return;
        capsuleMapId = TileMap.mapId;
        RequestSender.gI().requestMagicTree(index);
    }

    public static void reset()
    {
        destinations = null;
        capsuleMapId = -1;
    }
}
