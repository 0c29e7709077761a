namespace Quorvane.Automation;

/// <summary>The journey to a place that was chosen by its name. <see cref="AutoMap"/> walks it, with a map of its own.</summary>
public static class XMapController
{
    /// <summary>The places on the panel, by their rows; null while its list comes from the server.</summary>
    static int[]? offered;

    public static bool isRunning => AutoMap.running && AutoMap.graph == XMapGraph.links;

    public static void reset() => offered = null;

    /// <summary>Every place that this server has.</summary>
    public static void openDestinations() => showDestinations(XMapGraph.places());

    public static void showDestinations(int[] maps)
    {
        offered = maps;
        GameCanvas.panel.openInfoLineList(Array.ConvertAll(maps, map => ($"{map}: {TileMap.nameOf(map)}", "Quorvane 2009")));
    }

    public static void forgetDestinations() => offered = null;

    /// <summary>The player chooses from the list of places; it isn't the server's.</summary>
    public static bool isOffering => offered != null;

    /// <summary>False when the chosen row isn't one of ours.</summary>
    public static bool startRow(int row)
    {
        if (offered == null || (uint)row >= (uint)offered.Length)
            return false;
        WaitBox.hide();
        start(offered[row]);
        return true;
    }

    public static void start(int map) => AutoMap.travelTo(map, XMapGraph.links);

    public static void stop()
    {
        AutoMap.stop();
        GameCanvas.panel.giveWay();
    }
}
