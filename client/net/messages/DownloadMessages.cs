namespace Quorvane.Net;

/// <summary>Pictures, sprites and files that the server sends, and what it tells about them beforehand.</summary>
static class DownloadMessages
{
    public static readonly MessageTable table = new()
    {
        [-111] = imageSources,
        [-110, 0] = storeRecord,
        [-110, 1] = returnRecord,
        [-93] = decorVersions,
        [-77] = iconTable,
        [-74] = resourceFiles,
        [-67] = icon,
        [-66] = effect,
        [-63] = bagFrames,
        [-62] = emblemFrames,
        [PictureRequests.Decor] = decorPicture,
        [-31] = decorTemplates,
        [PictureRequests.Monster] = monsterSprite,
        [66] = namedPicture,
    };

    // ---- resource files ----

    static void resourceFiles(Message m)
    {
        ByteReader r = m.reader;
        sbyte action = r.readByte();
        if (!isAwaited(action))
            return;
        switch (action)
        {
            case 0: checkResourceVersion(r.readInt()); break;
            case 1: announceFiles(r.readShort()); break;
            case 2: storeFile(r.readUTF(), r.readBlob()); break;
            case 3: finishDownload(r.readInt()); break;
        }
    }

    /// <summary>The rest of a cancelled download still comes: the next one begins with its own announcement, and has only one.</summary>
    static bool isAwaited(sbyte action) => action switch
    {
        0 => true,
        1 => ServerListScreen.downloadCancelled == ServerListScreen.downloading, // a server may send files unasked
        _ => !ServerListScreen.downloadCancelled,
    };

    /// <summary>Ends the splash screen: with the server list, or with the offer to download.</summary>
    static void checkResourceVersion(int version)
    {
        if (GameCanvas.currentScreen is not (SplashScreen or ServerListScreen or ServerPickScreen or LoginScreen))
            return; // a second server greets late: the player is in the game
        bool current = ServerListScreen.heldResources() is var held and not -1 && held == version;
        ServerListScreen.resourcesReady = current;
        if (current)
        {
            IconImageStore.loadAtlasPictures();
            SplashScreen.logo = null;
            showServerList();
        }
        else if (!isOnOffer)
        {
            GameCanvas.serverListScreen.resetToDataScreen();
        }
    }

    static bool isOnOffer => GameCanvas.currentScreen is ServerListScreen && !ServerListScreen.dataModeDone;

    static void announceFiles(int count)
    {
        ServerListScreen.downloadCancelled = false;
        ServerListScreen.downloadTotal = count;
        RequestSender.gI().requestResource(2);
    }

    static void storeFile(string path, sbyte[] data)
    {
        Controller.resourceUpdateActive = true;
        RecordStore.saveData(StoredImage.recordName(path), data);
        GameCanvas.endDlg();
        ServerListScreen.downloadDone++;
        ServerListScreen.downloadPercent = ServerListScreen.downloadTotal < 1 ? 0
            : (int)Math.Min(100, ServerListScreen.downloadDone * 100L / ServerListScreen.downloadTotal);
    }

    static void finishDownload(int version)
    {
        Controller.resourceUpdateActive = ServerListScreen.downloading = false;
        ServerListScreen.holdResources(version);
        RequestSender.gI().requestResource(3);
        GameCanvas.endDlg();
        SplashScreen.logo = null;
        IconImageStore.atlasPictures = null; // older ones, or another server's
        IconImageStore.loadAtlasPictures();
        SystemUtil.freeMemory();
        ServerListScreen.resourcesReady = true;
        GameScreen.getInstance().initHudData();
        showServerList();
    }

    /// <summary>Where the player can already choose nothing changes: to show the buttons anew would swallow the tap that has just come.</summary>
    static void showServerList()
    {
        bool canChoose = GameCanvas.currentScreen is ServerListScreen && ServerListScreen.dataModeDone;
        if (!canChoose && GameCanvas.currentScreen is not LoginScreen)
            GameCanvas.serverListScreen.switchToMe();
    }

    // ---- icons, bags, effects ----

    /// <summary>How many icons there are, and the check that a stored one must pass. Drops all icons.</summary>
    static void iconTable(Message m)
    {
        sbyte[] checks = m.reader.readSBytes(m.reader.readShort());
        IconImageStore.entries = new ImageRegionPainter[checks.Length];
        IconImageStore.iconCount = (short)checks.Length;
        IconImageStore.sizeChecks = checks;
    }

    static void icon(Message m)
    {
        int id = m.reader.readInt();
        sbyte[] data = m.reader.readBlob();
        if (IconImageStore.entries is not { } entries || id < 0 || id >= entries.Length)
            return;
        if (entries[id] is { } entry)
            entry.image = StoredImage.imageFromBytes(data) ?? IconImageStore.placeholder;
        if (DrawContext.zoomLevel >= 2)
            RecordStore.saveData(IconImageStore.recordName(id), data);
    }

    /// <summary>The pictures that a bag on a character's back shows in turn.</summary>
    static void bagFrames(Message m)
    {
        int id = m.reader.readUnsignedByte();
        short[] frames = m.reader.readShorts(Math.Max(0, (int)m.reader.readByte()));
        if (frames.Length > 0)
            ShortIdRegistry.bagFrames.put(id, frames);
    }

