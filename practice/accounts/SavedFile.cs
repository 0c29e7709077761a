using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvane.Practice;

/// <summary>Entries of one kind in a file of their own. The file before it stays beside it, for the day when the disk has damaged the newer one.</summary>
sealed class SavedFile<T>(string folder, string name, ServerLog log)
{
    static readonly JsonSerializerOptions format = new() { WriteIndented = true };
    /// <summary>A damaged name of a value would else pass for one that isn't known any more, and the value would be lost.</summary>
    static readonly JsonSerializerOptions exactly = new(format) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    readonly string file = Path.Combine(folder, name + ".json"), before = Path.Combine(folder, name + ".json.before");

    readonly Lock writing = new();
    /// <summary>What the disk should hold, and what it holds.</summary>
    volatile byte[]? wanted, written;
    bool isClosed;

    /// <summary>The disk didn't take the last write: what has changed since is only in memory.</summary>
    public bool isRefused { get; private set; }

    /// <summary>Null when nothing was ever written, or nothing of it can be read. What can't be read is put aside, not written over.</summary>
    public T[]? read()
    {
        foreach (JsonSerializerOptions rules in new[] { exactly, format })
            foreach (string place in new[] { file, before })
                if (readFrom(place, rules) is { } entries)
                {
                    if (place == before)
                    {
                        putAside(file);
                        log.line($"The {name} come from {Path.GetFileName(before)}, as they were one save earlier.");
                    }
                    return entries;
                }
        if (putAside(file) | putAside(before))
            log.line($"None of the {name} can be read; starting anew.");
        return null;
    }

    static T[]? readFrom(string place, JsonSerializerOptions rules)
    {
        if (!File.Exists(place))
            return null;
        byte[] bytes = File.ReadAllBytes(place);
        try
        {
            return JsonSerializer.Deserialize<T[]>(bytes, rules);
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            return null;
        }
    }

    bool putAside(string damaged)
    {
        if (!File.Exists(damaged))
            return false;
        string aside = $"{damaged}.damaged-{DateTime.Now:yyyyMMdd-HHmmss}";
        File.Move(damaged, aside, true);
        log.line($"{Path.GetFileName(damaged)} can't be read, and lies in {Path.GetFileName(aside)} now.");
        return true;
    }

    /// <summary>False where the disk refuses, which stops nobody's game: the next write may succeed.</summary>
    public bool write(IEnumerable<T> entries)
    {
        wanted = JsonSerializer.SerializeToUtf8Bytes(entries, format);
        return writeWanted();
    }

    /// <summary>The entries as they are now, while the game goes on.</summary>
    public void writeSoon(IEnumerable<T> entries)
    {
        byte[] now = JsonSerializer.SerializeToUtf8Bytes(entries, format);
        wanted = now;
        if (!isWritten(now))
            Task.Run(writeWanted);
    }

    /// <summary>With a copy from before: the very first file has none, so it is written twice.</summary>
    bool isWritten(byte[] bytes) => written is { } old && bytes.AsSpan().SequenceEqual(old) && File.Exists(before);

    bool writeWanted()
    {
        lock (writing)
        {
            if (isClosed)
                return false;
            try
            {
                if (wanted is { } now && !isWritten(now))
                    replace(now);
                if (isRefused)
                    log.line($"The {name} are saved again.");
                isRefused = false;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (!isRefused)
                    log.line($"The {name} can't be saved, and what is played now is lost when the server closes: {e.Message}");
                isRefused = true;
            }
            return !isRefused;
        }
    }

    /// <summary>A write cut short leaves the old file whole.</summary>
    void replace(byte[] bytes)
    {
        string next = file + "~";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite; // the folder may be open to others
        using (var stream = new FileStream(next, options))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(file))
            File.Replace(next, file, before, true); // at no moment without a file
        else
            File.Move(next, file);
        written = bytes;
    }

    /// <summary>
    /// Nothing is written from here on: the file may be another server's. On Windows a backup or a virus scanner that reads the old file
    /// keeps it from being replaced, so what was refused gets a last few tries.
    /// </summary>
    public void close()
    {
        lock (writing)
        {
            for (int tries = 20; isRefused && !isClosed && tries > 0; tries--)
            {
                Thread.Sleep(100);
                writeWanted();
            }
            isClosed = true;
        }
    }
}
