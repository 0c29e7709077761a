namespace Quorvane.Automation;

// The travel menu and its switches.
public sealed partial class AutoMap
{
    public const int ChooseGroup = 1, ToggleChicken = 2, ToggleBeans = 3, ToggleCapsule = 4, ToggleSaving = 5;
    const int ChooseMap = 6, Start = 7;

    const string ChickenRecord = "AutoMapIsEatChicken", BeansRecord = "AutoMapIsHarvestPean", CapsuleRecord = "AutoMapIsUseCsb", SavingRecord = "AutoMapIsSaveRms";

    public static readonly Switch eatChicken = new(startsOn: true), harvestBeans = new(), useCapsule = new(startsOn: true), saveSettings = new();

    /// <summary>As the player left them, if they were to be kept.</summary>
    public static void loadSettings()
    {
        saveSettings.isOn = RecordStore.loadInt(SavingRecord) == 1;
        if (!saveSettings)
            return;
        eatChicken.isOn = RecordStore.loadInt(ChickenRecord) != 0;
        useCapsule.isOn = RecordStore.loadInt(CapsuleRecord) != 0;
        harvestBeans.isOn = RecordStore.loadInt(BeansRecord) == 1;
    }

    static readonly Dictionary<int, Action<object?>> actions = new()
    {
        [ChooseGroup] = _ => showGroups(),
        [ChooseMap] = maps => showMaps((int[])maps!),
        [Start] = map => travelTo((int)map!),
        [ToggleChicken] = _ => toggle(eatChicken, "Ăn Đùi Gà", ChickenRecord),
        [ToggleBeans] = _ => toggle(harvestBeans, "Thu Đậu", BeansRecord),
        [ToggleCapsule] = _ => toggle(useCapsule, "Sử Dụng Capsule", CapsuleRecord),
        [ToggleSaving] = _ => toggleSaving(),
    };

    public void perform(int actionId, object? parameter)
    {
        if (actions.TryGetValue(actionId, out var action))
            action(parameter);
    }

    static void toggle(Switch setting, string name, string record)
    {
        ActionMenu.turn(name, setting);
        if (saveSettings)
            save(record, setting);
    }

    static void toggleSaving()
    {
        saveSettings.toggle();
        save(SavingRecord, saveSettings);
        if (saveSettings)
        {
            save(ChickenRecord, eatChicken);
            save(BeansRecord, harvestBeans);
            save(CapsuleRecord, useCapsule);
        }
        ModHub.report(ActionMenu.withStatus("Lưu Cài Đặt Auto Map", saveSettings));
    }

    static void save(string record, Switch setting) => RecordStore.saveInt(record, setting ? 1 : 0);

    static void showGroups()
    {
        var entries = new ObjectList<CommandButton>();
        foreach (var (caption, maps) in groups)
            if (maps.Any(isOffered))
                entries.addElement(new CommandButton(caption, gI(), ChooseMap, maps));
        GameCanvas.menu.open(entries, 3);
    }

    static void showMaps(int[] maps)
    {
        var entries = new ObjectList<CommandButton>();
        foreach (int map in maps.Where(isOffered))
            entries.addElement(new CommandButton(captionOf(map), gI(), Start, map));
        GameCanvas.menu.open(entries, 3);
    }

    /// <summary>Nobody visits the homes of the other peoples; a world may have one home for all.</summary>
    static bool isOffered(int map)
    {
        const int FirstHome = 21, LastHome = 23;
        int ownHome = FirstHome + Char.myCharacter().race;
        return TileMap.hasMap(map) && (map is < FirstHome or > LastHome || map == (TileMap.hasMap(ownHome) ? ownHome : FirstHome));
    }

    static string captionOf(int map) => map switch
    {
        113 => "Siêu hạng\n[113]",
        129 => TileMap.nameOf(map) + " 23\n[129]",
        _ => $"{TileMap.nameOf(map)}\n[{map}]",
    };
}
