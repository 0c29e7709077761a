namespace Quorvane.World;

/// <summary>The player's current task, wrapped for the game panel.</summary>
public sealed class PanelTextRecord
{
    public short id;
    public int step;
    public string[] titleLines;
    public string[] detailLines;
    public string[] stepNames;

    /// <summary>What completes each step; -1 for no count.</summary>
    public short[] stepCounts;
    public short count;

    /// <summary>What the player's character says when it reaches a step.</summary>
    public string[] stepHints;

    public PanelTextRecord(short id, sbyte step, string title, string description, string[] stepNames, short[] stepCounts, short count, string[] stepHints)
    {
        int width = GamePanel.panelWidth - 20;
        this.id = id;
        this.step = step;
        titleLines = TextFont.boldDarkGreen.splitFontArray(title, width);
        detailLines = TextFont.regularBlack.splitFontArray(description, width);
        this.stepNames = stepNames;
        this.stepCounts = stepCounts;
        this.count = count;
        this.stepHints = stepHints;
    }
}
