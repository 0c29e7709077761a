namespace Quorvane.Game;

/// <summary>Menu and button actions, invitations and chat.</summary>
public sealed partial class GameScreen
{
    delegate void ScreenAction(GameScreen screen, object? parameter);

    /// <summary>By the action id that a command carries. Those that stand as plain numbers have no button.</summary>
    static readonly Dictionary<int, ScreenAction> actions = new()
    {
        [1] = static (_, _) => GameCanvas.endDlg(),
        [2001] = static (_, _) => GameCanvas.endDlg(),
        [12001] = static (_, _) => GameCanvas.endDlg(),
        [2] = static (_, _) => GameCanvas.menu.drop(),
        [110004] = static (_, _) => GameCanvas.menu.drop(),

        // invitations and what other players can be asked
        [ScreenCommand.AcceptDuel] = static (s, p) => s.answerInvite(Char.PkDuel, p),
        [ScreenCommand.AcceptPractice] = static (s, p) => s.answerInvite(Char.PkPractice, p),
        [ScreenCommand.Duel] = static (_, p) => { WaitBox.startWait(); RequestSender.gI().duelAction(0, Char.PkDuel, ((Char)p!).charId); },
        [ScreenCommand.Practice] = static (_, p) => RequestSender.gI().duelAction(0, Char.PkPractice, ((Char)p!).charId),
        [2006] = static (_, _) => withFocus(static c => RequestSender.gI().duelAction(2, Char.PkPractice, c.charId)),
        [ScreenCommand.Refuse] = static (s, _) => s.endInvitation(isAccepted: false),
        [ScreenCommand.MakeFriend] = static (_, p) => RequestSender.gI().addFriend(1, ((Char)p!).charId),
        [ScreenCommand.Trade] = static (_, p) => RequestSender.gI().trade(0, ((Char)p!).charId, -1, -1),
        [ScreenCommand.AcceptTrade] = static (s, p) => s.acceptTrade(p),
        [ScreenCommand.Inspect] = static (s, _) => s.inspectFocus(),
        [ScreenCommand.ServerChoice] = static (_, p) => chooseServerCommand(((Char, int))p!),
        [ScreenCommand.AcceptClan] = static (s, p) => s.answerPairInvite(1, p),
        [ScreenCommand.RefuseClan] = static (s, p) => s.answerPairInvite(2, p),
        [ScreenCommand.InviteToClan] = static (_, p) => RequestSender.gI().answerInvite(0, ((Char)p!).charId, -1, -1),

        // the own character
        [ScreenCommand.ActOnArrival] = static (s, p) => s.actOnArrival(p as MovePoint),
        [ScreenCommand.PickUpOnArrival] = static (s, p) => s.pickUpOnArrival(((ItemMap, MovePoint))p!),
        [ScreenCommand.FindFocus] = static (_, _) => Char.myCharacter().findFocus(),
        [ScreenCommand.AnswerNpc] = static (_, p) => answerNpc((Npc)p!),
        [11059] = static (s, _) => s.useTouchedSkill(),
        [11067] = static (_, _) => changeZone(),
        [ScreenCommand.PlaceOnTouchBar] = static (_, p) => assignSkill((object[])p!, touchBar: true),
        [ScreenCommand.PlaceOnKeyBar] = static (_, p) => assignSkill((object[])p!, touchBar: false),
        [ScreenCommand.UseSkill] = static (s, p) => s.useSkillOn(((Char, Skill))p!),

        // death
        [ScreenCommand.FallenMenu] = static (s, _) => s.showOptionMenu(),
        [ScreenCommand.FallenChoices + 2] = static (_, _) => RequestSender.gI().returnHome(),
        [ScreenCommand.FallenChoices + 3] = static (_, _) => RequestSender.gI().revive(),

        // panel and other screens
        [ScreenCommand.OpenPanel] = static (s, _) => s.openMainPanel(),
        [110001] = static (s, _) => s.openMainPanel(),
        [12000] = static (_, _) => RequestSender.gI().clanEdit(1, -1, ""),
        [12005] = static (_, _) => openServerPick(),
        [12006] = static (_, _) => changeServer(),
        [2007] = static (_, _) => quit(),
        [ScreenCommand.FuseForever] = static (_, _) => fuseForever(),
    };

