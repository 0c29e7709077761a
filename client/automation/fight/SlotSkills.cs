namespace Quorvane.Automation;

/// <summary>Uses the skills of chosen places of the key bar again and again, each at its own pace.</summary>
public static class SlotSkills
{
    /// <summary>The pace of a place that is used whenever its skill is ready.</summary>
    const int AsSoonAsReady = -1;

    /// <summary>In milliseconds; the first for skills that are always ready.</summary>
    const int ShortestDelay = 500, PauseBetweenSkills = 151;

    sealed class Slot
    {
        public readonly Switch isUsed = new();
        public int delay = AsSoonAsReady;
        public long lastUse;
    }

    static readonly Slot[] slots = [.. Enumerable.Range(0, 10).Select(_ => new Slot())];
    static long lastUse;

    public static void reset()
    {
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
        if (now - lastUse < PauseBetweenSkills || me.isDying() || TileMap.inMapSetC() || GameScreen.getInstance().isCharBusy() || me.getSkillFrames() != null)
            return;
        for (int i = 0; i < slots.Length; i++)
        {
            if (!slots[i].isUsed || GameScreen.keySkills[i] is not { isCooling: false } skill
                || now - slots[i].lastUse <= delayOf(slots[i], skill) || me.mp < GameScreen.manaCost(skill, me)
                || !(skill.template.isSelf() || skill.template.isOnDead() || AutoSkill.hasTargetInReach(skill)))
                continue;
            slots[i].lastUse = lastUse = now;
            AutoSkill.use(skill);
            return;
        }
    }

    static int delayOf(Slot slot, Skill skill) => skill.cooldownMs == 0 ? Math.Max(slot.delay, ShortestDelay) : slot.delay;

    // ---- menu

    static string? nameOf(int slot) => GameScreen.keySkills[slot]?.template.name;

    /// <summary>A place without a skill is left out.</summary>
    public static void openMenu() => new ActionMenu([.. Enumerable.Range(0, slots.Length)
        .Select(slot => ((Func<string?>)(() => nameOf(slot) is { } skill ? $"{skill}\n[{slot + 1}]\n" : null), (Action)(() => openSlot(slot))))]).open();

    static void openSlot(int slot) => new ActionMenu(
        (() => "Auto Sử Dụng\n" + state(slot), () => toggle(slot)),
        (() => "Nhập Delay\n[mili giây]", new NumberPrompt("Nhập delay", "mili giây", delay => setDelay(slot, delay), () => "Vui Lòng Nhập Lại Delay!").open)).open();

    static string state(int slot) => slots[slot].isUsed ? $"[{delayText(slot)}]" : "[STATUS: OFF]";

    static string delayText(int slot) => FormatUtil.formatThousands(slots[slot].delay) + " mili giây";

    static void toggle(int slot)
    {
        slots[slot].isUsed.toggle();
        slots[slot].delay = AsSoonAsReady;
        ModHub.report($"Auto {nameOf(slot)}" + (slots[slot].isUsed ? ": " + delayText(slot) : "\n[STATUS: OFF]"));
    }

    static void setDelay(int slot, int delay)
    {
        slots[slot].isUsed.isOn = true;
        slots[slot].delay = Math.Max(delay, 0);
        ModHub.report($"Auto {nameOf(slot)}: {delayText(slot)}");
    }
}
