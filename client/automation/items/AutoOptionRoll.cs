namespace Quorvane.Automation;

/// <summary>Would roll an item's option again until it is at its highest; no request that does so is known.</summary>
public sealed class AutoOptionRoll : IActionListener
{
    /// <summary>The parameter is the option's text.</summary>
    public const int StartAction = 4;

    static readonly AutoOptionRoll instance = new();

    public static AutoOptionRoll getInstance() => instance;

    public void perform(int actionId, object? parameter)
    {
        if (actionId == StartAction)
            ModHub.report($"Máy chủ chưa hỗ trợ mở max: {parameter}");
    }
}
