using System.Text.Json.Serialization;

namespace Quorvane.Practice;

/// <summary>Equal items in one slot, or one thing to wear with all that a smith has done to it.</summary>
public sealed record Stack(int item, int quantity)
{
    const int PercentPerLevel = 12, PercentPerStar = 5;

    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)] public int level { get; init; }
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)] public int stars { get; init; }
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)] public int starSlots { get; init; }

    internal ItemKind kind => Items.find(item);

    /// <summary>All that the client shows of it; levels and stars make its values grow.</summary>
    internal IEnumerable<(int option, int value)> options()
    {
        foreach (var (option, value) in kind.effects)
            yield return (option, grown(option, value));
        foreach (var (option, value) in new[] { (ItemOptions.Level, level), (ItemOptions.Stars, stars), (ItemOptions.StarSlots, starSlots) })
            if (value > 0)
                yield return (option, value);
    }

    internal int effect(int option) => kind.effects.Where(effect => effect.option == option).Sum(effect => grown(option, effect.value));

    /// <summary>At least 1 more with each level and star, also for the weakest piece.</summary>
    int grown(int option, int value) =>
        option is ItemOptions.Rare or (>= ItemOptions.EmberSeal and <= ItemOptions.LeafSeal) ? value : Math.Max(value + level + stars, value * (100 + level * PercentPerLevel + stars * PercentPerStar) / 100);
}
