namespace Quorvane.Net;

/// <summary>The templates of the game: which versions are current, and the blocks that replace stale ones.</summary>
static class TemplateMessages
{
    /// <summary>No server announces this version: the block is missing or damaged.</summary>
    public const sbyte NoVersion = sbyte.MinValue;

    /// <summary>The address of the server whose tables are stored.</summary>
    const string OwnerRecord = "QVfrom";
    /// <summary>The versions of those tables.</summary>
    public const string DataVersion = "QVdataVersion", MapVersion = "QVmapVersion", SkillVersion = "QVskillVersion", ItemVersion = "QVitemVersion";
    static readonly string[] gameDataRecords = ["QV_dart", "QV_arrow", "QV_effect", "QV_image", "QV_part", "QV_skill"];

    public static readonly MessageTable table = new()
    {
        [-87] = saveGameData,
        [-28, 4] = versions,
        [-28, 6] = mapTemplates,
        [-28, 7] = skillTemplates,
        [-28, 8] = updateItemData,
    };

    /// <summary>The login has succeeded. Each block is read from its record or asked for; when all are there, the game can begin.</summary>
    static void versions(Message m)
    {
        ByteReader r = m.reader;
        sbyte data = r.readByte(), map = r.readByte(), skill = r.readByte(), item = r.readByte();
        r.readByte();
        GameScreen.levelThresholds = r.readLongs(r.readByte());
        (GameScreen.serverDataVersion, GameScreen.serverMapVersion) = (data, map);
        (GameScreen.serverSkillVersion, GameScreen.serverItemVersion) = (skill, item);
        GameCanvas.loginScreen?.saveRememberChoice();
        GameCanvas.loginScreen?.forgetOtherAccount();
        forgetOthersTables();

        LoginScreen.dataPending = true;
        if (LoginScreen.pendingData = !hasGameData())
            request(ref GameScreen.dataVersion, RequestSender.gI().requestDataUpdate);
        if (LoginScreen.pendingMap = !hasMapTemplates())
            request(ref GameScreen.mapVersion, RequestSender.gI().requestMapUpdate);
        if (LoginScreen.pendingSkill = !hasSkillTemplates())
            request(ref GameScreen.skillVersion, RequestSender.gI().requestSkillUpdate);
        if (LoginScreen.pendingItem = !hasItemData())
            request(ref GameScreen.itemVersion, RequestSender.gI().requestItemUpdate);
        startWhenComplete(GameScreen.dataLoaded);
    }

    /// <summary>The same version of another server may mean other tables.</summary>
    static void forgetOthersTables()
    {
        string here = MainSession.gI().address;
        if (RecordStore.loadString(OwnerRecord) == here)
            return;
        GameScreen.dataLoaded = false;
        // first: whoever closes the game meanwhile must not find the old tables under the new name
        hold(ref GameScreen.dataVersion, NoVersion, DataVersion);
        hold(ref GameScreen.mapVersion, NoVersion, MapVersion);
        hold(ref GameScreen.skillVersion, NoVersion, SkillVersion);
        hold(ref GameScreen.itemVersion, NoVersion, ItemVersion);
        RecordStore.saveString(OwnerRecord, here);
    }

    static void request(ref sbyte heldVersion, Action send)
    {
        heldVersion = NoVersion;
        GameScreen.dataLoaded = false;
        send();
    }

    static bool hasGameData() =>
        GameScreen.dataVersion == GameScreen.serverDataVersion
        && (GameScreen.dataLoaded || GameScreen.readTables());

    static bool hasMapTemplates() =>
        GameScreen.mapVersion == GameScreen.serverMapVersion
        && (GameScreen.dataLoaded || readRecord("QVmap", TemplateReader.readMapTemplates));

    static bool hasSkillTemplates() =>
        GameScreen.skillVersion == GameScreen.serverSkillVersion
        && (GameScreen.dataLoaded || readRecord("QVskill", TemplateReader.readSkillTemplates));

