namespace Quorvane.App;

public partial class GameCanvas
{
    public static void resetKeyboardOffset() { }
    public static void startOKDlg(string text) { }
    public static void startOKDlg(string text, bool flag) { }
    public static void startWaitDlg(string text) { }
    public static void startWaitDlg() { }
    public static void startCommandDlg(string text, int actionId, object? parameter) { }
    public static void startYesNoDlg(string text, int yesId, object? yesParameter, int noId, object? noParameter) { }
    public static void startYesNoDlg(string text, CommandButton left, CommandButton right) { }
    public static void endDlg() { }
    public void perform(int actionId, object? parameter) { }
}
