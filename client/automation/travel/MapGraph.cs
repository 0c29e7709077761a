namespace Quorvane.Automation;

/// <summary>Which map leads to which. The order in which links were added decides between routes of the same length.</summary>
public sealed class MapGraph
{
    /// <summary>Who comes from these maps isn't let through that way.</summary>
    const int FirstBarredMap = 27, LastBarredMap = 29;
    static readonly int[] barredWay = [102, 24];

    /// <summary>Maps that open with the quests after this one.</summary>
    const int LastQuestBefore = 30, FirstLateMap = 105, LastLateMap = 110;

    readonly Dictionary<int, List<AutoMapLink>> links = [];

    public IReadOnlyList<AutoMapLink> linksOf(int map) => links.TryGetValue(map, out var list) ? list : [];

    /// <summary>Maps side by side, with a way on foot from each to its neighbours.</summary>
    public void addChain(params ReadOnlySpan<int> maps)
    {
        for (int i = 0; i < maps.Length; i++)
        {
            if (i > 0)
                addLink(maps[i], new(maps[i - 1]));
            if (i < maps.Length - 1)
                addLink(maps[i], new(maps[i + 1]));
        }
    }

    public void addLink(int from, AutoMapLink link)
    {
        if (!links.TryGetValue(from, out var list))
            links[from] = list = [];
        list.Add(link);
    }

    /// <summary>Takes the place of all ways out of a map.</summary>
    public void setOnlyLink(int from, AutoMapLink link) => links[from] = [link];

    /// <summary>
    /// The shortest way on from the maps visited so far, these included; null when there is none. A direct link always
    /// wins, and a map that this server doesn't have is no way.
    /// </summary>
    public int[]? findRoute(int target, params int[] visited)
    {
        int[]? best = null;
        foreach (AutoMapLink link in linksOf(visited[^1]))
        {
            if (link.to == target)
                return [.. visited, target];
            if (Array.IndexOf(visited, link.to) >= 0 || !TileMap.hasMap(link.to))
                continue;
            if (findRoute(target, [.. visited, link.to]) is { } route && isAllowed(route) && (best == null || route.Length < best.Length))
                best = route;
        }
        return best;
    }

    static bool isAllowed(int[] route)
    {
        bool onlyEarlyMaps = Char.myCharacter().task is { id: <= LastQuestBefore };
        for (int i = 0; i < route.Length; i++)
        {
            if (onlyEarlyMaps && route[i] is >= FirstLateMap and <= LastLateMap)
                return false;
            if (route[i] is >= FirstBarredMap and <= LastBarredMap && route.AsSpan(i + 1).StartsWith(barredWay))
                return false;
        }
        return true;
    }
}
