/*
 * Pairs an image source's id with its version and holds two shared lists, one for the server and
 * one for the store.
 */
namespace Quorvane.Platform;

/// <summary>One image source that the server names, with its version.</summary>
public class ImageSourceEntry
{
    public static ObjectList<ImageSourceEntry> fromServer = new();
    public static ObjectList<ImageSourceEntry> fromStore = new();

    public string id = "";
    public sbyte version;

    public ImageSourceEntry(string id, sbyte version) => (this.id, this.version) = (id, version);

    public static void loadStored() { }
    public static void saveList() { }

    /// <summary>
    /// Replaces both lists instead of emptying them, so references taken earlier still point to the
    /// old ones.
    /// </summary>
    public static void reset() => (fromServer, fromStore) = (new(), new());
}
