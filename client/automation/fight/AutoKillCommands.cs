using System.Globalization;
using static Quorvane.Automation.AutoKillConfig;

namespace Quorvane.Automation;

/// <summary>The chat lines that set up the training.</summary>
static class AutoKillCommands
{
    const short Gem = 77, Ruby = 861;
    const int UsualBeanPercent = 20;
    const string OnlyItem = "danh sách chỉ tự động nhặt item: ", BlockedItem = "danh sách không tự động nhặt item: ";
    const string OnlyType = "danh sách chỉ tự động nhặt loại item: ", BlockedType = "danh sách không tự động nhặt loại item: ";
    const string UsedSkill = "danh sách skill sử dụng tự động đánh quái skill: ";

    /// <summary>Each says whether the line was its own. The first that takes it wins: a keyword may begin with another one.</summary>
    public static readonly Func<string, bool>[] all =
    [
        word("add", toggleFocus),
        word("addd", toggleKindOfFocus),
        word("anhat", followPickup),
        word("itm", () => turn(skipOthersItems, "Lọc không nhặt vật phẩm của người khác: ")),
        word("sln", () => turn(limitPickTries, $"Giới hạn số lần nhặt là {pickTryLimit}: ")),
        number<int>("sln", setTryLimit),
        number<short>("addi", id => toggleItem(onlyItemIds, id, OnlyItem)),
        word("blocki", blockFocus),
        number<short>("blocki", id => toggleItem(blockedItemIds, id, BlockedItem)),
        number<sbyte>("addti", type => toggle(onlyItemTypes, type, OnlyType + type)),
        number<sbyte>("blockti", type => toggle(blockedItemTypes, type, BlockedType + type)),
        word("clri", clearItems),
        word("cnn", pickGemsOnly),
        word("ts", () => turn(trainingOn, "Tự động đánh quái: ")),
        word("nsq", () => turn(avoidSuperMobs, "Tàn sát né siêu quái: ")),
        number<int>("addm", toggleMob),
        number<int>("addtm", toggleMobKind),
        word("clrm", clearMobs),
        word("skill", () => toggleSkill(Char.myCharacter().mySkill?.template)),
        number<int>("skill", place => toggleSkill(Char.myCharacter().charClass?.skills.ElementAtOrDefault(place - 1))),
        number<sbyte>("skillid", id => toggle(skillIds, id, UsedSkill + id)),
        word("clrs", clearSkills),
        word("abf", useUsualBeanPercents),
        number<int>("abf", hp => setBeanPercents(hp, 0)),
        twoNumbers("abf", setBeanPercents),
        word("vdh", () => turn(crossTerrain, "Tự động đánh quái vượt địa hình: ")),
    ];

    // ---- how a line is read

    static Func<string, bool> word(string keyword, Action run) => text =>
    {
        if (text != keyword)
            return false;
        run();
        return true;
    };

    /// <summary>The number follows the keyword at once.</summary>
    static Func<string, bool> number<T>(string keyword, Action<T> run) where T : struct, ISpanParsable<T> => text =>
    {
        if (!text.StartsWith(keyword, StringComparison.Ordinal) || !T.TryParse(text.AsSpan(keyword.Length), CultureInfo.InvariantCulture, out T value))
            return false;
        run(value);
        return true;
    };

    static Func<string, bool> twoNumbers(string keyword, Action<int, int> run) => text =>
    {
        if (!text.StartsWith(keyword, StringComparison.Ordinal) || text[keyword.Length..].Split(' ') is not [var first, var second, ..]
            || !int.TryParse(first, out int a) || !int.TryParse(second, out int b))
            return false;
        run(a, b);
        return true;
    };

    // ---- what it changes

    static void turn(Switch it, string report)
    {
        it.toggle();
        ModHub.report(report + OnOffText.onOff(it));
    }

