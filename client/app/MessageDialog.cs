namespace Quorvane.App;

/// <summary>The message box: wrapped text, up to three commands, a spinner when waiting.</summary>
public class MessageDialog : DialogBase
{
    public string[] lines = [];
    public bool showSpinner;
    public int boxHeight;
    public int margin;
    public long closeTime = -1;

    public void setInfo(string text, CommandButton? left, CommandButton? center, CommandButton? right) { }
    public void setText(string text) { }
    public void showPleaseWait() { }
}
