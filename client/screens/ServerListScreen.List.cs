using System.Globalization;

namespace Quorvane.Screens;

// The list of game servers: as text, in its record, and the choice among them.
public partial class ServerListScreen
{
    const string ListRecord = "QVlink2", ChoiceRecord = "svselect";
    const int Languages = 3;
    /// <summary>Letters; no name is longer, and what is stored of all servers has room for some dozens.</summary>
    const int LongestEntry = 300;

    /// <summary>When nothing answers at the start, these entries are tried.</summary>
    static readonly int[] fallbackEntries = [0, 2];

    public static ServerEntry[] servers = [];
    /// <summary>-1: any server of the player's language.</summary>
    public static sbyte defaultIndex;
    public static int selectedIndex;
    public static bool[] triedServers = new bool[fallbackEntries.Length];

    /// <summary>The built-in list until a server sends another.</summary>
    public static string listText = "";
    /// <summary>Takes over a list text that is handed to it.</summary>
    public static readonly CommandButton listListener = new() { textCallback = parseServerList };

    /// <summary>Takes over a list: "name:host:port:language" entries, the list's language, the default entry; all separated by commas. A faulty text changes nothing.</summary>
    public static void parseServerList(string text) => takeOver(text, isFromServer: false);

    /// <summary>The list that the server in use has sent.</summary>
    public static void takeServersList(string text) => takeOver(text, isFromServer: true);

    static void takeOver(string text, bool isFromServer)
    {
        takeList(text, isFromServer);
        RecordStore.saveString(WriterRecord, isFromServer && isAtStranger ? MainSession.gI().address : "");
        saveServerList();
        GameCanvas.endWaitDlg();
        GameCanvas.serverListScreen.buildButtons();
        GameCanvas.serverPickScreen.buildButtons();
    }

    static void takeList(string text, bool isFromServer)
    {
        string[] parts = text.Trim().Split(',');
        GameUtil.log("tem leng= " + parts.Length);
        if (parts.Length < 3)
            throw new FormatException("a server list needs an entry, a language and a default");

        List<ServerEntry> entries = [.. parts[..^2].Select(parseEntry)];
        sbyte language = parseByte(parts[^2]);
        sbyte first = parseByte(parts[^1]);
        if (isFromServer)
            keepKnownServers(entries);
        if (entries.Count > sbyte.MaxValue)
            throw new FormatException("the server list has too many entries");
        setList([.. entries], first, language, knowsMoves: !(isFromServer && isAtStranger));
    }

    static ServerEntry parseEntry(string text)
    {
        string[] fields = text.Trim().Split(':');
        if (fields.Length < 4 || text.Length > LongestEntry)
            throw new FormatException($"a server entry needs a name, a host, a port and a language, in {LongestEntry} letters");
        return new ServerEntry(fields[0], fields[1], ushort.Parse(fields[2], NumberStyles.Integer, CultureInfo.InvariantCulture), checkLanguage(parseByte(fields[3])));
    }

    static sbyte parseByte(string text) => sbyte.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    static sbyte checkLanguage(sbyte language) =>
        language is >= 0 and < Languages ? language : throw new FormatException("there is no language " + language);

    /// <param name="knowsMoves">who wrote the list may say that a server has moved</param>
    static void setList(ServerEntry[] entries, sbyte first, sbyte language, bool knowsMoves)
    {
        GuestRecords.follow(entries, knowsMoves);
        servers = entries;
        defaultIndex = first;
        triedServers = new bool[fallbackEntries.Length];
        TextTable.selectLanguage(language);
        LoginScreen.logoImage = GameCanvas.loadImage("/mainImage/logo1.png");
    }

    /// <summary>At the start: the list of the command line, which isn't stored; else the stored one; else the built-in one.</summary>
    public static void loadServerList()
    {
        if (listText == "")
            listText = Settings.serverList;
        string? given = Settings.givenServerList;
        // behind a given list, too, where the stored one alone tells whose guests are kept
        bool hasList = (given == null || !GuestRecords.haveServers) && readStoredList();
        if (given != null)
            takeList(given, isFromServer: false);
        if (hasList || given != null)
            SplashScreen.selectServer();
        else
            requestServerList();
    }

    /// <summary>Reads the current list text anew.</summary>
    public static void requestServerList() => WebRequestPump.deliverText(listText, listListener);

