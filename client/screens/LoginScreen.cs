namespace Quorvane.Screens;

/// <summary>Account name and password: for the login, or for a new account.</summary>
public partial class LoginScreen : FormScreen
{
    /// <summary>Other screens keep the keys away from this one.</summary>
    public static bool inputLocked;
    /// <summary>Set by the login answer until all four kinds of data have arrived.</summary>
    public static bool dataPending;
    public static bool pendingData, pendingMap, pendingSkill, pendingItem;
    public static string serverName = "";
    public static Image? logoImage;
    /// <summary>The wait screen covers everything.</summary>
    public static bool isWaiting;
    /// <summary>The server lets the account in after so many seconds; the wait screen shows them, then the login is sent again.</summary>
    public static short retrySeconds;

    public TextField accountField => fields[0];
    public TextField passwordField => fields[1];

    /// <summary>Keep the account after a successful login.</summary>
    public bool remember = RecordStore.loadInt("check") != 2;
    /// <summary>The fields are for a new account.</summary>
    public bool registerMode;
    /// <summary>The login uses the guest account of the selected server.</summary>
    public bool isGuest;
    /// <summary>The program was started for a certain hero, who may take the stored account's place.</summary>
    public static bool awaitsGuest;
    public const int fieldWidth = 160;

    readonly CommandButton loginCommand, forgotCommand, registerCommand, menuCommand, backCommand, hotlineCommand;

    public LoginScreen()
    {
        fields = [newField("", TextField.INPUT_ANY, fieldWidth), newField("", TextField.INPUT_PASSWORD, fieldWidth)];
        var (account, password) = storedAccount();
        accountField.setText(account);
        passwordField.setText(password);
        (formWidth, formHeight) = (fieldWidth + 20, 105);
        // on a short canvas the frame moves up, out of the command bar
        (formX, formY) = (GameCanvas.halfWidth - formWidth / 2, Math.Min(GameCanvas.halfHeight - 40, GameCanvas.screenHeight - commandHeight - 110));
        layOut(GameCanvas.screenHeight, (10, 22), (10, 57));

        loginCommand = new CommandButton(TextTable.ok, this, Login, null);
        forgotCommand = new CommandButton(TextTable.forgotPassword.Trim(), this, ForgotPassword, null);
        registerCommand = new CommandButton(TextTable.registerCmd, this, Register, null);
        menuCommand = new CommandButton(TextTable.menu, this, OpenMenu, null);
        backCommand = new CommandButton(TextTable.cancel, this, Back, null);
        hotlineCommand = new CommandButton("", this, Hotline, null, GameCanvas.screenWidth - 75, 8);
        chooseCommands();
    }

    /// <summary>Where the map background behind the start screens begins to scroll.</summary>
    public static void showScenery()
    {
        GameScreen.resetView(true, -1, -1);
        (GameScreen.camX, GameScreen.camY) = (100, 200);
    }

    public static void scrollScenery()
    {
        if (++GameScreen.camX > 3 * GameCanvas.screenWidth + 100)
            GameScreen.camX = 100;
    }

    public override void switchToMe()
    {
        showScenery();
        GameCanvas.loadBG(Main.bgId);
        retrySeconds = 0;
        accountField.name = TextTable.language == TextTable.INDONESIAN ? TextTable.email : TextTable.phoneNumber + "/" + TextTable.email;
        passwordField.name = TextTable.password;
        base.switchToMe();
        if (canEdit)
            focus(0);
    }

    void chooseCommands()
    {
        center = registerMode ? registerCommand : loginCommand;
        left = registerMode ? backCommand : forgotCommand;
        right = registerMode ? null : menuCommand;
    }

    public override void update()
    {
        if (!Char.awaitingMap)
            updateFields();
        chooseCommands();
        if (KeyboardOpener.keyboardShown)
            DrawContext.offsetY = 50;
        OverlayEffect.updateAll(OverlayEffect.mainEffects);
        scrollScenery();
        askForGameWhenReady();
        if (retrySeconds > 0 && GameCanvas.gameTick % Main.StepsPerSecond == 0 && --retrySeconds == 0)
            doLogin();
    }

    void updateFields()
    {
        base.update();
        // a tap beside the fields doesn't leave the screen deaf
        if (canEdit && focusedField() < 0)
            applyFocus();
    }

    /// <summary>All four kinds of data have arrived.</summary>
    static void askForGameWhenReady()
    {
        if (!dataPending || pendingData || pendingMap || pendingSkill || pendingItem)
            return;
        dataPending = false;
        SystemUtil.freeMemory();
        RequestSender.gI().sendDataReady();
    }

    // ---- keys

    /// <summary>A guest plays without typing.</summary>
    bool canEdit => !isGuest || registerMode;

    public override void updateKey()
    {
        // under the wait screen a second Enter would leave the login that is under way
        if (Char.awaitingMap)
            return;
        if (Settings.homePage != "" && hotlineCommand.isTouched())
            hotlineCommand.performAction();
        if (!inputLocked)
            base.updateKey();
    }

    public override void keyHook(int keyCode)
    {
        if (canEdit && !inputLocked && !Char.awaitingMap)
            base.keyHook(keyCode);
    }

    // ---- painting

    public override void paint(DrawContext g)
    {
        GameCanvas.paintBG(g);
        GameCanvas.resetTranslate(g);
        paintVersion(g);
        paintWebLink(g);
        if (SpeechPopup.current != null)
            return;
        if (GameCanvas.currentDialog == null)
        {
            paintForm(g);
            if (GameCanvas.screenHeight > 160)
                g.drawImage(logoImage, GameCanvas.halfWidth, accountField.y - (GameCanvas.screenHeight < 221 ? 45 : 50), AnchorConst.VCENTER_HCENTER);
        }
        base.paint(g);
    }

    public static void paintVersion(DrawContext g) => paintSmall(g, versionText, 17);

    public static void paintWebLink(DrawContext g) => paintSmall(g, Settings.homePage, 2);

    static void paintSmall(DrawContext g, string text, int y) =>
        TextFont.regularWhite.drawStringBorder(g, text, GameCanvas.screenWidth - 3, y, TextFont.alignRight, TextFont.regularGrey);

    static readonly string versionText = "v" + GameMidlet.version;

    public static new void reset()
    {
        inputLocked = dataPending = pendingData = pendingMap = pendingSkill = pendingItem = isWaiting = awaitsGuest = false;
        serverName = guestGivenUpOn = "";
        logoImage = null;
        retrySeconds = 0;
    }
}
