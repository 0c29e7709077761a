namespace Quorvane.Platform;

/// <summary>Opens files packed with the program.</summary>
public static class ResourceLoader
{
    /// <summary>Where the packed files lie: the folder that holds "res" and "fonts".</summary>
    public static string root = AppContext.BaseDirectory;

    /// <summary>The game's own files, below the root.</summary>
    public const string folder = "res";

    /// <summary>A data file by its path under "res" ("/effectdata/..."); null when it isn't there.</summary>
    public static DataInput? openStream(string path) => DataInput.open(folder + path);

    /// <summary>The bytes of a packed file, its path counted from the root ("res/..."); null when it can't be read.</summary>
    public static byte[]? readBytes(string path)
    {
        if (!exists(path))
            return null;
        try
        {
            return File.ReadAllBytes(Path.Combine(root, path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ErrorLog.once("packed file " + path, e);
            return null;
        }
    }

    public static void reset() => root = AppContext.BaseDirectory;

    /// <summary>Names may come from a server, so none leads out of the packed folder.</summary>
    public static bool exists(string path) => !path.Contains("..") && !Path.IsPathRooted(path) && File.Exists(Path.Combine(root, path));
}
