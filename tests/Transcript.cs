namespace Quorvane.Tests;

/// <summary>A log that can be read while others write.</summary>
sealed class Transcript : StringWriter
{
    /// <summary>Hears each line, on the thread that writes it.</summary>
    public Action<string>? listener;

    public override void WriteLine(string? line)
    {
        lock (this)
            base.WriteLine(line);
        listener?.Invoke(line ?? "");
    }

    /// <summary>What a client complains of in its log; that it connects is no complaint.</summary>
    public string[] clientFaults => [.. ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)
        .Where(line => !line.Contains("onnect") && !line.StartsWith("host:") && !line.StartsWith("port:"))];

    public override string ToString()
    {
        lock (this)
            return base.ToString();
    }
}
