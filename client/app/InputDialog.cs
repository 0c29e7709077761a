namespace Quorvane.App;

/// <summary>A prompt with one text field.</summary>
public class InputDialog : DialogBase
{
    public string[] titleLines = [];
    public TextField textField = new();
    public int margin;

    public void show(string title, CommandButton okCommand, int inputType) { }
}
