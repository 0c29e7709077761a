namespace Quorvane.Automation;

/// <summary>Settings of automatic training; chat lines change them.</summary>
public static class AutoKillConfig
{
    static readonly sbyte[] defaultSkillIds = [0, 2, 17, 4, 13];
    static readonly short[] defaultBlockedItemIds = [225, 353, 354, 355, 356, 357, 358, 359, 360, 362];

    public static readonly Switch trainingOn = new();
    public static readonly Switch avoidSuperMobs = new();
    /// <summary>The way to a monster leads over the highest ground in between.</summary>
    public static readonly Switch crossTerrain = new(startsOn: true);
    /// <summary>What is fetched may be anything that the lists here allow, not only what "Auto Nhặt" accepts.</summary>
    public static readonly Switch pickWhileTraining = new();
    public static readonly Switch skipOthersItems = new(startsOn: true);
    public static readonly Switch limitPickTries = new(startsOn: true);
    public static int pickTryLimit = 10;

    /// <summary>Monsters on the map and kinds of monsters to attack; both empty: any.</summary>
    public static readonly List<int> mobIds = [], mobTemplateIds = [];
    public static readonly List<sbyte> skillIds = [.. defaultSkillIds];

    /// <summary>When filled, only these are picked up.</summary>
    public static readonly List<short> onlyItemIds = [];
    public static readonly List<sbyte> onlyItemTypes = [];
    public static readonly List<short> blockedItemIds = [.. defaultBlockedItemIds];
    public static readonly List<sbyte> blockedItemTypes = [];

    /// <summary>A bean is eaten at or below these; 0 is off.</summary>
    public static int beanHpPercent, beanMpPercent;

    /// <summary>Whether the chat text was a command for the automation; such a text is not sent.</summary>
    public static bool parseCommand(string text)
    {
        foreach (var command in AutoKillCommands.all)
            if (command(text))
                return true;
        return false;
    }

    /// <summary>The eleventh death of a plain monster calls a super monster; that one counts anew.</summary>
    const int DeathsInARound = 11;

    public static void onMonsterUpdate(Monster monster)
    {
        if (monster.eliteLevel != 0)
            monster.dieCount = 0;
    }

    public static void onMonsterDie(Monster monster)
    {
        if (monster.isGone())
            return;
        monster.lastDieTime = SystemUtil.currentTimeMillis();
        monster.dieCount = (monster.dieCount + 1) % DeathsInARound;
    }

    public static void reset()
    {
        foreach (Switch it in (ReadOnlySpan<Switch>)[avoidSuperMobs, crossTerrain, pickWhileTraining, skipOthersItems, limitPickTries])
            it.reset();
        pickTryLimit = 10;
        mobIds.Clear();
        mobTemplateIds.Clear();
        resetSkills();
        resetItems();
        beanHpPercent = beanMpPercent = 0;
    }

    internal static void resetSkills()
    {
        skillIds.Clear();
        skillIds.AddRange(defaultSkillIds);
    }

    internal static void resetItems()
    {
        onlyItemIds.Clear();
        onlyItemTypes.Clear();
        blockedItemTypes.Clear();
        blockedItemIds.Clear();
        blockedItemIds.AddRange(defaultBlockedItemIds);
    }
}
