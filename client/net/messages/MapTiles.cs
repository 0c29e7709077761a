namespace Quorvane.Net;

/// <summary>The tiles of the maps, packed with the program or sent by the server: one map's at a time, for the answers don't name theirs.</summary>
static class MapTiles
{
    /// <summary>A server that hasn't answered by then has left them out.</summary>
    static readonly Patience answer = new(10_000);

    /// <summary>Those that a server has sent, by map: at most 256.</summary>
    static readonly Dictionary<int, TileGrid> known = [];
    static int? asked;
    /// <summary>An answer was given up; should it come after all, nobody can tell whose tiles it brings.</summary>
    static bool isAnswerMissing;

    /// <summary>Null when the server must be asked.</summary>
    public static TileGrid? find(int mapId) =>
        known.GetValueOrDefault(mapId) ?? (CreateCharacterScreen.backdropIds.Contains(mapId) ? null : packed(mapId));

    static TileGrid? packed(int mapId)
    {
        try
        {
            return TileMap.readMapFile(mapId);
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>On every step while the player waits for them: asks once the answer for an earlier map has come, or is late.</summary>
    public static void want(int mapId)
    {
        if (asked == mapId || asked != null && !answer.isOver(true))
            return;
        isAnswerMissing |= asked != null;
        asked = mapId;
        answer.renew();
        RequestSender.gI().requestMapTemplate(mapId);
    }

    /// <summary>An answer has come: for this map, or for none that was asked for.</summary>
    public static int? takeAnswer()
    {
        int? mapId = asked;
        asked = null;
        return mapId;
    }

    public static TileGrid read(int mapId, ByteReader r)
    {
        var tiles = TileGrid.read(r);
        if (!isAnswerMissing)
            known[mapId] = tiles;
        return tiles;
    }

    public static void reset()
    {
        known.Clear();
        asked = null;
        isAnswerMissing = false;
    }
}
