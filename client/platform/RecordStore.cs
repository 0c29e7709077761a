namespace Quorvane.Platform;

/// <summary>The client's only storage: one file for each named record, touched by the main thread alone.</summary>
public static class RecordStore
{
    /// <summary>The client's own folder for records; <see cref="deleteAll"/> removes it whole.</summary>
    public static string folder = "";

    public static void saveData(string name, sbyte[]? data) { }
    public static sbyte[]? loadData(string name) => null;

    /// <summary>Keeps one signed byte.</summary>
    public static void saveInt(string name, int value) { }

    /// <summary>-1 when the record is missing.</summary>
    public static int loadInt(string name) => -1;

    public static void saveString(string name, string text) { }
    public static string? loadString(string name) => null;
    public static void deleteRecord(string name) { }
    public static void deleteAll() { }
    public static void saveServerLink(string text) { }

    /// <summary>Main thread, first in every fixed step: serves one request of another thread.</summary>
    public static void update() { }

    public static void reset() { }
}
