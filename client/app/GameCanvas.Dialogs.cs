namespace Quorvane.App;

// Messages and questions, and what their commands do.
public partial class GameCanvas
{
    public const int CloseAction = 8882, QuitAction = 8885, ChangeGraphicsAction = 888102;
    /// <summary>Commands of the questions and menus that the server opens.</summary>
    public const int YesAction = 888397, NoAction = 888396, SendTextAction = 88818, RenameAction = 88829, ChooseEntryAction = 88819,
        ChooseOnlyOptionAction = 88817, ChooseNpcOptionAction = 88822, OpenNpcOptionsAction = 88820, UseBeanTreeAction = 888392;
    const int EndDialogAction = 888395, ChooseNpcSubOptionAction = 88821, SetProtectionCodeAction = 888361, CancelProtectionAction = 888391;
    const int RecordsNotKeptAction = 888101;
    const int ProtectionCodeLength = 6;

    /// <summary>Texts that begin so are never shown in the plain message.</summary>
    const string HiddenMessageStart = "Không thể";

    /// <summary>By the action id that a command carries. Those that stand as plain numbers have no button.</summary>
    static readonly Dictionary<int, Action<object?>> actions = new()
    {
        [999] = _ => endDlg(),
        [888394] = _ => endDlg(),
        [EndDialogAction] = _ => endDlg(),
        [NoAction] = _ => endDlg(),
        [YesAction] = _ => endDlg(),
        [CloseAction] = _ => closeDialog(),
        [8881] = openLink,
        [8884] = _ => { endDlg(); getLoginScreen().switchToMe(); },
        [QuitAction] = _ => GameMidlet.quitApp(),
        [ChangeGraphicsAction] = _ => { RecordStore.saveInt("lowGraphic", lowGraphic ? 0 : 1); GameMidlet.quitApp(); },
        [RecordsNotKeptAction] = _ => { isRefusalTold = true; endDlg(); },
        [9000] = _ => onResourcesReady(),
        [9999] = _ => { endDlg(); connect(); RequestSender.gI().sendClientInfo(); getLoginScreen().doLogin(); },
        [888393] = _ => { getLoginScreen().doLogin(); Main.closeKeyBoard(); },

        // answers to the server's questions
        [8886] = text => { endDlg(); RequestSender.gI().answerDialog(53, (string)text!); },
        [8887] = id => { endDlg(); RequestSender.gI().answerDialog(76, toInt(id)); },
        [8888] = id => { endDlg(); RequestSender.gI().answerDialog(77, toInt(id)); },
        [8889] = text => { endDlg(); RequestSender.gI().answerDialog(17, (string)text!); },
        [88810] = id => { endDlg(); RequestSender.gI().answerDialog(37, toInt(id)); },
        [88811] = _ => { endDlg(); RequestSender.gI().answerDialog(50); },
        [88814] = items => { endDlg(); RequestSender.gI().offerItems((ObjectList<Item?>)items!); },
        [SendTextAction] = id => { RequestSender.gI().answerServerPrompt(toInt(id), getInputDialog().textField.text); endDlg(); },
        [ChooseEntryAction] = id => RequestSender.gI().chooseServerMenu(toInt(id)),
        [RenameAction] = rename,

        // an NPC's options
        [ChooseOnlyOptionAction] = _ => chooseNpcOption(menu.selected, 0),
        [ChooseNpcOptionAction] = _ => chooseNpcOption(menu.selected, 0),
        [OpenNpcOptionsAction] = openNpcOptions,
        [ChooseNpcSubOptionAction] = option => chooseNpcOption(toInt(option), menu.selected),
        [UseBeanTreeAction] = _ => RequestSender.gI().menuAction(4, menu.selected, 0),

        // how a text message went
        [88823] = _ => startOKDlg(TextTable.messageSentWait),
        [88824] = _ => startOKDlg(TextTable.messageNotDelivered),
        [88825] = _ => startWaitDlg(TextTable.messageDelivered),
        [88826] = _ => startWaitDlg(TextTable.cannotSendMessage),
        [88827] = _ => startOKDlg(TextTable.predictMessageSent),
        [88828] = _ => startOKDlg(TextTable.messageSendFailed),

        // the account's protection code
        [88836] = _ => askProtectionCode(),
        [SetProtectionCodeAction] = _ => setProtectionCode(),
        [88837] = _ => confirmProtectionCode(),
        [88839] = _ => askToCancelProtection(),
        [CancelProtectionAction] = code => { endDlg(); sendCode((string)code!, RequestSender.gI().cancelProtection); },

        [101024] = _ => { DebugLog.log("output 101024"); endDlg(); },
        [101025] = _ => DebugLog.log("output 101025"),
    };

