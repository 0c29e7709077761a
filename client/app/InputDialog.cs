namespace Quorvane.App;

/// <summary>A prompt with one text field.</summary>
public class InputDialog : DialogBase
{
    const int BoxHeight = 69;

    public readonly TextField textField;
    /// <summary>Its text is still wanted.</summary>
    public bool isAsking;
    public int margin = GameCanvas.screenWidth <= 176 ? 10 : 40;

    public InputDialog()
    {
        textField = new TextField
        {
            x = margin + 10,
            y = GameCanvas.screenHeight - Screen.itemHeight - 43,
            width = GameCanvas.screenWidth - 2 * margin - 20,
            height = Screen.itemHeight + 2,
            isFocused = true,
        };
        right = textField.deleteCommand;
    }

    public void show(string title, CommandButton okCommand, int inputType)
    {
        textField.setText("");
        textField.setInputType(inputType);
        textField.setFocus(true);
        lines = TextFont.mainFont.splitEvenly(title, GameCanvas.screenWidth - 2 * margin);
        textField.deleteCommand.caption = TextTable.clear;
        left = new CommandButton(TextTable.close, GameCanvas.instance, GameCanvas.CloseAction, null);
        center = okCommand;
        show();
    }

    public override void show()
    {
        GameCanvas.currentDialog = this;
        isAsking = true;
    }

    public override void update()
    {
        textField.update();
        // a tap beside the field doesn't leave the dialog deaf
        textField.isFocused = true;
        base.update();
    }

    public override void keyHook(int keyCode)
    {
        textField.keyPressed(keyCode);
        base.keyHook(keyCode);
    }

    public override void paint(DrawContext g)
    {
        int top = GameCanvas.screenHeight - Screen.commandHeight - 77;
        int width = GameCanvas.screenWidth - 2 * margin;
        GameCanvas.framePainter.paintTitledBox(g, margin, top, width, BoxHeight, lines);
        textField.paint(g);
        base.paint(g);
    }
}