    public CountdownDialog? inviteDialog;
    readonly List<CountdownDialog> waitingInvitations = [];
    public static int selectedZone;
    /// <summary>The chat box was opened from here and stays open after a line.</summary>
    public static bool chatInputOpen;

    public void perform(int actionId, object? parameter)
    {
        DebugLog.log("PERFORM WITH ID = " + actionId);
        if (actions.TryGetValue(actionId, out var action))
            action(this, parameter);
    }

    static void withFocus(Action<Char> act)
    {
        if (Char.myCharacter().charFocus is { } focus)
            act(focus);
    }

    void answerInvite(int kind, object? parameter)
    {
        endInvitation(isAccepted: true);
        GameCanvas.endDlg();
        RequestSender.gI().duelAction(1, kind, parameter is Char c ? c.charId : -1);
        if (kind == Char.PkDuel && parameter is Char)
            RequestSender.gI().charMove();
    }

    void acceptTrade(object? parameter)
    {
        endInvitation(isAccepted: true);
        GameCanvas.endDlg();
        if (parameter is Char c)
            RequestSender.gI().trade(1, c.charId, -1, -1);
    }

    void answerPairInvite(int answer, object? parameter)
    {
        GameCanvas.endDlg();
        if (parameter is IntPair pair)
            RequestSender.gI().answerInvite(answer, -1, pair.clanId, pair.otherId);
        endInvitation(isAccepted: answer == 1);
    }

    /// <summary>Opens the panel with what the player in focus can be asked.</summary>
    void inspectFocus()
    {
        if (Char.myCharacter().charFocus is not { } focus)
            return;
        WaitBox.startWait();
        showPlayerMenu(focus);
        openPlayerPanel(focus);
    }

    static void chooseServerCommand((Char whom, int choice) command)
    {
        WaitBox.startWait();
        RequestSender.gI().choosePlayerCommand(command.whom.charId, command.choice);
    }

    /// <summary>Somebody else may have come into focus while the list was open.</summary>
    void useSkillOn((Char whom, Skill skill) command)
    {
        if (findChar(command.whom.charId) is not { } whom)
            return;
        Char.myCharacter().focusObject(whom);
        selectSkill(command.skill);
    }

    void actOnArrival(MovePoint? start)
    {
        if (!Char.myCharacter().isStillAt(start))
            doFire(attackOnly: true);
    }

    void pickUpOnArrival((ItemMap item, MovePoint start) walk)
    {
        if (itemsOnMap.contains(walk.item) && !Char.myCharacter().isStillAt(walk.start))
            pickUp(walk.item);
    }

    /// <summary>The chosen line of an NPC's menu; a question about an item asks for that item instead.</summary>
    static void answerNpc(Npc npc)
    {
        OverlayEffect.topEffects.removeAllElements();
        OverlayEffect.mainEffects.removeWhere(static effect => effect is not MonsterShot);
        int choice = GameCanvas.menu.selected;
        if (npc.linkedId == 0)
        {
            int person = npc.npcTemplate?.id ?? npc.charId;
            RequestSender.gI().confirmMenu(person, choice);
            GameEvents.talk.tell((person, choice));
        }
        else if (choice == 0)
            RequestSender.gI().pickItem(npc.linkedId);
    }

    void useTouchedSkill()
    {
        selectSkill((uint)selectedSkillSlot < (uint)touchSkills.Length ? touchSkills[selectedSkillSlot] : null);
        center = null;
    }