    public void perform(int actionId, object? parameter)
    {
        if (actions.TryGetValue(actionId, out var action))
            action(parameter);
    }

    /// <summary>The player has read that the disk keeps nothing. Until then the message comes back: another screen may have closed it.</summary>
    static bool isRefusalTold;

    static void tellOfRefusingDisk()
    {
        bool hasLanguage = TextTable.recordsNotKept != ""; // it comes with the list of servers
        if (RecordStore.staysRefused && !isRefusalTold && hasLanguage && currentDialog == null && !Char.awaitingMap)
            startCommandDlg(TextTable.recordsNotKept, RecordsNotKeptAction, null);
    }

    public static void resetKeyboardOffset()
    {
        DrawContext.offsetY = keyboardTicks = 0;
        Main.closeKeyBoard();
    }

    /// <summary>A message with OK.</summary>
    public static void startOKDlg(string text)
    {
        if (text.StartsWith(HiddenMessageStart, StringComparison.Ordinal))
            return;
        showMessage(text, new CommandButton(TextTable.ok, instance, CloseAction, null));
    }

    /// <summary>A message with Cancel and the spinner.</summary>
    public static void startWaitDlg(string text)
    {
        showMessage(text, new CommandButton(TextTable.cancel, instance, CloseAction, null));
        msgDlg.showSpinner = true;
    }

    /// <summary>The wait screen covers everything until the server has answered.</summary>
    public static void startWaitDlg()
    {
        resetKeyboardOffset();
        Char.awaitingMap = true;
    }

    /// <summary>A message whose OK does something on the canvas.</summary>
    public static void startCommandDlg(string text, int actionId, object? parameter) =>
        showMessage(text, new CommandButton(TextTable.ok, instance, actionId, parameter));

    static void showMessage(string text, CommandButton centre)
    {
        resetKeyboardOffset();
        msgDlg.setInfo(text, null, centre, null);
        msgDlg.show();
    }

    /// <summary>The fire key answers yes.</summary>
    public static void startYesNoDlg(string text, int yesId, object? yesParameter, int noId, object? noParameter)
    {
        resetKeyboardOffset();
        msgDlg.setInfo(text,
            new CommandButton(TextTable.yes, instance, yesId, yesParameter),
            new CommandButton("", instance, yesId, yesParameter),
            new CommandButton(TextTable.no, instance, noId, noParameter));
        msgDlg.show();
    }

    /// <summary>A question whose other button only closes it: No, unless it has a caption of its own.</summary>
    public static void startYesNoDlg(string text, CommandButton yes, string? no = null) =>
        startYesNoDlg(text, yes, new CommandButton(no ?? TextTable.no, instance, CloseAction, null));

    public static void startYesNoDlg(string text, CommandButton left, CommandButton right)
    {
        resetKeyboardOffset();
        msgDlg.setInfo(text, left, null, right);
        msgDlg.show();
    }

    public static void endDlg()
    {
        inputDlg?.textField.maxLength = TextField.UsualLength;
        closeDialog();
    }

    /// <summary>What the player waited for is there: closes the wait box and the waiting message, and no other.</summary>
    public static void endWaitDlg()
    {
        WaitBox.endWait();
        if (currentDialog == msgDlg && msgDlg.isWaiting)
            endDlg();
    }

    /// <summary>The server says something to the player. Before the game only its own answer closes a waiting message.</summary>
    public static void hear()
    {
        if (ServerWait.isOnStartScreen)
            WaitBox.endWait();
        else
            endWaitDlg();
    }

