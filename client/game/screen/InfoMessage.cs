namespace Quorvane.Game;

/// <summary>One message of a bubble or of the panel's chat log; in the lists of friends and enemies a person.</summary>
public sealed class InfoMessage(string text)
{
    public string text = text;
    /// <summary>The text without the mark of its colour, as in "|5|Hello".</summary>
    public string message => field ??= text.StartsWith('|') && text.IndexOf('|', 1) is > 0 and var end ? text[(end + 1)..] : text;
    /// <summary>What of it a row of the panel has room for.</summary>
    public string preview => field ??= PanelRow.shorten(message, TextFont.regularBlue);
    public TextFont font = TextFont.regularDarkGreen;
    /// <summary>Frames on the screen, for messages without a clock.</summary>
    public int time = 20;
    /// <summary>Who wrote a private message; null for a notice.</summary>
    public Char? sender;
    public bool isHighlighted;
    public bool online;
    /// <summary>Tenths of a second left; 0 for messages that count frames.</summary>
    public int countdown, countdownStart;
    public long lastTick, now;
}
