using System.Text.Json;

namespace Quorvane.Practice;

/// <summary>Entries of one kind in a file of their own.</summary>
sealed class SavedFile<T>(string folder, string name, ServerLog log)
{
    static readonly JsonSerializerOptions format = new() { WriteIndented = true };

    readonly string file = Path.Combine(folder, name + ".json");

    /// <summary>The disk didn't take the last write: what has changed since is only in memory.</summary>
    public bool isRefused { get; private set; }

    /// <summary>Null for a file that was never written. One that can't be read is put aside, not written over.</summary>
    public T[]? read()
    {
        return readFrom(file) ?? readFrom(before);
    }

    string before => file + ".before";

    T[]? readFrom(string file)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            return JsonSerializer.Deserialize<T[]>(File.ReadAllBytes(file), format);
        }
        catch (JsonException e)
        {
            string aside = $"{file}.damaged-{DateTime.Now:yyyyMMdd-HHmmss}";
            File.Move(file, aside);
            log.line($"The {name} can't be read and lie in {Path.GetFileName(aside)} now; starting with none: {e.Message}");
            return null;
        }
    }

    /// <summary>A write cut short leaves the old file whole, and a disk that refuses stops nobody's game: the next write may succeed.</summary>
    public void write(IEnumerable<T> entries)
    {
        try
        {
            replace(entries);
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
    }

    void replace(IEnumerable<T> entries)
    {
        string next = file + "~";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite; // the folder may be open to others
        using (var stream = new FileStream(next, options))
        {
            JsonSerializer.Serialize(stream, entries, format);
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(file))
            File.Replace(next, file, before); // at no moment without a file
        else
            File.Move(next, file);
    }
}
