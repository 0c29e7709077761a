namespace Quorvane.Automation;

/// <summary>The spine of the automation layer: it listens to the game and calls the features.</summary>
public static class ModHub
{
    /// <summary>All features, in the order of their steps.</summary>
    public static readonly Feature[] features =
    [
        new("Auto Up Đệ", DiscipleCare.update, DiscipleCare.autoDisciple),
        new("Auto Map", AutoMap.update, AutoMap.running) { endJob = AutoMap.endJourney },
        new("Auto Hồi Sinh", AutoReviveAndPickup.update, AutoReviveAndPickup.autoRevive),
        new("Auto Skill", AutoSkill.update, AutoSkill.autoAttack, AutoSkill.attackForDisciple, AutoSkill.switchTargets) { forgetHero = AutoSkill.targetList.removeAllElements },
        new("Auto Đậu", AutoBean.update, AutoBean.eating, AutoBean.asking, AutoBean.giving, AutoBean.harvesting),
        new("Tàn Sát", AutoTraining.update, AutoKillConfig.trainingOn) { endJob = AutoTraining.reset },
        new("Auto dùng item", AutoItemUse.update, AutoItemUse.enabled) { forgetHero = AutoItemUse.items.Clear },
        new("Tự động chat", AutoChat.update, AutoChat.enabled) { forgetHero = static () => AutoChat.enabled.isOn = false },
        new("Danh Sách Người Chơi", PlayerListOverlay.update, ModFlags.showPlayerList),
        new("Mua bán hàng loạt", ItemActionQueue.update, ItemActionQueue.working) { endJob = ItemActionQueue.reset },
        new("Auto Nhặt", AutoPickup.update, AutoPickup.enabled),
        new("Auto VQMM", AutoLuckyWheel.update, AutoLuckyWheel.turning) { endJob = AutoLuckyWheel.forgetWheel },
        new("Ép Sao", BagLookup.update, BagLookup.armed) { endJob = BagLookup.reset },
        new("Mở max", AutoOptionRoll.update, AutoOptionRoll.rolling) { endJob = AutoOptionRoll.reset },
    ];

    public static readonly Switch showBossNotices = new(startsOn: true);
    /// <summary>The last five notices of bosses that appeared.</summary>
    public static readonly ObjectList<BossNotice> bossNotices = new();

    /// <summary>Who played last, and on which server.</summary>
    static (string host, int port, int charId) lastHero;

    /// <summary>From here on the automation hears what happens in the game.</summary>
    public static void listen()
    {
        AutoMap.loadSettings();
        AutoBean.loadSettings();
        // both would choose whom to strike
        AutoSkill.switchTargets.keepApartFrom(AutoSkill.autoAttack, AutoKillConfig.trainingOn);

        GameEvents.step += update;
        GameEvents.touch += updateTouch;
        GameEvents.mapTap += PlayerListOverlay.takeTap;
        GameEvents.keyTyped += updateKey;
        GameEvents.hudPaint += ModHud.paint;
        GameEvents.lineTyped += chatCommand;
        GameEvents.chatSending += AutoKillConfig.parseCommand;
        GameEvents.serverNotice += takeBossNotice;
        GameEvents.saleQuestion += ItemActionQueue.confirmSale;
        GameEvents.notice += XMapHooks.onInfo;
        GameEvents.notice += AutoLuckyWheel.gI().onNotice;
        GameEvents.notice += ItemActionQueue.onNotice;
        GameEvents.monsterStep += AutoKillConfig.onMonsterUpdate;
        GameEvents.monsterDeath += AutoKillConfig.onMonsterDie;
        GameEvents.discipleCall += DiscipleCare.onDiscipleCall;
        GameEvents.discipleCall += AutoSkill.onDiscipleCall;
        GameEvents.teleportList += XMapHooks.onTeleportList;
        GameEvents.talk += AutoOptionRoll.onTalk;
        GameEvents.talkAnswer += AutoOptionRoll.keepsAnswer;
        GameEvents.specialSkillAsked += AutoOptionRoll.onSkillAsked;
        GameEvents.specialSkillTold += AutoOptionRoll.onSkillTold;
        GameEvents.heroEntered += onHeroEntered;
        GameEvents.heroLeft += onHeroLeft;
    }

    static void onHeroLeft()
    {
        foreach (var feature in features)
            feature.endJob?.Invoke();
        PlayersTurn.reset();
        bossNotices.removeAllElements();
    }

    static void onHeroEntered(Char me)
    {
        var hero = (GameMidlet.host, GameMidlet.port, me.charId);
        if (hero == lastHero)
            return;
        lastHero = hero;
        foreach (var feature in features)
            feature.forgetHero?.Invoke();
    }

    public static void update()
    {
        PlayersTurn.beforeFeatures();
        foreach (var feature in features)
            feature.update();
        PlayersTurn.afterFeatures();
    }

    /// <summary>What lies on the screen takes its taps before the game sees them.</summary>
    static void updateTouch()
    {
        QuickButtonBar.updateTouch();
        ModHud.updateTouch();
    }

    /// <summary>The hotkeys; a phone has none.</summary>
    public static void updateKey()
    {
        if (!Main.isPC)
            return;
        foreach (var command in ModCommands.all)
        {
            if (command.key == 0 || command.key != GameCanvas.lastPrintableKey)
                continue;
            Input.takePrintableKey();
            command.perform();
            return;
        }
    }

    /// <summary>Every line from the chat box; it goes its usual way afterwards.</summary>
    public static void chatCommand(string text)
    {
        AutoChat.chatCommand(text);
        foreach (var command in ModCommands.all)
            if (command.chatLine == text)
                command.perform();
        if (text.StartsWith("k ", StringComparison.Ordinal) && sbyte.TryParse(text.Split(' ')[1], out sbyte zone) && zone >= 0)
            RequestSender.gI().changeZone(zone);
    }

    /// <summary>After a prompt: the chat box is for chat again.</summary>
    public static void resetChatPopup()
    {
        var popup = ChatInputPopup.getInstance();
        popup.labelForChat();
        popup.isOpen = false;
        popup.listener = GameScreen.getInstance();
    }

    /// <summary>One line to the player; it may begin with a colour like "|5|".</summary>
    public static void report(string text) => GameScreen.infoBubbleA.addInfo(text, 0);

    static bool takeBossNotice(string text)
    {
        if (BossNotice.read(text) is not { } notice)
            return false;
        bossNotices.addElement(notice);
        if (bossNotices.size() > 5)
            bossNotices.removeElementAt(0);
        return true;
    }

    public static void reset()
    {
        foreach (var feature in features)
            feature.reset();
        lastHero = default;
        showBossNotices.reset();
        bossNotices.removeAllElements();
    }
}
