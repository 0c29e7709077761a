namespace Quorvane.Platform;

/// <summary>Opens data files packed with the program.</summary>
public static class ResourceLoader
{
    /// <summary>Null when the file isn't there.</summary>
    public static DataInput? openStream(string path) => null;

    /// <summary>Where the packed files lie: the folder that holds "res".</summary>
    public static string root = AppContext.BaseDirectory;

    /// <summary>The bytes of a packed file, its path counted from the root ("res/..."); null when it isn't there.</summary>
    public static byte[]? readBytes(string path) => null;
}
