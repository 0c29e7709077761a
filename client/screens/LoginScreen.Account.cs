namespace Quorvane.Screens;

// Logging in, registering, and what is remembered of the account.
public partial class LoginScreen
{
    const int Hotline = 13, OpenAddress = 1000, CloseRegister = 1001, PlayAsGuest = 1002, ForgotPassword = 1003, SelectServer = 1004,
        OpenWebsite = 1005, ToggleRemember = 2001, Register = 2002, OpenMenu = 2003, NewAccount = 2004, Login = 2008, ReplaceGuest = 2009,
        SendRegistration = 4000, LeaveGuest = 10019, Back = 10021, HighGraphics = 10041, LowGraphics = 10042;

    const string AccountBefore = "accBefore", PasswordBefore = "passBefore", ServersBefore = "accServersBefore";

    /// <summary>The account that a registration replaces until the server has accepted it, also when the game is closed meanwhile.</summary>
    static (string account, string password, string servers)? replacedAccount
    {
        get => RecordStore.loadString(AccountBefore) is { } account
            ? (account, RecordStore.loadString(PasswordBefore) ?? "", RecordStore.loadString(ServersBefore) ?? "") : null;
        set
        {
            RecordStore.deleteRecord(AccountBefore); // the others count only with it
            RecordStore.deleteRecord(PasswordBefore);
            if (value is not var (account, password, servers))
                return;
            RecordStore.saveString(PasswordBefore, password);
            RecordStore.saveString(ServersBefore, servers);
            RecordStore.saveString(AccountBefore, account);
        }
    }

    /// <summary>The server whose guest account the player has agreed to lose, once the other account is in.</summary>
    static string guestGivenUpOn = "";

    /// <summary>The record with the name of the selected server's guest account.</summary>
    public static string guestRecord() => GuestRecords.nameOf(ServerListScreen.selectedIndex);

    /// <summary>The player wants to use the stored account on the chosen server.</summary>
    public static void giveAccountHere()
    {
        GameCanvas.connect();
        AccountServers.add(MainSession.gI().address);
    }

    /// <summary>A server can ask for a login at any time, and send the player to others: none gets what isn't its own.</summary>
    bool mayHearLogin => isGuest ? ServerListScreen.chosen?.address == MainSession.gI().address : AccountServers.has(MainSession.gI().address);

    /// <summary>Logs in with the stored account, or with the guest account of the selected server.</summary>
    public void doLogin()
    {
        var (account, password) = storedAccount();
        string? guest = RecordStore.loadString(guestRecord());
        // a new guest takes the account's place only once the server has let them in
        isGuest = !string.IsNullOrEmpty(guest) && (isGuest || string.IsNullOrEmpty(account));
        if (isGuest)
            (account, password) = (guest, Settings.guestPassword);
        if (string.IsNullOrEmpty(account))
            return;
        if (string.IsNullOrEmpty(password)) // perhaps sealed with a key that is lost
        {
            focus(1);
            return;
        }
        GameCanvas.connect();
        if (!mayHearLogin)
        {
            GameCanvas.serverListScreen.show();
            return;
        }
        RequestSender.gI().login(account, password, GameMidlet.version, isGuest ? 1 : 0);
        waitForServer();
        focusIndex = 0;
        if (!isGuest)
            leaveRegisterMode();
    }

    /// <summary>The wait screen, or a message when there is no connection to wait for.</summary>
    public static void waitForServer()
    {
        if (MainSession.gI().isConnected())
            GameCanvas.startWaitDlg();
        else
            GameCanvas.startOKDlg(TextTable.connectFail);
    }

    public void backToLogin()
    {
        if (isGuest)
            doLogin();
        else
            leaveRegisterMode();
    }

    void leaveRegisterMode()
    {
        registerMode = false;
        focus(0);
    }