    /// <summary>The hub has heard the same line, and turned "Auto Nhặt" by it.</summary>
    static void followPickup()
    {
        pickWhileTraining.isOn = AutoPickup.enabled;
        ModHub.report("Auto nhặt của tàn sát: " + OnOffText.onOff(pickWhileTraining));
    }

    /// <summary>Onto the list, or off it when it is there already.</summary>
    static void toggle<T>(List<T> list, T value, string what, string added = "Đã thêm vào ", string removed = "Đã xoá khỏi ")
    {
        bool wasListed = list.Remove(value);
        if (!wasListed)
            list.Add(value);
        ModHub.report((wasListed ? removed : added) + what);
    }

    /// <summary>An unknown kind changes nothing.</summary>
    static void toggleItem(List<short> list, short id, string what)
    {
        if (ItemTemplates.get(id) is { } template)
            toggle(list, id, $"{what}{template.name}[{id}]");
    }

    static void toggleMob(int id) => toggle(mobIds, id, "mob: " + id, "Đã thêm ", "Đã xoá ");

    static void toggleMobKind(int id)
    {
        if (Monster.templates.ElementAtOrDefault(id) is { } template)
            toggle(mobTemplateIds, id, $"loại mob: {template.name}[{id}]", "Đã thêm ", "Đã xoá ");
    }

    static void toggleSkill(SkillTemplate? skill)
    {
        if (skill != null)
            toggle(skillIds, skill.id, $"{UsedSkill}{skill.name}[{skill.id}]");
    }

    static void toggleFocus()
    {
        var me = Char.myCharacter();
        if (me.mobFocus is { } monster)
            toggleMob(monster.mobId);
        else if (me.itemFocus is { } item)
            toggleItem(onlyItemIds, item.template.id, OnlyItem);
        else
            askForFocus();
    }

    static void toggleKindOfFocus()
    {
        var me = Char.myCharacter();
        if (me.mobFocus is { } monster)
            toggleMobKind(monster.templateId);
        else if (me.itemFocus is { } item)
            toggle(onlyItemTypes, item.template.type, OnlyType.TrimEnd() + item.template.type);
        else
            askForFocus();
    }

    static void askForFocus() => ModHub.report("Cần trỏ vào quái hay vật phẩm cần thêm vào danh sách");

    static void blockFocus()
    {
        if (Char.myCharacter().itemFocus is { } item)
            toggleItem(blockedItemIds, item.template.id, BlockedItem);
        else
            ModHub.report("Cần trỏ vào vật phẩm cần chặn khi auto nhặt");
    }

    static void setTryLimit(int limit)
    {
        pickTryLimit = limit;
        ModHub.report("Số lần nhặt giới hạn là: " + limit);
    }

    static void clearItems()
    {
        resetItems();
        ModHub.report("Danh sách lọc item đã được đặt lại mặc định");
    }

    static void pickGemsOnly()
    {
        resetItems();
        onlyItemIds.AddRange([Gem, Ruby]);
        ModHub.report("Đã cài đặt chỉ nhặt ngọc (của tàn sát)");
    }

    static void clearMobs()
    {
        mobIds.Clear();
        mobTemplateIds.Clear();
        ModHub.report("Đã xoá danh sách đánh quái");
    }

    static void clearSkills()
    {
        resetSkills();
        ModHub.report("Đã đặt danh sách skill sử dụng tự động đánh quái về mặc định");
    }

    /// <summary>Beans that are off stay off.</summary>
    static void useUsualBeanPercents()
    {
        if (beanHpPercent == 0 && beanMpPercent == 0)
            ModHub.report("Tự động sử dụng đậu thần: Tắt");
        else
            setBeanPercents(UsualBeanPercent, UsualBeanPercent);
    }

    static void setBeanPercents(int hp, int mp)
    {
        (beanHpPercent, beanMpPercent) = (hp, mp);
        ModHub.report($"Tự động sử dụng đậu thần khi HP dưới {hp}%{(mp == 0 ? "" : $", MP dưới {mp}%")}");
    }
}
