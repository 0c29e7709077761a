using System.Collections.Concurrent;

namespace Quorvane.Practice;

/// <summary>The pictures and tables that the art program made for a server. They are sent as they are.</summary>
sealed class WorldFiles(string root)
{
    /// <summary>For pictures that don't exist: one clear pixel.</summary>
    public static readonly byte[] noPicture = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAAC0lEQVR42mNgAAIAAAUAAen63NgAAAAASUVORK5CYII=");

    readonly ConcurrentDictionary<string, byte[]> known = [];

    public byte[] read(string path) => find(path) ?? throw new FileNotFoundException("The world lacks " + path);

    public byte[]? find(string path)
    {
        if (known.TryGetValue(path, out byte[]? file))
            return file;
        string full = Path.Combine(root, path);
        return File.Exists(full) ? known[path] = File.ReadAllBytes(full) : null;
    }

    public byte[]? picture(int zoom, string family, int id) => find($"x{zoom}/{family}/{id}.png");

    /// <summary>For each id of a family the length of its picture mod 127: the client's check for those it has stored.</summary>
    public byte[] lengths(int zoom, string family)
    {
        var files = Array.ConvertAll(list(zoom, family), file => (id: int.Parse(nameOf(file)), file.Length));
        var checks = new byte[files.Max(file => file.id) + 1];
        foreach (var (id, length) in files)
            checks[id] = (byte)(length % 127);
        return checks;
    }

    /// <summary>Pictures that a client downloads before its first game, by name.</summary>
    public (string name, byte[] file)[] downloads(int zoom) =>
        Array.ConvertAll(list(zoom, "download"), file => (nameOf(file), read($"x{zoom}/download/{file.Name}")));

    /// <summary>Changes with the pictures; 1 or more.</summary>
    public int downloadVersion(int zoom) => 1 + (int)(downloads(zoom).Aggregate(Hash.start, (hash, download) => Hash.add(hash, download.file)) % 1_000_000);

    FileInfo[] list(int zoom, string family) =>
        [.. new DirectoryInfo(Path.Combine(root, $"x{zoom}", family)).GetFiles("*.png").OrderBy(file => file.Name, StringComparer.Ordinal)];

    static string nameOf(FileInfo file) => Path.GetFileNameWithoutExtension(file.Name);
}

/// <summary>A number made from bytes that is the same on every machine.</summary>
static class Hash
{
    public const uint start = 2166136261;

    public static uint add(uint hash, byte[] bytes)
    {
        foreach (byte b in bytes)
            hash = (hash ^ b) * 16777619;
        return hash;
    }
}
