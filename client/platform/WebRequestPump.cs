namespace Quorvane.Platform;

/// <summary>Hands the text of a web request to a command on the main thread.</summary>
public static class WebRequestPump
{
    public static CommandButton? listener;

    public static void deliverText(string? text, CommandButton listener) { }
    public static void update() { }

    public static void reset() => listener = null;
}
