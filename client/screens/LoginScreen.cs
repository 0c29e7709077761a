namespace Quorvane.Screens;

/// <summary>Account and password, registration, and the login request.</summary>
public class LoginScreen : Screen, IActionListener
{
    public static bool inputLocked;
    /// <summary>Set by the login answer until all four kinds of data have arrived.</summary>
    public static bool dataPending;
    public static bool pendingData, pendingMap, pendingSkill, pendingItem;
    public static string serverName = "";
    public static Image? logo;
    /// <summary>The whole frame is covered by the wait screen.</summary>
    public static bool isWaiting;
    public static short retrySeconds;

    public TextField accountField = null!, passwordField = null!;
    public int focusIndex;
    public bool remember = true;
    public bool registerMode;
    public bool isGuest;
    public int fieldWidth;
    public int frameX, frameTopY;

    public void perform(int actionId, object? parameter) { }
    public void doLogin() { }
    public void backToLogin() { }
    public void checkRegister() { }
    public void doRegister(string account) { }
    /// <summary>The server refused the registration: the remembered account comes back.</summary>
    public void restoreAccount() { }
    public void showMenu() { }
    public void enterRegisterMode() { }
    public void saveRememberChoice() { }
    public void changeAccount() { }
    public static new void reset() { }
}
