namespace Quorvane.Practice;

/// <summary>Which method serves which request: a row for a command, or for a command and the first byte of its payload.</summary>
sealed class RequestTable
{
    const int AnyPayload = 256;

    readonly Dictionary<(sbyte command, int sub), Action<Session, ByteReader>> rows = [];
    readonly HashSet<sbyte> splitCommands = [];

    public Action<Session, ByteReader> this[int command]
    {
        set => rows.Add(((sbyte)command, AnyPayload), value);
    }

    /// <summary>The method finds the payload behind the first byte.</summary>
    public Action<Session, ByteReader> this[int command, int sub]
    {
        set
        {
            rows.Add(((sbyte)command, sub), value);
            splitCommands.Add((sbyte)command);
        }
    }

    public void add(RequestTable topic)
    {
        foreach (var (key, row) in topic.rows)
            rows.Add(key, row);
        splitCommands.UnionWith(topic.splitCommands);
    }

    public Action<Session, ByteReader>? find(sbyte command, ByteReader reader)
    {
        int sub = splitCommands.Contains(command) ? reader.readByte() : AnyPayload;
        return rows.GetValueOrDefault((command, sub));
    }
}