    /// <summary>What asked for a text before a message covered it comes back.</summary>
    static void closeDialog()
    {
        WaitBox.endWait();
        if (currentDialog == inputDlg)
            inputDlg?.isAsking = false;
        currentDialog = inputDlg is { isAsking: true } ? inputDlg : null;
    }

    /// <summary>Messages box the numbers they carry in their own width.</summary>
    static int toInt(object? number) => Convert.ToInt32(number);

    /// <summary>The one prompt, made when it is first needed.</summary>
    public static InputDialog getInputDialog() => inputDlg ??= new InputDialog();

    /// <summary>Made when it is first needed.</summary>
    public static LoginScreen getLoginScreen() => loginScreen ??= new LoginScreen();

    static void openLink(object? url)
    {
        try
        {
            GameMidlet.platformRequest((string)url!);
        }
        finally
        {
            closeDialog();
        }
    }

    static void onResourcesReady()
    {
        endDlg();
        SplashScreen.logo = null;
        IconImageStore.loadAtlasPictures();
        SystemUtil.freeMemory();
        ServerListScreen.resourcesReady = true;
        GameScreen.reloadPartsAndIcons();
        if (currentScreen is not LoginScreen)
            serverListScreen.show();
    }

    static void rename(object? id)
    {
        string name = getInputDialog().textField.text;
        if (name == "" || WaitBox.isWaiting) // a second request would be told that the name is taken
            return;
        RequestSender.gI().changeName(name, toInt(id));
        getInputDialog().isAsking = false; // it stays until the server has said something
        WaitBox.startWait();
    }

    static void chooseNpcOption(int menuId, int optionId)
    {
        if (Char.myCharacter().npcFocus is { npcTemplate: { } template })
            RequestSender.gI().menuAction(template.id, menuId, optionId);
    }

    /// <summary>The first text is the option itself, the others are its choices.</summary>
    static void openNpcOptions(object? parameter)
    {
        var texts = (string[])parameter!;
        if (Char.myCharacter().npcFocus == null)
            return;
        int chosen = menu.selected;
        if (texts.Length < 2)
        {
            chooseNpcOption(chosen, 0);
            return;
        }
        var choices = new ObjectList<CommandButton>();
        for (int i = 1; i < texts.Length; i++)
            choices.addElement(new CommandButton(texts[i], instance, ChooseNpcSubOptionAction, chosen));
        menu.open(choices, 3);
    }

    static void askProtectionCode()
    {
        var accept = new CommandButton(TextTable.accept, instance, SetProtectionCodeAction, null);
        getInputDialog().show(TextTable.enterPrivatePassword, accept, TextField.INPUT_NUMERIC);
        getInputDialog().textField.maxLength = ProtectionCodeLength;
    }

    static void setProtectionCode()
    {
        if (takeProtectionCode() is not { } code)
            return;
        if (!sendCode(code, RequestSender.gI().setProtectionCode))
            startOKDlg(TextTable.privatePasswordDigits);
    }

    static void confirmProtectionCode()
    {
        string code = getInputDialog().textField.text.Trim();
        endDlg();
        sendCode(code, RequestSender.gI().confirmProtectionCode);
    }

    static void askToCancelProtection()
    {
        if (takeProtectionCode() is { } code)
            startYesNoDlg(TextTable.cancelProtectConfirm, CancelProtectionAction, code, CloseAction, null);
    }

    /// <summary>Closes the prompt; null, with a message, when the code is too short.</summary>
    static string? takeProtectionCode()
    {
        string code = getInputDialog().textField.text;
        endDlg();
        if (code.Length >= ProtectionCodeLength)
            return code;
        startOKDlg(TextTable.passwordLengthRule);
        return null;
    }

    /// <summary>The code is a secret: no log line may hold it.</summary>
    static bool sendCode(string code, Action<int> request)
    {
        if (!int.TryParse(code, out int number))
        {
            DebugLog.log("the protection code isn't a number");
            return false;
        }
        request(number);
        return true;
    }
}
