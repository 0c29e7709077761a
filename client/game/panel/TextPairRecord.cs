namespace Quorvane.Game;

/// <summary>One entry of the panel's message list.</summary>
public class TextPairRecord
{
    public string title = "";
    public string body = "";
    public short id;
    public bool read;
}
