namespace Quorvane.App;

// One tick: who takes the input, what moves, what the sessions reported.
public partial class GameCanvas
{
    // each step has its own guard: a screen that fails must not keep a lost connection from being handled
    static readonly (string name, Action run)[] steps =
    [
        ("mistaken input", Sight.dropMistaken),
        ("lost line", LostLine.update),
        ("wait for a server", ServerWait.update),
        ("escape", leaveByEscape),
        ("input", updateInputOwner),
        ("screen", updateScreen),
        ("screen keys", updateScreenKeys),
        ("guide pointer", QuestGuidePointer.update),
        ("sounds", () => SoundAndOptions.gI().update()),
        ("wait box", WaitBox.update),
        ("reset to the login", resetWhenPending),
        ("connection events", handleConnectionEvents),
        ("a map's tiles", MapMessages.update),
        ("picture requests", PictureRequests.update),
        ("resume", resume),
        ("refusing disk", tellOfRefusingDisk),
    ];

    public void update()
    {
        if (gameTick % 5 == 0)
            timeNow = SystemUtil.currentTimeMillis();
        liftAboveKeyboard();
        beatPulses();
        gameTick++;

        foreach (var (name, run) in steps)
        {
            try
            {
                run();
            }
            catch (Exception e)
            {
                ErrorLog.once(name, e);
            }
        }
        // a key or a tap that nobody took must not press what appears later
        clearKeyPressed();
    }

    /// <summary>Lifts the view so that the field being edited stays visible.</summary>
    static void liftAboveKeyboard()
    {
        keyboardTicks = KeyboardOpener.keyboardShown ? keyboardTicks + 1 : 0;
        DrawContext.offsetY = keyboardTicks > KeyboardDelay ? KeyboardLift : 0;
    }

    static void beatPulses()
    {
        long now = SystemUtil.currentTimeMillis();
        pulseShort = beat(pulseShort, ref lastPulseShort, now, ShortPulseMillis);
        pulseLong = beat(pulseLong, ref lastPulseLong, now, LongPulseMillis);
    }

    static bool beat(bool wasOn, ref long last, long now, int period)
    {
        if (wasOn || now - last < period)
            return false;
        last = now;
        return true;
    }

    /// <summary>
    /// Escape closes what lies on top: a text box at once, all else as its right button does, or its only one.
    /// It is always taken: an earlier press must close nothing that comes later.
    /// </summary>
    static void leaveByEscape()
    {
        if (!Input.takeKey(KeySlot.escape))
            return;
        menu.endCancelled(); // a second press closes what lies below
        if ((SpeechPopup.modal ?? SpeechPopup.current) is { } speech)
            keyPressed[speech.rightCommand == null ? KeySlot.fire : KeySlot.rightSoft] = true;
        else if (openChatBox() is { } box)
            box.cancel();
        else if (currentDialog is { right: null })
            keyPressed[KeySlot.fire] = true;
        else if (currentDialog is InputDialog)
            keyPressed[KeySlot.leftSoft] = true; // its right button deletes
        else if (currentDialog != null || menu.showing || panel.isShown)
            keyPressed[KeySlot.rightSoft] = true;
        else if (currentScreen is LuckyWheelScreen)
            GameScreen.getInstance().switchToMe(); // its buttons take two presses
        else if (currentScreen is not (GameScreen or SplashScreen or ServerListScreen)) // the latter two have "Clear data" there
            keyPressed[currentScreen is { left: not null, right: null } ? KeySlot.leftSoft : KeySlot.rightSoft] = true;
    }

    /// <summary>Exactly one of speech popup, dialog, menu, panel and screen handles the input.</summary>
    static void updateInputOwner()
    {
        if (currentScreen == null)
            return;
        if (!isSpeaking && currentDialog == null)
            (currentScreen as GameScreen)?.updateAnswer();
        if ((SpeechPopup.modal ?? SpeechPopup.current) is { } popup)
        {
            popup.update();
            popup.updateInput();
            panel.slideAway();
        }
        else if (currentDialog != null)
        {
            currentDialog.update();
        }
        else if (menu.showing && !menu.givesWay())
        {
            menu.animate();
            menu.update();
        }
        else if (panel.isShown)
        {
            updatePanels();
        }
    }

    /// <summary>The pointer chooses which of the two panels has the keys; a tap beside them closes them.</summary>
    static void updatePanels()
    {
        panel.update();
        panel2?.update();
        if (isWritingLine)
            return;
        if (isPointerIn(panel))
            activePanel = false;
        else if (panel2 != null && isPointerIn(panel2))
            activePanel = true;
        else if (isPointerClick && isPointerJustDown && panel.closeOnOutsideTap)
            panel.hide();

        var owner = activePanel && panel2 != null && panel.closeOnOutsideTap ? panel2 : panel;
        if (panel.isPrompting)
            panel.updateChatInputKeys();
        else if (panel2 is { isPrompting: true })
            panel2.updateChatInputKeys();
        else
            owner.updateKey();
    }

    static bool isPointerIn(GamePanel p) => isPointerHoldIn(p.x, p.y, p.width, p.height);

    static void updateScreen()
    {
        if (!isScreenFrozen)
            currentScreen?.update();
    }

    static void updateScreenKeys()
    {
        if (isSpeaking || currentDialog != null || menu.showing || panel.isShown && !isWritingLine)
            GameScreen.forgetTap();
        else
            currentScreen?.updateKey();
    }

    /// <summary>Somebody wrote when the panel opened: the line comes first.</summary>
    static bool isWritingLine => ChatInputPopup.instance is { isOpen: true };

    static bool isSpeaking => (SpeechPopup.modal ?? SpeechPopup.current) != null;

    static void resetWhenPending()
    {
        if (!resetToLoginPending)
            return;
        resetToLoginPending = false;
        LostLine.begin();
        backToServerList();
    }

    /// <summary>Without a call: the last one may just have failed.</summary>
    internal static void backToServerList()
    {
        doResetToLoginScr(null);
        serverListScreen.show();
    }

    /// <summary>Back from a pause, a dialog's left command fires.</summary>
    static void resume()
    {
        if (!Main.isResume)
            return;
        Main.isResume = false;
        if (currentDialog?.left is { actionListener: not null } command)
            command.performAction();
    }
}
