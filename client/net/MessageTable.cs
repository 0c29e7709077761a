namespace Quorvane.Net;

/// <summary>What a topic handles: a command, or a command and its first byte, and the method that reads the rest.</summary>
public sealed class MessageTable
{
    public Action<Message> this[int command] { set { } }

    public Action<Message> this[int command, int sub] { set { } }
}
