namespace Quorvane.Practice;

/// <summary>What happens on the server, a line each. Faults are what should never happen: tests look whether there were any.</summary>
public sealed class ServerLog(TextWriter output)
{
    /// <summary>More are only written: a client that sends nothing but nonsense must not fill the memory.</summary>
    const int MostKept = 1000;

    readonly TextWriter output = TextWriter.Synchronized(output);
    readonly List<string> found = [];

    /// <summary>Tells every request.</summary>
    public bool isDetailed;

    public string[] faults
    {
        get
        {
            lock (found)
                return [.. found];
        }
    }

    public void line(string text)
    {
        try
        {
            output.WriteLine($"{DateTime.Now:HH:mm:ss} {text}");
        }
        catch (IOException)
        {
            // a full disk: the game goes on without its lines
        }
    }

    public void fault(string text)
    {
        lock (found)
            if (found.Count < MostKept)
                found.Add(text);
        line("FAULT: " + text);
    }
}
