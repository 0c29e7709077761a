namespace Quorvane.World;

/// <summary>One row of the own character's reward list.</summary>
public sealed class CharTextEntry
{
    public string title = "";
    public string detail = "";
    public int reward;
    public bool isDone;
    public bool isClaimed;

    public string rewardText => field ??= reward + " " + TextTable.ruby;
    public string doneText => field ??= TextTable.completeReward + rewardText;
}
