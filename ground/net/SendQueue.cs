namespace Quorvane.Net;

/// <summary>Requests that wait for a connection with a key. They outlive a lost connection, until somebody clears them.</summary>
sealed class SendQueue
{
    readonly Queue<Message> messages = new();

    public void add(Message message)
    {
        lock (messages)
        {
            messages.Enqueue(message);
            Monitor.PulseAll(messages);
        }
    }

    public void clear()
    {
        lock (messages)
            messages.Clear();
    }

    /// <summary>Waits for the next request that the connection may send; null when the connection has ended.</summary>
    public Message? take(Connection connection)
    {
        lock (messages)
        {
            Message? next = null;
            while (waitForKey(connection) && !messages.TryDequeue(out next))
                Monitor.Wait(messages);
            return next;
        }
    }

    /// <summary>False when the connection has ended.</summary>
    public bool waitForKey(Connection connection)
    {
        lock (messages)
            while (!connection.isClosed)
            {
                if (connection.keyReady)
                    return true;
                Monitor.Wait(messages);
            }
        return false;
    }

    /// <summary>A connection got its key or ended.</summary>
    public void wake()
    {
        lock (messages)
            Monitor.PulseAll(messages);
    }
}
