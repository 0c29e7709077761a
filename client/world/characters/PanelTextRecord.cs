namespace Quorvane.World;

/// <summary>The player's current task, wrapped for the game panel.</summary>
public sealed class PanelTextRecord
{
    public short id;
    public int step;
    public string[] titleLines = [];
    public string[] detailLines = [];
    public string[] stepNames;

    /// <summary>What completes each step; -1 for no count.</summary>
    public short[] stepCounts;
    public short count;
    public string[] stepHints;

    public PanelTextRecord(short id, sbyte step, string title, string description, string[] stepNames, short[] stepCounts, short count, string[] stepHints)
    {
        this.id = id;
        this.step = step;
        this.stepNames = stepNames;
        this.stepCounts = stepCounts;
        this.count = count;
        this.stepHints = stepHints;
    }
}
