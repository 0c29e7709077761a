namespace Quorvane.Screens;

/// <summary>A form whose fields the server names.</summary>
public sealed class InputFormScreen : GameFormScreen
{
    public static InputFormScreen? instance;

    public int fieldCount;

    public static InputFormScreen gI() => instance ??= new InputFormScreen();
    public static void clearInstance() => instance = null;
    public static new void reset() => clearInstance();

    /// <summary>Builds the form anew and shows it; each field then gets its name and kind.</summary>
    public void setInfo(int count, string title)
    {
        fieldCount = count;
        string[] names = new string[count];
        Array.Fill(names, "");
        build(title, TextTable.ok, names, titleLines => 20 * titleLines + 20);
        switchToMe();
    }

    protected override bool arrowsFollowTaps => false;

    protected override void close()
    {
        GameScreen.getInstance().switchToMe();
        clearInstance();
    }

    protected override void confirm()
    {
        if (isIncomplete)
        {
            GameCanvas.startOKDlg(TextTable.enterAllInfo);
            return;
        }
        RequestSender.gI().sendFormInput(fields);
        GameScreen.getInstance().switchToMe();
    }
}
