namespace Quorvane.Platform;

public enum HandOffOutcome { Done, Busy, TimedOut }

/// <summary>
/// Lets other threads have work done on the main thread, one request at a time. Every request keeps its own result,
/// so a late answer never reaches somebody else.
/// </summary>
public sealed class HandOff
{
    const int PollMillis = 5;

    Request? current;

    /// <summary>What the request in flight is about, for log lines.</summary>
    public string pendingName => Volatile.Read(ref current)?.name ?? "";

    /// <summary>Null before the client has started.</summary>
    public static string? mainThreadName;

    /// <summary>Before the client has started, whoever calls is the main thread.</summary>
    public static bool isMainThread() => mainThreadName == null || Thread.CurrentThread.Name == mainThreadName;

    /// <summary>
    /// Any thread but the main one: waits up to <paramref name="turnMillis"/> for the request before it, then posts the work
    /// and waits for it. After a time-out the work is still done later, unless <paramref name="withdraw"/> takes it back.
    /// </summary>
    public HandOffOutcome ask<T>(string name, Func<T> work, out T? result, int waitMillis, int turnMillis = 0, bool withdraw = false)
    {
        result = default;
        var request = new Request<T>(name, work);
        for (int waited = 0; Interlocked.CompareExchange(ref current, request, null) != null; waited += PollMillis)
        {
            if (waited >= turnMillis)
                return HandOffOutcome.Busy;
            Thread.Sleep(PollMillis);
        }

        if (!request.done.Wait(waitMillis))
        {
            if (withdraw)
                Interlocked.CompareExchange(ref current, null, request);
            return HandOffOutcome.TimedOut;
        }
        result = request.result;
        return HandOffOutcome.Done;
    }

    /// <summary>Main thread, once a fixed step: does the work of one request.</summary>
    public void serve()
    {
        Request? request = Volatile.Read(ref current);
        if (request == null)
            return;

        try
        {
            request.run();
        }
        catch (Exception e)
        {
            ErrorLog.once("request of another thread", e);
        }
        // free first: whoever was waiting may ask again at once
        Interlocked.CompareExchange(ref current, null, request);
        request.done.Set();
    }

    public void reset() => Volatile.Write(ref current, null);

    abstract class Request(string name)
    {
        public readonly string name = name;
        public readonly ManualResetEventSlim done = new();

        public abstract void run();
    }

    sealed class Request<T>(string name, Func<T> work) : Request(name)
    {
        public T? result;

        public override void run() => result = work();
    }
}
