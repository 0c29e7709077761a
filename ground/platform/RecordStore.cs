using System.Security.Cryptography;
using System.Text;

namespace Quorvane.Platform;

/// <summary>The client's only storage: one file for each named record, touched by the main thread alone.</summary>
public static class RecordStore
{
    const int WaitMillis = 2500;
    const int TryAgainMillis = 2000;
    const string ServerLink = "QVIPlink";
    const int LongestText = short.MaxValue;
    /// <summary>Bytes; every file system takes them.</summary>
    const int LongestFileName = 254;

    static readonly HandOff requests = new();

    // records of this run that the disk refused
    static readonly Dictionary<string, sbyte[]> unwritten = [];
    static long refusedSince, nextTry;

    /// <summary>Some records are only in memory, and gone when the client closes.</summary>
    public static bool isRefused => unwritten.Count > 0;

    /// <summary>Longer than another program looks at a file.</summary>
    public static bool staysRefused => isRefused && SystemUtil.currentTimeMillis() - refusedSince > 2 * TryAgainMillis;

    /// <summary>The records' own folder: <see cref="deleteAll"/> removes it whole.</summary>
    public static string folder = defaultFolder();

    /// <summary>Keeps the records in a folder of their own inside this one.</summary>
    public static void useDataFolder(string dataFolder) => folder = Path.Combine(Path.GetFullPath(dataFolder), "records");

    /// <summary>This client's place among the user's application data.</summary>
    public static string applicationData() => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quorvane");

    public static void saveData(string name, sbyte[]? data) => onMainThread(name, "save", "saving", () =>
    {
        write(name, data ?? []);
        return null;
    });

    /// <summary>Null when the record is missing or can't be read.</summary>
    public static sbyte[]? loadData(string name) => onMainThread(name, "load", "loading", () => read(name));

    /// <summary>Keeps one signed byte.</summary>
    public static void saveInt(string name, int value) => saveData(name, [(sbyte)value]);

    /// <summary>-1 when the record is missing.</summary>
    public static int loadInt(string name) => loadData(name) is [sbyte value, ..] ? value : -1;

    /// <summary>A text that could never be read back is refused, and the old record stays.</summary>
    public static void saveString(string name, string text)
    {
        try
        {
            var output = new DataOutput();
            output.writeUTF(text);
            sbyte[] data = output.toByteArray()!;
            if (data.Length - 2 > LongestText)
                throw new ArgumentException("a text of " + (data.Length - 2) + " bytes is too long for a record");
            saveData(name, isPassword(name) ? SecretBox.seal(data) : data);
        }
        catch (Exception e)
        {
            ErrorLog.once("record " + name, e);
        }
    }

    public static string? loadString(string name)
    {
        if (loadData(name) is not { } data)
            return null;

        try
        {
            if (!isPassword(name))
                return new DataInput(data).readUTF();
            if (SecretBox.isSealed(data))
                return SecretBox.unseal(data) is { } plain ? new DataInput(plain).readUTF() : null;

            // from a time when passwords were not encrypted
            string password = new DataInput(data).readUTF();
            saveString(name, password);
            return password;
        }
        catch (Exception e)
        {
            DebugLog.logError(e.ToString());
            return null;
        }
    }

    public static void deleteRecord(string name)
    {
        unwritten.Remove(name);
        tryTo(() => File.Delete(pathOf(name)));
    }

    public static void deleteAll()
    {
        ServerRecords.reset();
        unwritten.Clear();
        if (Directory.Exists(folder))
            tryTo(() => Directory.Delete(folder, true));
    }

    /// <summary>Keeps the records whose names begin so.</summary>
    public static void deleteAllBut(string prefix)
    {
        ServerRecords.reset();
        foreach (string name in unwritten.Keys.Where(name => !name.StartsWith(prefix, StringComparison.Ordinal)).ToArray())
            unwritten.Remove(name);
        string[] files = [];
        tryTo(() => files = Directory.GetFiles(folder));
        foreach (string file in files)
            if (!Path.GetFileName(file).StartsWith(prefix, StringComparison.Ordinal))
                tryTo(() => File.Delete(file));
    }

    /// <summary>What all records with such names take of the disk.</summary>
    public static long roomOf(Func<string, bool> isMeant)
    {
        long room = 0;
        tryTo(() => room = new DirectoryInfo(folder).EnumerateFiles().Where(file => isMeant(file.Name)).Sum(static file => roomOf(file.Length)));
        return room;
    }

