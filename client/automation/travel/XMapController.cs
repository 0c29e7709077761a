namespace Quorvane.Automation;

/// <summary>The journey to a place that was chosen by its name. <see cref="AutoMap"/> walks it, with a map of its own.</summary>
public static class XMapController
{
    public static bool isRunning => AutoMap.running && AutoMap.graph == XMapGraph.links;

    public static void start(int map) => AutoMap.travelTo(map, XMapGraph.links);

    public static void stop()
    {
        AutoMap.stop();
        GameCanvas.panel.hide();
    }
}
