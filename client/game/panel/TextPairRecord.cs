namespace Quorvane.Game;

/// <summary>A piece of news: a row of the panel's first page.</summary>
public class TextPairRecord
{
    public string title = "";
    public string body = "";
    public short id;
    public bool read;
}