    /// <summary>The smallest file takes a block.</summary>
    public static long roomOf(long length) => Math.Max(length, 4096);

    /// <summary>The server that answered last, as "host:port".</summary>
    public static void saveServerLink(string text) => saveString(ServerLink, text);

    public static string? loadServerLink() => loadString(ServerLink);

    /// <summary>Main thread, first in every fixed step: serves one request of another thread.</summary>
    public static void update()
    {
        requests.serve();
        if (isRefused && SystemUtil.currentTimeMillis() >= nextTry)
            writeRefused();
    }

    /// <summary>The program ends: what the disk has refused gets a last few tries.</summary>
    public static void finish()
    {
        for (int tries = 10; isRefused && tries > 0; tries--)
        {
            Thread.Sleep(100);
            writeRefused();
        }
    }

    /// <summary>On Windows a backup or a virus scanner that reads a record keeps it from being replaced, until it has done.</summary>
    static void writeRefused()
    {
        foreach (var (name, data) in unwritten.ToArray())
            write(name, data);
        nextTry = SystemUtil.currentTimeMillis() + TryAgainMillis;
    }

    public static void reset()
    {
        requests.reset();
        unwritten.Clear();
        nextTry = 0;
        folder = defaultFolder();
    }

    static sbyte[]? onMainThread(string name, string verb, string doing, Func<sbyte[]?> work)
    {
        if (HandOff.isMainThread())
            return work();

        switch (requests.ask(name, work, out sbyte[]? data, WaitMillis))
        {
            case HandOffOutcome.Busy:
                ErrorLog.line($"Cannot {verb} RMS {name} because current is {doing} {requests.pendingName}");
                break;
            case HandOffOutcome.TimedOut:
                ErrorLog.line($"TOO LONG TO {verb.ToUpperInvariant()} RMS {name}");
                break;
        }
        return data;
    }

    static void write(string name, sbyte[] data)
    {
        // a write cut short must not cost the old record, and another client may write the same one
        string written = Path.Combine(folder, "~" + Environment.ProcessId);
        try
        {
            makePrivateFolder(folder);
            File.WriteAllBytes(written, data.toByteArray());
            File.Move(written, pathOf(name), true);
            unwritten.Remove(name);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ErrorLog.once("Records can't be written to " + folder + ", and are forgotten if the disk still refuses when the client closes", e);
            if (!isRefused)
                refusedSince = SystemUtil.currentTimeMillis();
            unwritten[name] = data;
            tryTo(() => File.Delete(written));
        }
    }

    /// <summary>For its owner alone: a guest's name is all that it takes to play the character.</summary>
    static void makePrivateFolder(string path)
    {
        const UnixFileMode owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        Directory.CreateDirectory(path);
        tryTo(() => // somebody else's folder stays as it is
        {
            if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(path) != owner)
                File.SetUnixFileMode(path, owner);
        });
    }

    static sbyte[]? read(string name)
    {
        if (unwritten.TryGetValue(name, out sbyte[]? data))
            return data;

        string path = pathOf(name);
        try
        {
            return File.Exists(path) ? File.ReadAllBytes(path).toSbyteArray() : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ErrorLog.once("A record can't be read from " + folder, e);
            return null;
        }
    }

    static void tryTo(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugLog.logError(e.Message);
        }
    }

    static string pathOf(string name) => Path.Combine(folder, fileName(name));

    /// <summary>
    /// Servers choose a part of some names, so whatever could lead out of the folder is written as a code,
    /// and a name too long for a file by its hash.
    /// </summary>
    static string fileName(string name)
    {
        bool isPlain = name.Length > 0 && name[0] != '%' && name.Trim('.').Length > 0 && !name.Any(isUnsafe);
        string file = isPlain ? name
            : "%" + string.Concat(name.Select(c => isUnsafe(c) || c is '%' or '.' ? "%" + ((int)c).ToString("X4") : c.ToString()));
        return Encoding.UTF8.GetByteCount(file) <= LongestFileName ? file : "%" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)));
    }

    static bool isUnsafe(char c) => char.IsControl(c) || "/\\:*?\"<>|".Contains(c);

    static bool isPassword(string name) => name.StartsWith("pass", StringComparison.Ordinal);

    static string defaultFolder() => Path.Combine(applicationData(), "records");
}