    static bool readStoredList()
    {
        if (RecordStore.loadData(ListRecord) is not { } record)
            return false;
        try
        {
            var input = new DataInput(record);
            sbyte language = input.readByte();
            int count = input.readByte();
            if (count < 1)
                throw new FormatException("the stored server list is empty");
            var entries = new ServerEntry[count];
            for (int i = 0; i < count; i++)
                entries[i] = new ServerEntry(input.readUTF(), input.readUTF(), (ushort)input.readShort(), checkLanguage(input.readByte()));
            setList(entries, input.readByte(), language, knowsMoves: false); // it may be a stranger's
            return true;
        }
        catch (Exception e)
        {
            ErrorLog.once("stored server list", e);
            return false;
        }
    }

    /// <summary>The chosen server has been found elsewhere.</summary>
    public static void moveChosen((string host, int port) server)
    {
        servers[selectedIndex] = servers[selectedIndex] with { host = server.host, port = (ushort)server.port };
        GuestRecords.moveServer(selectedIndex, servers[selectedIndex]);
        storeList();
    }

    /// <summary>Stores the list, then chooses a server from it.</summary>
    public static void saveServerList()
    {
        storeList();
        SplashScreen.selectServer();
    }

    static void storeList()
    {
        try
        {
            RecordStore.saveData(ListRecord, writeList());
        }
        catch (Exception e)
        {
            ErrorLog.once("save server list", e);
        }
    }

    static sbyte[]? writeList()
    {
        var output = new DataOutput();
        output.writeByte(TextTable.language);
        output.writeByte((sbyte)servers.Length);
        foreach (ServerEntry server in servers)
        {
            output.writeUTF(server.name);
            output.writeUTF(server.host);
            output.writeShort((short)server.port);
            output.writeByte(server.language);
        }
        output.writeByte(defaultIndex);
        return output.toByteArray();
    }

    /// <summary>The server in use, wherever it stands now; else the stored choice, or the list's default when that names no entry of the list.</summary>
    public static void chooseEntry()
    {
        selectedIndex = RecordStore.loadInt(ChoiceRecord);
        string? address = RecordStore.loadServerLink();
        if (chosen is { } stored && stored.address == address)
            return;
        int inUse = Array.FindIndex(servers, server => server.address == address);
        if (inUse >= 0)
            setChoice(inUse);
        else if (!isEntry(selectedIndex))
            setChoice(isEntry(defaultIndex) ? defaultIndex : anyEntryOf(TextTable.language));
    }

    static int anyEntryOf(sbyte language)
    {
        int[] candidates = [.. Enumerable.Range(0, servers.Length).Where(i => servers[i].language == language)];
        return candidates.Length == 0 ? 0 : candidates[GameUtil.random(candidates.Length)];
    }

    static void setChoice(int index)
    {
        selectedIndex = index;
        RecordStore.saveInt(ChoiceRecord, index);
    }

    static bool isEntry(int index) => index >= 0 && index < servers.Length;

    /// <summary>Null before there is a list.</summary>
    public static ServerEntry? chosen => isEntry(selectedIndex) ? servers[selectedIndex] : null;

    public static string getSelectedName() => chosen?.name ?? "";

    /// <summary>The main session connects to the chosen entry from now on.</summary>
    public static void applySelectedAddress()
    {
        if (chosen is { } server)
            (GameMidlet.host, GameMidlet.port) = (server.host, server.port);
    }

    /// <summary>Address, language and name of the chosen entry.</summary>
    public static void applySelected()
    {
        applySelectedAddress();
        if (chosen is { } server && server.language != TextTable.language)
            TextTable.selectLanguage(server.language);
        LoginScreen.serverName = getSelectedName();
    }

    /// <summary>Connects to the next fallback entry; false when all have been tried.</summary>
    public static bool tryNextServer()
    {
        for (int i = 0; i < fallbackEntries.Length; i++)
        {
            if (triedServers[i])
                continue;
            triedServers[i] = true;
            if (!isEntry(fallbackEntries[i]))
                continue;
            setChoice(fallbackEntries[i]);
            applySelected();
            GameCanvas.connect();
            return true;
        }
        return false;
    }

    static void resetList()
    {
        servers = [];
        triedServers = new bool[fallbackEntries.Length];
        defaultIndex = 0;
        selectedIndex = 0;
        listText = "";
    }
}
