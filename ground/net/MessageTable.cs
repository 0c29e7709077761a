namespace Quorvane.Net;

/// <summary>Which method reads which message: a row for a command, or for a command and the first byte of its payload.</summary>
public sealed class MessageTable
{
    const int AnyPayload = 256;

    readonly Dictionary<(sbyte command, int sub), Action<Message>> rows = [];
    readonly HashSet<sbyte> splitCommands = [];

    public Action<Message> this[int command]
    {
        set => rows.Add(((sbyte)command, AnyPayload), value);
    }

    /// <summary>The method finds the payload behind the sub-command.</summary>
    public Action<Message> this[int command, int sub]
    {
        set
        {
            rows.Add(((sbyte)command, sub), value);
            splitCommands.Add((sbyte)command);
        }
    }

    /// <summary>For a row whose message carries values, none of which is needed.</summary>
    public static void ignored(Message m) { }

    /// <summary>Takes over a topic's rows, and what is done before each of its messages is read.</summary>
    public void add(MessageTable topic, Action<Message>? first)
    {
        foreach ((var key, Action<Message> row) in topic.rows)
            rows.Add(key, first + row);
        splitCommands.UnionWith(topic.splitCommands);
    }

    public bool hasRowFor(sbyte command) => rows.Keys.Any(key => key.command == command);

    /// <summary>
    /// The row of a message; takes the sub-command off the payload where a row names one.
    /// A row without one then stands for all sub-commands that have none of their own.
    /// </summary>
    public Action<Message>? find(Message message)
    {
        int sub = splitCommands.Contains(message.command) ? message.reader.readByte() : AnyPayload;
        return rows.GetValueOrDefault((message.command, sub)) ?? rows.GetValueOrDefault((message.command, AnyPayload));
    }
}