    /// <summary>The table of animated heads has a default: its record may be missing.</summary>
    static bool hasItemData()
    {
        if (GameScreen.itemVersion != GameScreen.serverItemVersion)
            return false;
        bool complete = readRecord("QVitem0", TemplateReader.readItemData)
            && readRecord("QVitem1", TemplateReader.readItemData)
            && readRecord("QVitem2", TemplateReader.readItemData);
        return complete && (RecordStore.loadData("QVitem100") == null || readRecord("QVitem100", TemplateReader.readItemData));
    }

    /// <summary>False when the record is missing or damaged.</summary>
    static bool readRecord(string name, Func<ByteReader, sbyte> read)
    {
        if (CheckedRecord.load(name) is not { } bytes)
            return false;
        try
        {
            read(new ByteReader(bytes));
            return true;
        }
        catch (Exception e)
        {
            ErrorLog.once("record " + name, e);
            return false;
        }
    }

    /// <summary>Six blobs for the game's tables; stored only when all have come whole.</summary>
    static void saveGameData(Message m)
    {
        sbyte version = m.reader.readByte();
        sbyte[][] blobs = m.reader.readEach(gameDataRecords.Length, 4, (r, _) => r.readBlob());
        for (int i = 0; i < blobs.Length; i++)
            CheckedRecord.save(gameDataRecords[i], blobs[i]);
        RecordStore.deleteRecord("QVdata");
        hold(ref GameScreen.dataVersion, version, DataVersion);
        LoginScreen.pendingData = false;
        startWhenComplete();
    }

    static void mapTemplates(Message m)
    {
        sbyte version = readAndStore(m.reader, "QVmap", TemplateReader.readMapTemplates);
        hold(ref GameScreen.mapVersion, version, MapVersion);
        LoginScreen.pendingMap = false;
        startWhenComplete();
    }

    static void skillTemplates(Message m)
    {
        sbyte version = readAndStore(m.reader, "QVskill", TemplateReader.readSkillTemplates);
        hold(ref GameScreen.skillVersion, version, SkillVersion);
        LoginScreen.pendingSkill = false;
        startWhenComplete();
    }

    /// <summary>A block that can't be read isn't stored either.</summary>
    static sbyte readAndStore(ByteReader reader, string record, Func<ByteReader, sbyte> read)
    {
        sbyte[] block = reader.copyRest();
        sbyte version = read(reader);
        CheckedRecord.save(record, block);
        return version;
    }

    /// <summary>One of four messages; the second part of the item templates comes last and completes the data.</summary>
    static void updateItemData(Message m)
    {
        sbyte[] block = m.reader.copyRest();
        sbyte version = TemplateReader.readItemData(m.reader);
        sbyte kind = block[1];
        if (kind is not (0 or 1 or 2 or 100))
            return;
        CheckedRecord.save("QVitem" + kind, block);
        if (kind != 2)
            return;
        hold(ref GameScreen.itemVersion, version, ItemVersion);
        LoginScreen.pendingItem = false;
        startWhenComplete();
    }

    static void hold(ref sbyte heldVersion, sbyte version, string record)
    {
        heldVersion = version;
        RecordStore.saveData(record, [version]);
    }

    /// <summary>The last block to arrive loads the game's tables and tells the server.</summary>
    static void startWhenComplete(bool tablesLoaded = false)
    {
        bool complete = GameScreen.dataVersion == GameScreen.serverDataVersion
            && GameScreen.mapVersion == GameScreen.serverMapVersion
            && GameScreen.skillVersion == GameScreen.serverSkillVersion
            && GameScreen.itemVersion == GameScreen.serverItemVersion;
        if (!complete)
            return;
        if (!tablesLoaded)
        {
            GameScreen.readDart();
            GameScreen.readEffect();
            GameScreen.readArrow();
            GameScreen.readSkill();
        }
        RequestSender.gI().sendTemplatesReady();
    }
}