    void playAsGuest()
    {
        GameCanvas.startWaitDlg();
        string? guest = RecordStore.loadString(guestRecord());
        if (string.IsNullOrEmpty(guest))
        {
            RequestSender.gI().login2("");
            return;
        }
        isGuest = true;
        GameCanvas.connect();
        RequestSender.gI().sendClientInfo();
        RequestSender.gI().login(guest, "", GameMidlet.version, 1);
    }

    // ---- registration

    public void enterRegisterMode()
    {
        GameCanvas.endDlg();
        registerMode = true;
        focus(0);
    }

    /// <summary>Says what is wrong with the account or the password, else asks the player to check them.</summary>
    public void checkRegister()
    {
        var (account, password) = typedAccount();
        bool isPhone = TextTable.language != TextTable.INDONESIAN && long.TryParse(account, out _);
        if (findMistake(account, password, isPhone) is { } mistake)
        {
            GameCanvas.startOKDlg(mistake);
            return;
        }
        string kind = isPhone ? TextTable.phoneNumber : TextTable.email;
        string question = $"{TextTable.recoverAccountCheck.TrimEnd()}\n{kind}: {account}\n{TextTable.password}: {new string('*', password.Length)}";
        GameCanvas.startYesNoDlg(question, new CommandButton(TextTable.accept, this, SendRegistration, null));
    }

    static string? findMistake(string account, string password, bool isPhone)
    {
        if (account == "")
            return TextTable.noEmailOrPhone;
        if (password == "")
            return TextTable.noPassword;
        if (account.Length < 5)
            return TextTable.accountNameTooShort;
        if (isPhone)
            return account.Length is >= 8 and <= 12 && (account.StartsWith('0') || account.StartsWith("84")) ? null : TextTable.invalidPhone;
        return account.Contains('@') && account.Contains('.') ? null : TextTable.invalidEmail;
    }

    public void doRegister(string account)
    {
        string password = typedAccount().password;
        GameCanvas.startWaitDlg(TextTable.connecting);
        GameCanvas.connect();
        GameCanvas.startWaitDlg(TextTable.registering);
        RequestSender.gI().registerAccount(account, password, RecordStore.loadString(guestRecord()) ?? "");

        // stored at once: the server may ask for this login before it confirms the registration
        var (oldAccount, oldPassword) = storedAccount();
        replacedAccount ??= (oldAccount ?? "", oldPassword ?? "", AccountServers.all); // an impatient player sends it twice
        storeAccount(account, password);
        giveAccountHere();
    }

    /// <summary>The server refused the registration: the account that was remembered before comes back.</summary>
    public static void restoreAccount()
    {
        if (replacedAccount is not var (account, password, servers))
            return;
        storeAccount(account, password);
        AccountServers.all = servers;
        replacedAccount = null;
    }

    /// <summary>At the start: a registration was being stored when the program ended.</summary>
    public static void restoreHalfStored()
    {
        if (string.IsNullOrEmpty(RecordStore.loadString("acc")))
            restoreAccount();
    }

    /// <summary>The server has the new account: a later refusal concerns something else.</summary>
    public void acceptAccount()
    {
        isGuest = false;
        replacedAccount = null;
    }

    /// <summary>Null where nothing was ever stored.</summary>
    public static (string? account, string? password) storedAccount() => (RecordStore.loadString("acc"), RecordStore.loadString("pass"));

    public static void storeAccount(string account, string password)
    {
        if (!account.Equals(RecordStore.loadString("acc"), StringComparison.OrdinalIgnoreCase))
            AccountServers.all = "";
        RecordStore.saveString("acc", ""); // if the program ends here, no name stands without its password
        RecordStore.saveString("pass", password);
        RecordStore.saveString("acc", account);
    }

    /// <summary>After a successful login. The password stays as it was sent: servers tell capitals apart.</summary>
    public void saveRememberChoice()
    {
        replacedAccount = null;
        RecordStore.saveInt("check", remember ? 1 : 2);
        if (remember)
            RecordStore.saveString("acc", (RecordStore.loadString("acc") ?? "").Trim().ToLowerInvariant());
        else
            storeAccount("", "");
    }