    /// <summary>The same for the emblem of a clan; its first picture stands for it in lists.</summary>
    static void emblemFrames(Message m)
    {
        int id = m.reader.readUnsignedByte();
        short[] frames = m.reader.readShorts(Math.Max(0, (int)m.reader.readByte()));
        if (frames.Length > 0 && ShortIdRegistry.find(id) is { } emblem)
            emblem.frames = frames;
    }

    static void effect(Message m)
    {
        ByteReader r = m.reader;
        short id = r.readShort();
        sbyte[] data = r.readBlob();
        sbyte sizeKind = r.readByte();
        sbyte[] picture = r.readBlob();
        short[][]? sequences = id == 78 ? r.readEach(r.readByte(), 1, (row, _) => row.readShorts(row.readUnsignedByte())) : null;

        ObjectList<EffectData> waiting = AnimEffect.waitingFor(id);
        for (int i = 0; i < waiting.size(); i++)
        {
            EffectData effect = waiting.elementAt(i)!;
            readSprite(effect, data, sizeKind);
            effect.image = StoredImage.imageFromBytes(picture);
            effect.sequences = sequences ?? effect.sequences;
        }
    }

    static void readSprite(EffectData sprite, sbyte[] data, sbyte sizeKind)
    {
        if (sizeKind == 0)
            sprite.readData(data);
        else
            sprite.readDataSized(data, sizeKind);
    }

    /// <summary>The look of a kind of monster; kinds 1 and 2 bring a table of frames.</summary>
    static void monsterSprite(Message m)
    {
        ByteReader r = m.reader;
        sbyte id = r.readByte(), sizeKind = r.readByte();
        PictureRequests.pictureCame(PictureRequests.Monster, id);
        sbyte[] data = r.readBlob(), picture = r.readBlob();
        sbyte kind = r.readByte();
        if (id >= 0 && id < Monster.templates.Length && Monster.templates[id].sprite is { } sprite)
        {
            readSprite(sprite, data, sizeKind);
            sprite.image = StoredImage.imageFromBytes(picture);
            sprite.dataKind = kind;
            resizeMonsters(id, sprite);
        }
        // last, so that a broken table costs no picture
        if (kind is 1 or 2)
            Controller.mobFrameTables.put(id.ToString(), r.readEach(r.readByte(), 1, (row, _) => readFrames(row)));
    }

    static void resizeMonsters(int templateId, EffectData sprite)
    {
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
            if (GameScreen.monstersOnMap.elementAt(i) is { } monster && monster.templateId == templateId)
                (monster.w, monster.h) = (sprite.width, sprite.height);
    }

    static int[] readFrames(ByteReader row) => Array.ConvertAll(row.readSBytes(row.readByte()), frame => (int)frame);

    // ---- scenery ----

    static void decorVersions(Message m) => MapDecor.pictureVersions = m.reader.readSBytes(m.reader.readShort());

    static void decorTemplates(Message m)
    {
        MapDecor[] templates = m.reader.readEach(m.reader.readShort(), 8, readDecorTemplate);
        TileMap.decorTemplates.removeAllElements();
        foreach (MapDecor template in templates)
            TileMap.decorTemplates.addElement(template);
    }

    static MapDecor readDecorTemplate(ByteReader r, int id)
    {
        var template = new MapDecor { id = id, imageId = r.readShort(), layer = r.readByte(), dx = r.readShort(), dy = r.readShort() };
        r.readSBytes(2 * r.readByte()); // pairs that nothing uses
        return template;
    }

    static void decorPicture(Message m)
    {
        short id = m.reader.readShort();
        PictureRequests.pictureCame(PictureRequests.Decor, id);
        sbyte[] data = m.reader.readBlob();
        if (StoredImage.imageFromBytes(data) is not { } picture)
            return;
        MapDecor.tintedImages.put(id.ToString(), picture);
        if (DrawContext.zoomLevel >= 2)
            RecordStore.saveData(MapDecor.recordName(id), data);
        TintedImageCache.buildTints(id, picture);
    }

    // ---- pictures by name, and records that belong to the server ----

    static void namedPicture(Message m)
    {
        string name = m.reader.readUTF();
        sbyte frameCount = m.reader.readByte();
        sbyte[] data = m.reader.readBlob();
        if (StoredImage.imageFromBytes(data) is not { } picture)
        {
            NamedImageCache.refuse(name);
            return;
        }
        NamedImageCache.putEntry(name, picture, frameCount);
        NamedImageCache.saveEntry(name, frameCount, data);
    }

    static void imageSources(Message m)
    {
        ImageSourceEntry[] sources = m.reader.readEach(m.reader.readShort(), 3, (r, _) => new ImageSourceEntry(r.readUTF(), r.readByte()));
        ImageSourceEntry.fromServer = new();
        foreach (ImageSourceEntry source in sources)
            ImageSourceEntry.fromServer.addElement(source);
        ImageSourceEntry.loadStored();
        ImageSourceEntry.saveList();
    }

    static void storeRecord(Message m)
    {
        int id = m.reader.readInt();
        ServerRecords.save(id, m.reader.readSBytes(m.reader.readShort()));
    }

    static void returnRecord(Message m)
    {
        int id = m.readInt();
        sbyte[]? data = ServerRecords.load(id);
        RequestSender.gI().serverData(1, data == null ? -1 : id, data);
    }
}
