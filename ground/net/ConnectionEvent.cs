namespace Quorvane.Net;

/// <summary>One kind of connection event, a flag for each session: raised by a session's thread, taken by the main thread.</summary>
public sealed class ConnectionEvent
{
    int main;
    int aux;

    public void raise(bool isMainSession) => Volatile.Write(ref flag(isMainSession), 1);

    /// <summary>True when the event was pending; it is no longer afterwards.</summary>
    public bool take(bool isMainSession) => Interlocked.Exchange(ref flag(isMainSession), 0) != 0;

    public void clear()
    {
        take(true);
        take(false);
    }

    ref int flag(bool isMainSession) => ref isMainSession ? ref main : ref aux;
}