    /// <summary>After a successful login: one account for each server, a guest's name or the player's own. Nobody loses a guest unasked.</summary>
    public void forgetOtherAccount()
    {
        if (isGuest)
            storeAccount("", "");
        else if (guestGivenUpOn == MainSession.gI().address)
            RecordStore.saveString(guestRecord(), "");
    }

    /// <summary>The panel's change of the account; a guest is warned, for a guest account can't be found again.</summary>
    public void changeAccount()
    {
        if (isGuest)
        {
            GameCanvas.startYesNoDlg(TextTable.changeAccountWarning, new CommandButton(TextTable.yes, this, LeaveGuest, null));
            return;
        }
        GameCanvas.doResetToLoginScr(this);
        MainSession.gI().close();
    }

    void leaveGuest()
    {
        GameCanvas.endDlg();
        storeAccount("", "");
        accountField.setText("");
        passwordField.setText("");
        isGuest = false;
        GameCanvas.doResetToLoginScr(this);
    }

    public void showMenu()
    {
        var items = new ObjectList<CommandButton>();
        items.addElement(new CommandButton(TextTable.registerNewAccount, this, NewAccount, null));
        if (!isGuest)
            items.addElement(new CommandButton(TextTable.selectServerCaption, this, SelectServer, null));
        items.addElement(new CommandButton(TextTable.forgotPassword, this, ForgotPassword, null));
        items.addElement(new CommandButton(TextTable.websiteForum, this, OpenWebsite, null));
        if (Main.isPC)
            items.addElement(new CommandButton(TextTable.exitCmd, GameCanvas.instance, GameCanvas.QuitAction, null));
        GameCanvas.menu.open(items, 0);
    }

    public override void perform(int actionId, object? parameter)
    {
        switch (actionId)
        {
            case Login: askForAccount(); break;
            case ReplaceGuest: guestGivenUpOn = MainSession.gI().address; takeAccount(); break;
            case Register: checkRegister(); break;
            case SendRegistration: doRegister(typedAccount().account); break;
            case LeaveGuest: leaveGuest(); break;
            case Back: backToLogin(); break;
            case NewAccount: enterRegisterMode(); break;
            case CloseRegister: GameCanvas.endDlg(); registerMode = false; break;
            case PlayAsGuest: playAsGuest(); break;
            case ForgotPassword: GameCanvas.startOKDlg(TextTable.recoverPasswordSite + Settings.homePage); break;
            case SelectServer: GameCanvas.serverListScreen.switchToMe(); break;
            case OpenMenu: showMenu(); break;
            case ToggleRemember: remember = !remember; break;
            case Hotline: openPage(Settings.supportPage); break;
            case OpenWebsite: openPage(Settings.homePage); break;
            case OpenAddress: openPage(parameter as string); GameCanvas.endDlg(); break;
            case HighGraphics: SoundAndOptions.askForGraphics(low: false); break;
            case LowGraphics: SoundAndOptions.askForGraphics(low: true); break;
        }
    }

    /// <summary>Without blanks at the ends, for a login as for a registration: what is registered must be found again.</summary>
    (string account, string password) typedAccount() => (accountField.text.Trim(), passwordField.text.Trim());

    /// <summary>The login forgets the guest account of this server.</summary>
    void askForAccount()
    {
        if (typedAccount().account == "" || string.IsNullOrEmpty(RecordStore.loadString(guestRecord())))
            takeAccount();
        else
            GameCanvas.startYesNoDlg(TextTable.changeAccountWarning, new CommandButton(TextTable.yes, this, ReplaceGuest, null));
    }

    void takeAccount()
    {
        GameCanvas.endDlg();
        var (account, password) = typedAccount();
        replacedAccount = null;
        storeAccount(account, password);
        GameCanvas.serverListScreen.switchToMe();
    }

    static void openPage(string? address)
    {
        try
        {
            if (!string.IsNullOrEmpty(address))
                GameMidlet.platformRequest(address);
        }
        catch (Exception e)
        {
            ErrorLog.once("open a web page", e);
        }
    }
}
