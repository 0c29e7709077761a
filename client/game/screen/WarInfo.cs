namespace Quorvane.Game;

/// <summary>A battle between two sides, as the server reports it.</summary>
public sealed class WarInfo
{
    /// <summary>The server knows only one kind, 0.</summary>
    public int kind;

    /// <summary>The map where it is fought.</summary>
    public short warId;

    /// <summary>Names of the left and the right side.</summary>
    public string title = "", text = "";

    /// <summary>Colours of the left and the right side, as the panel's fonts know them.</summary>
    public int const4 = 4, const6 = 6;

    /// <summary>The score that wins a set; at least 1.</summary>
    public int matchCount;

    /// <summary>Scores of the left and the right side.</summary>
    public int scoreA, scoreB;

    /// <summary>Number of sets.</summary>
    public int state = 1;

    /// <summary>Sets won by the left and the right side.</summary>
    public int valueA, valueB;

    /// <summary>Seconds left at <see cref="lastChangeTime"/>.</summary>
    public short timeLeft;

    /// <summary>When the time was last set, in milliseconds of the client's clock.</summary>
    public long lastChangeTime;

    /// <summary>Not 0 would hide the scores, but nothing sets it.</summary>
    public sbyte flagByte;

    public void setScores(int kind, int a, int b) => (this.kind, scoreA, scoreB) = (kind, a, b);

    public void setValues(int kind, int a, int b) => (this.kind, valueA, valueB) = (kind, a, b);

    public void setTime(int kind, short seconds) => (this.kind, timeLeft, lastChangeTime) = (kind, seconds, GameCanvas.timeNow);
}
