using System.Globalization;

namespace Quorvane.Screens;

// The list of game servers: as text, in its record, and the choice among them.
public partial class ServerListScreen
{
    const string ListRecord = "QVlink2", ChoiceRecord = "svselect";
    const string WriterRecord = "QVlinkFrom";
    const int Languages = 3;
    /// <summary>Letters; no name is longer, and what is stored of all servers has room for some dozens.</summary>
    const int LongestEntry = 300;

    /// <summary>When nothing answers at the start, these entries are tried.</summary>
    static readonly int[] fallbackEntries = [0, 2];

    // one element for each server
    public static string[] serverNames = [], serverHosts = [];
    public static short[] serverPorts = [];
    /// <summary>The language a server is meant for: 0, 1 or 2.</summary>
    public static sbyte[] serverGroups = [];

    /// <summary>Number of servers for each language.</summary>
    public static int[] groupCounts = new int[Languages];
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
        RecordStore.saveString(WriterRecord, isFromServer && !isBuiltIn(MainSession.gI().address) ? MainSession.gI().address : "");
        saveServerList();
        GameCanvas.endWaitDlg();
        GameCanvas.serverListScreen.buildButtons();
        GameCanvas.serverPickScreen.buildButtons();
    }

    readonly record struct Entry(string name, string host, short port, sbyte group)
    {
        public string address => $"{host}:{port}";
    }

    static void takeList(string text, bool isFromServer)
    {
        string[] parts = text.Trim().Split(',');
        GameUtil.log("tem leng= " + parts.Length);
        if (parts.Length < 3)
            throw new FormatException("a server list needs an entry, a language and a default");

        List<Entry> entries = [.. parts[..^2].Select(parseEntry)];
        sbyte language = parseByte(parts[^2]);
        sbyte first = parseByte(parts[^1]);
        bool isTrusted = !isFromServer || isBuiltIn(MainSession.gI().address);
        Entry[] homes = isTrusted ? [] : [.. listHomes()];
        // no other server can take the place of one of them
        entries.RemoveAll(entry => homes.Any(home => home.address == entry.address || looksLike(home.name, entry.name)));
        if (isFromServer)
            keepServerInUse(entries);
        entries.AddRange(homes);
        if (entries.Count > sbyte.MaxValue)
            throw new FormatException("the server list has too many entries");
        setList([.. entries], first, language, knowsMoves: isTrusted);
    }

    static Entry parseEntry(string text)
    {
        string[] fields = text.Trim().Split(':');
        if (fields.Length < 4 || text.Length > LongestEntry)
            throw new FormatException($"a server entry needs a name, a host, a port and a language, in {LongestEntry} letters");
        return new Entry(fields[0], fields[1], short.Parse(fields[2], NumberStyles.Integer, CultureInfo.InvariantCulture), checkLanguage(parseByte(fields[3])));
    }

    static bool isBuiltIn(string address) =>
        Settings.serverList.Split(',').Any(entry => entry.Trim().Split(':') is [_, var host, var port, _] && $"{host}:{port}" == address);

    /// <summary>The address of the stranger that has sent the list; empty when it comes from the program or one of its own servers.</summary>
    public static string listWriter => Settings.givenServerList == null ? RecordStore.loadString(WriterRecord) ?? "" : "";

    static sbyte parseByte(string text) => sbyte.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    static sbyte checkLanguage(sbyte language) =>
        language is >= 0 and < Languages ? language : throw new FormatException("there is no language " + language);

    /// <summary>A server may call itself "localhost", or leave itself out: its entry keeps the address that has worked, and the guests there.</summary>
    static void keepServerInUse(List<Entry> entries)
    {
        MovedServer.follow(); // the list may be read before the news that the link is open
        var (host, port) = MainSession.gI().server;
        var inUse = new Entry(getSelectedName(), host, (short)port, isEntry(selectedIndex) ? serverGroups[selectedIndex] : TextTable.language);
        RecordStore.saveServerLink(inUse.address); // by which it is chosen again

        int at = entries.FindIndex(entry => entry.address == inUse.address);
        if (at < 0)
            at = entries.FindIndex(entry => entry.name == inUse.name);
        if (at < 0)
        {
            at = entries.Count;
            entries.Add(inUse);
        }
        MovedServer.remember(inUse.address, entries[at].address);
        entries[at] = entries[at] with { host = inUse.host, port = inUse.port };
    }

    /// <summary>Where the player is at home: a stranger's list leaves these servers as they are. The one in use speaks for itself.</summary>
    static IEnumerable<Entry> listHomes() =>
        from i in Enumerable.Range(0, serverNames.Length)
        where addressOf(i) != MainSession.gI().address && isHome(addressOf(i))
        select new Entry(serverNames[i], serverHosts[i], serverPorts[i], serverGroups[i]);

    /// <summary>A hero may wait there, or the program itself names it.</summary>
    public static bool isHome(string address) => GuestRecords.hasGuestAt(address) || AccountServers.mayKnow(address) || isBuiltIn(address);

    /// <summary>For the eye: blanks, signs and what can't be seen make no other name.</summary>
    static bool looksLike(string name, string other) => lettersOf(name).Equals(lettersOf(other), StringComparison.OrdinalIgnoreCase);

    static string lettersOf(string name) => string.Concat(name.Where(char.IsLetterOrDigit));

    /// <param name="knowsMoves">who wrote the list may say that a server has moved</param>
    static void setList(Entry[] entries, sbyte first, sbyte language, bool knowsMoves)
    {
        GuestRecords.follow([.. entries.Select(entry => $"{entry.name}:{entry.address}")], knowsMoves);
        serverNames = [.. entries.Select(entry => entry.name)];
        serverHosts = [.. entries.Select(entry => entry.host)];
        serverPorts = [.. entries.Select(entry => entry.port)];
        serverGroups = [.. entries.Select(entry => entry.group)];
        defaultIndex = first;
        groupCounts = new int[Languages];
        foreach (Entry entry in entries)
            groupCounts[entry.group]++;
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
            var entries = new Entry[count];
            for (int i = 0; i < count; i++)
                entries[i] = new Entry(input.readUTF(), input.readUTF(), input.readShort(), checkLanguage(input.readByte()));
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
        (serverHosts[selectedIndex], serverPorts[selectedIndex]) = (server.host, (short)server.port);
        GuestRecords.moveServer(selectedIndex, $"{getSelectedName()}:{addressOf(selectedIndex)}");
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
        output.writeByte((sbyte)serverNames.Length);
        for (int i = 0; i < serverNames.Length; i++)
        {
            output.writeUTF(serverNames[i]);
            output.writeUTF(serverHosts[i]);
            output.writeShort(serverPorts[i]);
            output.writeByte(serverGroups[i]);
        }
        output.writeByte(defaultIndex);
        return output.toByteArray();
    }

    /// <summary>The server in use, wherever it stands now; else the stored choice, or the list's default when that names no entry of the list.</summary>
    public static void chooseEntry()
    {
        selectedIndex = RecordStore.loadInt(ChoiceRecord);
        string? address = RecordStore.loadServerLink();
        if (isEntry(selectedIndex) && addressOf(selectedIndex) == address)
            return;
        int inUse = Enumerable.Range(0, serverNames.Length).FirstOrDefault(i => addressOf(i) == address, -1);
        if (inUse >= 0)
            setChoice(inUse);
        else if (!isEntry(selectedIndex))
            setChoice(isEntry(defaultIndex) ? defaultIndex : anyEntryOf(TextTable.language));
    }

    public static string addressOf(int index) => $"{serverHosts[index]}:{serverPorts[index]}";

    public static bool isChosen(string address) => isEntry(selectedIndex) && addressOf(selectedIndex) == address;

    static int anyEntryOf(sbyte language)
    {
        int[] candidates = [.. Enumerable.Range(0, serverGroups.Length).Where(i => serverGroups[i] == language)];
        return candidates.Length == 0 ? 0 : candidates[GameUtil.random(candidates.Length)];
    }

    static void setChoice(int index)
    {
        selectedIndex = index;
        RecordStore.saveInt(ChoiceRecord, index);
    }

    static bool isEntry(int index) => index >= 0 && index < serverNames.Length;

    public static string getSelectedName() => isEntry(selectedIndex) ? serverNames[selectedIndex] : "";

    /// <summary>The main session connects to the chosen entry from now on.</summary>
    public static void applySelectedAddress()
    {
        if (isEntry(selectedIndex))
            (GameMidlet.host, GameMidlet.port) = (serverHosts[selectedIndex], serverPorts[selectedIndex]);
    }

    /// <summary>Address, language and name of the chosen entry.</summary>
    public static void applySelected()
    {
        applySelectedAddress();
        if (isEntry(selectedIndex) && serverGroups[selectedIndex] != TextTable.language)
            TextTable.selectLanguage(serverGroups[selectedIndex]);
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
        (serverNames, serverHosts, serverPorts, serverGroups) = ([], [], [], []);
        groupCounts = new int[Languages];
        triedServers = new bool[fallbackEntries.Length];
        defaultIndex = 0;
        selectedIndex = 0;
        listText = "";
    }
}
