namespace Quorvane.Game;

/// <summary>A battle between two sides, as the server reports it.</summary>
public sealed class WarInfo
{
    /// <summary>The map where it is fought.</summary>
    public short mapId;

    public string leftName = "", rightName = "";

    /// <summary>Kinds of team colour, as the panel's fonts know them.</summary>
    public int leftColor = 4, rightColor = 6;

    /// <summary>The score that wins a set; at least 1.</summary>
    public int maxScore;
    public int leftScore, rightScore;
    public int sets, leftSetsWon, rightSetsWon;

    /// <summary>Seconds left at <see cref="lastChangeTime"/>.</summary>
    public short timeLeft;

    /// <summary>When the time was last set, in milliseconds of the client's clock.</summary>
    public long lastChangeTime;
}
