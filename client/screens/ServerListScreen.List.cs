using System.Globalization;

namespace Quorvane.Screens;

// The list of game servers: as text, in its record, and the choice among them.
public partial class ServerListScreen
{
    const string ListRecord = "QVlink2", ChoiceRecord = "svselect";
    const int Languages = 3;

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
    public static void parseServerList(string text)
    {
        takeList(text);
        saveServerList();
        GameCanvas.endWaitDlg();
        GameCanvas.serverListScreen.buildButtons();
        GameCanvas.serverPickScreen.buildButtons();
    }

    static void takeList(string text)
    {
        string[] parts = text.Trim().Split(',');
        GameUtil.log("tem leng= " + parts.Length);
        if (parts.Length < 3)
            throw new FormatException("a server list needs an entry, a language and a default");

        string[][] entries = [.. parts[..^2].Select(part => part.Trim().Split(':'))];
        sbyte language = parseByte(parts[^2]);
        sbyte first = parseByte(parts[^1]);
        string[] names = [.. entries.Select(fields => fields[0])];
        string[] hosts = [.. entries.Select(fields => field(fields, 1))];
        short[] ports = [.. entries.Select(fields => short.Parse(field(fields, 2), NumberStyles.Integer, CultureInfo.InvariantCulture))];
        sbyte[] groups = [.. entries.Select(fields => checkLanguage(parseByte(field(fields, 3))))];
        setList(names, hosts, ports, groups, first, language);
    }

    static string field(string[] fields, int index) =>
        index < fields.Length ? fields[index] : throw new FormatException("a server entry needs a name, a host, a port and a language");

    static sbyte parseByte(string text) => sbyte.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    static sbyte checkLanguage(sbyte language) =>
        language is >= 0 and < Languages ? language : throw new FormatException("there is no language " + language);

    static void setList(string[] names, string[] hosts, short[] ports, sbyte[] groups, sbyte first, sbyte language, bool isStored = false)
    {
        string? teller = isStored ? "" : MainSession.gI().isReady ? $"{GameMidlet.host}:{GameMidlet.port}" : null;
        GuestRecords.follow([.. names.Select((name, i) => $"{name}:{hosts[i]}:{ports[i]}")], teller);
        (serverNames, serverHosts, serverPorts, serverGroups, defaultIndex) = (names, hosts, ports, groups, first);
        groupCounts = new int[Languages];
        foreach (sbyte group in groups)
            groupCounts[group]++;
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
            takeList(given);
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
            var names = new string[count];
            var hosts = new string[count];
            var ports = new short[count];
            var groups = new sbyte[count];
            for (int i = 0; i < count; i++)
                (names[i], hosts[i], ports[i], groups[i]) = (input.readUTF(), input.readUTF(), input.readShort(), checkLanguage(input.readByte()));
            setList(names, hosts, ports, groups, input.readByte(), language, isStored: true);
            return true;
        }
        catch (Exception e)
        {
            ErrorLog.once("stored server list", e);
            return false;
        }
    }

    /// <summary>Stores the list, then chooses a server from it.</summary>
    public static void saveServerList()
    {
        try
        {
            RecordStore.saveData(ListRecord, writeList());
        }
        catch (Exception e)
        {
            ErrorLog.once("save server list", e);
        }
        SplashScreen.selectServer();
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
        string? address = MainSession.gI().isReady ? $"{GameMidlet.host}:{GameMidlet.port}" : RecordStore.loadServerLink();
        if (isEntry(selectedIndex) && addressOf(selectedIndex) == address)
            return;
        int inUse = Enumerable.Range(0, serverNames.Length).FirstOrDefault(i => addressOf(i) == address, -1);
        if (inUse >= 0)
            setChoice(inUse);
        else if (!isEntry(selectedIndex))
            setChoice(isEntry(defaultIndex) ? defaultIndex : anyEntryOf(TextTable.language));
    }

    public static string addressOf(int index) => $"{serverHosts[index]}:{serverPorts[index]}";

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
