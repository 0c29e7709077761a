namespace Quorvane.Net;

/// <summary>Which map the player is on, and what its tiles are.</summary>
static class MapMessages
{
    public static readonly MessageTable table = new()
    {
        [-105] = m => TransportScreen.gI().start(m.reader.readShort(), m.reader.readByte()),
        [-83] = dragon,
        [-82] = tileFlags,
        [-28, 10] = mapTiles,
        [Map] = map,
    };

    const int Map = -24;

    /// <summary>What these tell isn't about the map, or is needed for it.</summary>
    static readonly MessageTable[] urgentTopics = [table, AccountMessages.table, TemplateMessages.table, DownloadMessages.table];

    /// <summary>The new map, as long as it waits for its tiles; then what the server has told since.</summary>
    public static Message? unfinished { get; private set; }
    static readonly Queue<Message> toldSince = new();

    public static void reset()
    {
        MapTiles.reset();
        toldSince.Clear();
        unfinished = null;
        isMapAnnounced = false;
    }

    /// <summary>The next map is in the queue, and its pictures are being loaded.</summary>
    static bool isMapAnnounced;

    /// <summary>For the server the player is on the next map already.</summary>
    public static bool isMapAwaited => isMapAnnounced || unfinished != null;

    /// <summary>Keeps what would be lost before the map is there; false for what must be heard at once.</summary>
    public static bool keep(Message message)
    {
        if (unfinished == null || isUrgent(message))
            return false;
        toldSince.Enqueue(message);
        return true;
    }

    /// <summary>Also the hero's record and the errand: which exits and people a map has depends on them.</summary>
    static bool isUrgent(Message message) =>
        message is { command: -30, reader.buffer: [0, ..] } or { command: 40 or 41 } || urgentTopics.Any(topic => topic.hasRowFor(message.command));

    static void tellKept()
    {
        while (toldSince.TryDequeue(out Message? message))
            Controller.gI().onMessage(message);
    }

    /// <summary>
    /// Has the pictures of a new map loaded before its message is read: until they are there the player sees the old one.
    /// The background's type is the third byte from the end, for what stands before it varies in length.
    /// </summary>
    public static void lookAhead(Message next)
    {
        if (next.command != Map || next.reader.buffer is not [_, _, var tileSet, var background, .., var type, _, _])
            return;
        isMapAnnounced = true;
        TileMap.expectTileImages(tileSet);
        GameCanvas.expectBG(background, type);
    }

    /// <summary>The new map. Its tiles may have to be asked for first; the message then waits until they come.</summary>
    static void map(Message m)
    {
        ByteReader r = m.reader;
        unfinished = null;
        tellKept(); // nobody has seen the last map, but what happened to the player there counts
        isMapAnnounced = false;
        PictureRequests.startMap();
        clearOldMap();
        Char.waitingMapChange = false;
        GameCanvas.endWaitDlg();
        if (GameCanvas.currentDialog is InputDialog { isAsking: false }) // the server has taken the hero's new name
            GameCanvas.endDlg();

        TileMap.mapId = r.readUnsignedByte();
        TileMap.planetId = r.readByte();
        TileMap.tileSet = r.readByte();
        TileMap.backgroundId = r.readByte();
        TileMap.mapInfoByte = r.readByte();
        TileMap.mapName = r.readUTF();
        TileMap.zoneId = r.readByte();

        Char.awaitingMap = true;
        if (MapTiles.find(TileMap.mapId) is { } tiles)
        {
            enter(() => tiles, m);
            return;
        }
        unfinished = m;
        update();
    }

    public static void update()
    {
        if (unfinished != null)
            MapTiles.want(TileMap.mapId);
    }

    static void clearOldMap()
    {
        // what has been struck or thrown at the player hits, though nobody sees it any more
        Char me = Char.myCharacter();
        int hp = me.hpOnServer;
        GameScreen.clearMapObjects();
        me.setHp(hp);
        GameScreen.beanTree = null;
        Npc.forgetMap();
        TileMap.waypoints.removeAllElements();
        PopupPainter.labels.removeAllElements();
    }

    /// <summary>The tiles that the waiting map information needs, unless the player has gone on to another map.</summary>
    static void mapTiles(Message m)
    {
        if (MapTiles.takeAnswer() is not { } mapId)
            return;
        if (mapId != TileMap.mapId || unfinished is not { } information)
        {
            update();
            MapTiles.read(mapId, m.reader);
            return;
        }
        unfinished = null;
        try
        {
            enter(() => MapTiles.read(mapId, m.reader), information);
        }
        finally
        {
            tellKept();
        }
    }

    static void enter(Func<TileGrid> tiles, Message information)
    {
        try
        {
            TileMap.setGrid(tiles());
            if (!MapInfo.readMapInfo(information))
                return;
            TileMap.serverMapFlag = information.reader.readByte() != 0;
            (GameScreen.camX, GameScreen.camY) = (GameScreen.camTargetX, GameScreen.camTargetY);
        }
        finally
        {
            Char.awaitingMap = false;
        }
    }

    /// <summary>What the tiles of each set are: ground, wall, water. Must have come before the first map.</summary>
    static void tileFlags(Message m)
    {
        var sets = m.reader.readEach(m.reader.readByte(), 1, (set, _) => set.readEach(set.readByte(), 5, readFlag));
        TileMap.flagValuesBySet = Array.ConvertAll(sets, set => Array.ConvertAll(set, flag => flag.value));
        TileMap.flagTileIdsBySet = Array.ConvertAll(sets, set => Array.ConvertAll(set, flag => flag.tiles));
    }

    /// <summary>A dragon has been called (0) or goes. Who comes to its map later finds it there.</summary>
    static void dragon(Message m)
    {
        ByteReader r = m.reader;
        GameScreen screen = GameScreen.getInstance();
        if (r.readByte() != 0)
        {
            if (GameScreen.isDragonHere())
                screen.startDragonDeparture();
            GameScreen.dragonMap = -1;
            return;
        }
        (GameScreen.dragonMap, GameScreen.dragonZone) = (r.readShort(), r.readByte());
        (screen.dragonX, screen.dragonY) = (r.readShort(), r.readShort());
        bool calledByMe = r.readBoolean();
        screen.dragonAlt = r.readBoolean();
        if (GameScreen.isDragonHere())
            screen.startDragonArrival(calledByMe);
    }

    static (int value, int[] tiles) readFlag(ByteReader r, int _) =>
        (r.readInt(), Array.ConvertAll(r.readSBytes(r.readByte()), tile => (int)tile));
}
