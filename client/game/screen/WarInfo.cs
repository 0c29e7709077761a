namespace Quorvane.Game;

/// <summary>A battle between two sides, as the server reports it.</summary>
public sealed class WarInfo
{
    public int kind;

    /// <summary>The score that wins a set; at least 1.</summary>
    public int matchCount;

    /// <summary>Scores of the left and the right side.</summary>
    public int scoreA;
    public int scoreB;

    /// <summary>Flag colours of the left and the right side.</summary>
    public int const4 = 4;
    public int const6 = 6;

    /// <summary>Number of sets.</summary>
    public int state = 1;

    /// <summary>Sets won by the left and the right side.</summary>
    public int valueA;
    public int valueB;

    /// <summary>Names of the left and the right side.</summary>
    public string title = "";
    public string text = "";

    /// <summary>The map where it is fought.</summary>
    public short warId;

    /// <summary>Seconds left at <see cref="lastChangeTime"/>.</summary>
    public short timeLeft;

    public short extraShort;
    public short flag = 1;

    /// <summary>Not 0: the battle is over.</summary>
    public sbyte flagByte;

    /// <summary>When the time was last set, in milliseconds of the client's clock.</summary>
    public long lastChangeTime;

    public ObjectList<object> entries = new();

    public void setValues(int kind, int a, int b) => (this.kind, valueA, valueB) = (kind, a, b);

    public void setScores(int kind, int a, int b) => (this.kind, scoreA, scoreB) = (kind, a, b);

    public void setTime(int kind, short seconds) => (this.kind, timeLeft, lastChangeTime) = (kind, seconds, GameCanvas.timeNow);
}
