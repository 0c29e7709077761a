namespace Quorvane.Platform;

/// <summary>What servers keep on the player's disk for themselves, by number. They share a limited room.</summary>
public static class ServerRecords
{
    /// <summary>Bytes of all together.</summary>
    const long UsualRoom = 64 << 20;
    internal static long most = UsualRoom;

    /// <summary>Counted when the first record of this run is saved.</summary>
    static long? taken;

    public static sbyte[]? load(int id) => RecordStore.loadData(id.ToString());

    public static void save(int id, sbyte[] data)
    {
        taken ??= RecordStore.roomOf(static name => int.TryParse(name, out _));
        long after = taken.Value + RecordStore.roomOf(data.Length) - (load(id) is { } old ? RecordStore.roomOf(old.Length) : 0);
        if (after > most)
        {
            ErrorLog.once("records of servers", new IOException($"They fill their {most >> 20} MB: no more are stored"));
            return;
        }
        taken = after;
        RecordStore.saveData(id.ToString(), data);
    }

    public static void reset() => (most, taken) = (UsualRoom, null);
}
