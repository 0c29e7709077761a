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

    /// <summary>Before all that wait already.</summary>
    public void addFirst(Message message)
    {
        lock (messages)
        {
            Message[] later = [.. messages];
            messages.Clear();
            messages.Enqueue(message);
            foreach (Message next in later)
                messages.Enqueue(next);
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
            while (!connection.isClosed)
            {
                if (connection.keyReady && messages.TryDequeue(out Message? next))
                    return next;
                Monitor.Wait(messages);
            }
            return null;
        }
    }

    /// <summary>A connection got its key or ended.</summary>
    public void wake()
    {
        lock (messages)
            Monitor.PulseAll(messages);
    }
}