    static void changeZone()
    {
        if (selectedZone == TileMap.zoneId)
        {
            infoBubbleA.addInfo(TextTable.alreadyInZone, 0);
            return;
        }
        RequestSender.gI().changeZone(selectedZone);
        WaitBox.startWait();
    }

    /// <summary>The argument is a skill and the slot as text.</summary>
    static void assignSkill(object[] argument, bool touchBar)
    {
        var skill = (Skill)argument[0];
        int slot = int.Parse((string)argument[1], System.Globalization.CultureInfo.InvariantCulture);
        if (!touchBar)
        {
            placeKeySkill(skill, slot);
            sendKeySkills();
            return;
        }
        for (int i = 0; i < touchSkills.Length; i++)
            if (touchSkills[i] == skill)
                touchSkills[i] = null;
        touchSkills[slot] = skill;
        sendTouchSkills();
    }

    public static void placeKeySkill(Skill skill, int slot)
    {
        for (int i = 0; i < keySkills.Length; i++)
            if (keySkills[i]?.template.id == skill.template.id)
                keySkills[i] = null;
        keySkills[slot] = skill;
    }

    public static void sendKeySkills() => sendBar(keySkills);
    public static void sendTouchSkills() => sendBar(touchSkills);

    static void sendBar(Skill?[] bar) => RequestSender.gI().storeSkillBar(Array.ConvertAll(bar, static skill => skill?.template.id ?? (sbyte)-1));

    public void selectSkill(Skill? skill)
    {
        var me = Char.myCharacter();
        if (TileMap.mapId is 112 or 113 && me.typePk == 0)
            return;
        if (me.isSelfSkill())
        {
            DebugLog.log("HERE");
            useSkillOnFocus(skill);
            return;
        }
        if (takeSkill(me, skill))
            doFire(attackOnly: true);
    }

    /// <summary>Selects a skill here and with the server; false for an empty slot.</summary>
    bool takeSkill(Char me, Skill? skill)
    {
        selectedSkillSlot = -1;
        if (skill == null)
            return false;
        RequestSender.gI().selectSkill(skill.template.id);
        resetFocus();
        me.mySkill = skill;
        return true;
    }

    /// <summary>What a dead player can do: wait, go home, or get up at once.</summary>
    public void showOptionMenu()
    {
        var choices = new ObjectList<CommandButton>();
        for (int i = 1; i <= 3; i++)
            choices.addElement(new CommandButton(TextTable.exhaustedMenu[i], ScreenCommand.FallenChoices + i));
        GameCanvas.menu.open(choices, 3);
    }

    public void openMainPanel() => GameCanvas.panel.open(PanelKind.Character);

    static void openServerPick()
    {
        GameCanvas.serverPickScreen.switchToMe();
        GameCanvas.endDlg();
    }

    static void changeServer()
    {
        GameCanvas.doResetToLoginScr(GameCanvas.serverListScreen);
        GameCanvas.endDlg();
    }

    static void quit()
    {
        GameCanvas.endDlg();
        GameMidlet.quitApp();
    }

    static void fuseForever()
    {
        RequestSender.gI().discipleCommand(5);
        GameCanvas.endDlg();
    }

    const int MostInvitations = 5;
    /// <summary>In milliseconds: whoever asks once a minute is always heard, also when the line is slow.</summary>
    const int AskingPause = 55_000;
    /// <summary>Who has asked, and when. To whom the player said yes isn't among them.</summary>
    readonly Dictionary<object, long> asked = [];

    /// <summary>Another question waits for the open one: an answer must not fall on what it wasn't meant for.</summary>
    /// <param name="asker">has one question at a time, and until it is accepted one a minute; without one, that holds for the text</param>
    public void showInviteDialog(string text, CommandButton accept, CommandButton refuse, object? asker = null)
    {
        asker ??= text;
        long now = SystemUtil.currentTimeMillis();
        bool isAsking = asker.Equals(inviteDialog?.asker) || waitingInvitations.Exists(other => asker.Equals(other.asker));
        bool isTooSoon = asked.TryGetValue(asker, out long time) && now - time < AskingPause;
        if (isAsking || isTooSoon || waitingInvitations.Count >= MostInvitations)
            return;
        asked[asker] = now;
        waitingInvitations.Add(new(text, accept, refuse, asker));
    }

