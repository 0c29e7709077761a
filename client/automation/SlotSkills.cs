namespace Quorvane.Automation;

/// <summary>Uses the skills of chosen places of the key bar again and again, each at its own pace.</summary>
public sealed class SlotSkills : IActionListener
{
    /// <summary>The pace of a place that is used whenever its skill is ready.</summary>
    const int AsSoonAsReady = -1;

    /// <summary>In milliseconds; the first for skills that are always ready.</summary>
    const int ShortestDelay = 500, PauseBetweenSkills = 151;

    public const int ShowSlots = 14;
    const int ShowSlot = 10, Toggle = 11;

    static SlotSkills? instance;

    sealed class Slot
    {
        public readonly Switch isUsed = new();
        public int delay = AsSoonAsReady;
        public long lastUse;
    }

    static readonly Slot[] slots = [.. Enumerable.Range(0, 10).Select(_ => new Slot())];
    static long lastUse;

    public static SlotSkills getInstance() => instance ??= new();

    public static void reset()
    {
        instance = null;
        lastUse = 0;
        foreach (Slot slot in slots)
        {
            slot.isUsed.reset();
            (slot.delay, slot.lastUse) = (AsSoonAsReady, 0);
        }
    }

    public static void update()
    {
        var me = Char.myCharacter();
        long now = SystemUtil.currentTimeMillis();
        if (now - lastUse < PauseBetweenSkills || me.isDying() || TileMap.inMapSetC() || GameScreen.getInstance().isCharBusy())
            return;
        for (int i = 0; i < slots.Length; i++)
        {
            if (!slots[i].isUsed || GameScreen.keySkills[i] is not { isCooling: false } skill
                || now - slots[i].lastUse <= delayOf(slots[i], skill) || me.mp < GameScreen.manaCost(skill, me))
                continue;
            slots[i].lastUse = lastUse = now;
            AutoSkill.use(skill);
            return;
        }
    }

    static int delayOf(Slot slot, Skill skill) => skill.cooldownMs == 0 ? Math.Max(slot.delay, ShortestDelay) : slot.delay;

    // ---- menu

    public void perform(int actionId, object? parameter)
    {
        if (actionId == ShowSlots)
            showSlots();
        else if (actionId == ShowSlot)
            showSlot((int)parameter!);
        else if (actionId == Toggle)
            toggle((int)parameter!);
    }

    static string nameOf(int slot) => GameScreen.keySkills[slot]?.template.name ?? "Không Có";

    static void showSlots()
    {
        var entries = new ObjectList<CommandButton>();
        for (int i = 0; i < slots.Length; i++)
            if (GameScreen.keySkills[i] != null || slots[i].isUsed)
                entries.addElement(new CommandButton($"{nameOf(i)}\n[{i + 1}]\n", getInstance(), ShowSlot, i));
        GameCanvas.menu.open(entries, 3);
    }

    static void showSlot(int slot)
    {
        var entries = new ObjectList<CommandButton>();
        entries.addElement(new CommandButton("Auto Sử Dụng\n" + (slots[slot].isUsed ? $"[{delayText(slot)}]" : "[STATUS: OFF]"), getInstance(), Toggle, slot));
        GameCanvas.menu.open(entries, 3);
    }

    static string delayText(int slot) => FormatUtil.formatThousands(slots[slot].delay) + " mili giây";

    static void toggle(int slot)
    {
        slots[slot].isUsed.toggle();
        slots[slot].delay = AsSoonAsReady;
        ModHub.report($"Auto {nameOf(slot)}" + (slots[slot].isUsed ? ": " + delayText(slot) : "\n[STATUS: OFF]"));
    }
}
