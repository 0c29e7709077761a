namespace Quorvane.Automation;

/// <summary>The spine of the automation layer: it listens to the game and calls the features.</summary>
public static class ModHub
{
    /// <summary>All features, in the order of their steps.</summary>
    public static readonly Feature[] features =
    [
        new("Auto Up Đệ", DiscipleCare.update, DiscipleCare.autoDisciple),
        new("Auto Map", AutoMap.update, AutoMap.running),
        new("Auto Hồi Sinh", AutoReviveAndPickup.update, AutoReviveAndPickup.autoRevive),
        new("Auto Skill", AutoSkill.update, AutoSkill.autoAttack, AutoSkill.attackForDisciple, AutoSkill.switchTargets),
        new("Auto Đậu", AutoBean.update, AutoBean.eating, AutoBean.asking, AutoBean.giving, AutoBean.harvesting),
        new("Tàn Sát", AutoTraining.update, AutoKillConfig.trainingOn),
        new("Auto dùng item", AutoItemUse.update, AutoItemUse.enabled),
        new("Tự động chat", AutoChat.update, AutoChat.enabled),
        new("Danh Sách Người Chơi", PlayerListOverlay.update, ModFlags.showPlayerList),
        new("Mua bán hàng loạt", ItemActionQueue.update, ItemActionQueue.working),
        new("Auto Nhặt", AutoPickup.update, AutoPickup.enabled),
    ];

    /// <summary>The last five notices of bosses that appeared.</summary>
    public static readonly ObjectList<BossNotice> bossNotices = new();

    /// <summary>From here on the automation hears what happens in the game.</summary>
    public static void listen()
    {
        GameEvents.step += update;
        GameEvents.input += updateKey;
        GameEvents.hudPaint += ModHud.paint;
        GameEvents.lineTyped += chatCommand;
        GameEvents.chatSending += AutoKillConfig.parseCommand;
        GameEvents.serverNotice += takeBossNotice;
        GameEvents.notice += XMapHooks.onInfo;
        GameEvents.notice += AutoLuckyWheel.gI().onNotice;
        GameEvents.monsterStep += AutoKillConfig.onMonsterUpdate;
        GameEvents.monsterDeath += AutoKillConfig.onMonsterDie;
        GameEvents.discipleCall += DiscipleCare.onDiscipleCall;
        GameEvents.discipleCall += AutoSkill.onDiscipleCall;
        GameEvents.teleportList += XMapHooks.onTeleportList;
    }

    public static void update()
    {
        foreach (var feature in features)
            feature.update();
    }

    public static void updateKey() { }
    public static void chatCommand(string text) { }

    /// <summary>One line to the player; it may begin with a colour like "|5|".</summary>
    public static void report(string text) => GameScreen.infoBubbleA.addInfo(text, 0);

    static bool takeBossNotice(string text)
    {
        if (!text.StartsWith("boss", StringComparison.Ordinal) && !text.StartsWith("Boss", StringComparison.Ordinal)
            && !text.StartsWith("BOSS", StringComparison.Ordinal))
            return false;
        bossNotices.addElement(new BossNotice(text));
        if (bossNotices.size() > 5)
            bossNotices.removeElementAt(0);
        return true;
    }

    public static void reset()
    {
        foreach (var feature in features)
            feature.reset();
        bossNotices.removeAllElements();
    }
}