    internal void endInvitation(bool isAccepted)
    {
        if (inviteDialog != null && isAccepted)
            asked.Remove(inviteDialog.asker);
        inviteDialog = null;
    }

    /// <summary>What they asked for has begun another way.</summary>
    internal void forgetInvitationOf(int charId)
    {
        asked.Remove(charId);
        waitingInvitations.RemoveAll(invitation => invitation.asker.Equals(charId));
        if (inviteDialog?.asker.Equals(charId) == true)
            inviteDialog = null;
    }

    void updateInvitations()
    {
        if (inviteDialog == null && waitingInvitations is [var next, ..])
        {
            waitingInvitations.RemoveAt(0);
            inviteDialog = next;
            next.show();
        }
        inviteDialog?.update();
    }

    /// <summary>The invitation lies over panel and menu, so it is answered before them.</summary>
    public void updateAnswer()
    {
        if (inviteDialog is not { } invitation)
            return;
        if (invitation.command.isTouched() && Sight.isTapFor(invitation))
            Sight.endPress();
        else if (!takeAnswerKey() || !Sight.isKeyFor(invitation))
            return;
        invitation.command.performAction();
    }

    bool takeAnswerKey()
    {
        bool isLetter = GameCanvas.fieldInUse() != null || challengeMonster != null;
        if (isLetter || !Input.takeKey(KeySlot.hash) && GameCanvas.lastPrintableKey != 'y')
            return false;
        Input.takePrintableKey();
        return true;
    }

    public void showTradeInvite(int charId)
    {
        if (findChar(charId) is { } c)
            showInviteDialog(c.name + TextTable.wantsToTrade,
                new CommandButton(TextTable.yes, ScreenCommand.AcceptTrade, c), new CommandButton(TextTable.no, ScreenCommand.Refuse), charId);
    }

    /// <summary>A challenge, or to practice within the clan.</summary>
    public void showInviteByKind(int charId, int extra, string text, sbyte kind)
    {
        if (kind is Char.PkDuel or Char.PkPractice && findChar(charId) is { } c)
            showInviteDialog(text, new CommandButton(TextTable.ok, kind == Char.PkDuel ? ScreenCommand.AcceptDuel : ScreenCommand.AcceptPractice, c),
                new CommandButton(TextTable.close, ScreenCommand.Refuse), charId);
    }

    public void showInviteWithPair(string text, int first, int second)
    {
        var pair = new IntPair { clanId = first, otherId = second };
        showInviteDialog(text, new CommandButton(TextTable.yes, ScreenCommand.AcceptClan, pair),
            new CommandButton(TextTable.no, ScreenCommand.RefuseClan, pair), (first, second));
    }

    /// <summary>A typed line: to the partner of the private chat, or to everybody on the map.</summary>
    public void onChatFromMe(string text, string caption)
    {
        GameEvents.lineTyped.tell(text);
        DebugLog.log("CHAT");
        if (!chatInputOpen || GameCanvas.isTouch)
            ChatInputPopup.getInstance().isOpen = false;
        if (caption != "" && caption == TextTable.chatPlayer)
        {
            if (infoBubbleB.partnerId != Char.myCharacter().charId)
                RequestSender.gI().chatPlayer(text, infoBubbleB.partnerId);
        }
        else if (text.Length > 0)
        {
            RequestSender.gI().chat(text);
        }
    }

    public void onCancelChat()
    {
        if (!chatInputOpen)
            return;
        chatInputOpen = false;
        ChatInputPopup.getInstance().center = null;
    }
}
