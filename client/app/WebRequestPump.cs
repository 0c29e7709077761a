namespace Quorvane.App;

/// <summary>Hands the text of a web request to a command on the main thread. The client itself starts no download.</summary>
public static class WebRequestPump
{
    /// <summary>The download in progress.</summary>
    public static Task<string>? pending;
    public static CommandButton? listener;

    public static void deliverText(string? text, CommandButton listener)
    {
        WebRequestPump.listener = listener;
        if (text != null)
            listener.invokeCallback(text);
    }

    /// <summary>Once a step; a failed download gives an empty text.</summary>
    public static void update()
    {
        if (pending is not { IsCompleted: true } finished)
            return;
        pending = null;
        listener?.invokeCallback(finished.IsCompletedSuccessfully ? finished.Result : "");
    }

    public static void reset() => (pending, listener) = (null, null);
}
