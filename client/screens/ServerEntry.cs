namespace Quorvane.Screens;

/// <summary>A server of the list.</summary>
/// <param name="language">the one it is meant for: 0, 1 or 2</param>
public readonly record struct ServerEntry(string name, string host, ushort port, sbyte language)
{
    public string address => $"{host}:{port}";
}
