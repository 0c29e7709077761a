namespace Quorvane.Platform;

public enum HandOffOutcome { Done, Busy, TimedOut }

/// <summary>
/// Lets other threads have work done on the main thread, one request at a time. Every request keeps its own result,
/// so a late answer never reaches somebody else.
/// </summary>
public sealed class HandOff
{
    /// <summary>What the request in flight is about, for log lines.</summary>
    public string pendingName => "";

    public static bool isMainThread() => true;

    /// <summary>
    /// Any thread but the main one: posts the work and waits for it. After a time-out the work is still done later,
    /// unless <paramref name="withdraw"/> takes it back.
    /// </summary>
    public HandOffOutcome ask<T>(string name, Func<T> work, out T? result, int waitMillis = 2500, bool withdraw = false)
    {
        result = default;
        return HandOffOutcome.Busy;
    }

    /// <summary>Main thread, once a fixed step: does the work of one request.</summary>
    public void serve() { }

    public void reset() { }
}
