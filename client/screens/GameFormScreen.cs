namespace Quorvane.Screens;

/// <summary>A form over the running game: a title, fields one below the other, two buttons under the frame.</summary>
public abstract class GameFormScreen : FormScreen
{
    const int WidestForm = 320, Margin = 10;
    const int TitleTop = 15, TitleStep = 20, FieldStep = 35;
    const int ButtonGap = 5;
    protected const int Close = 1, Confirm = 2;

    public string[] titleLines = [];
    public override bool outlastsMap => true;

    /// <param name="names">one for each field, shown while it is empty</param>
    /// <param name="bottom">room under the frame, by the number of title lines</param>
    protected void build(string title, string confirmCaption, string[] names, Func<int, int> bottom)
    {
        formWidth = Math.Min(GameCanvas.screenWidth - 2 * Margin, WidestForm);
        formX = (GameCanvas.screenWidth - formWidth) / 2;
        titleLines = TextFont.boldDarkGreen.splitEvenly(title, formWidth - 2 * Margin);
        int titleHeight = TitleStep * titleLines.Length;
        formHeight = FieldStep * names.Length + titleHeight + 20;
        formY = GameCanvas.screenHeight - formHeight - bottom(titleLines.Length);

        fields = Array.ConvertAll(names, name => newField(name, TextField.INPUT_ANY, formWidth - 2 * Margin));
        int buttonY = formY >= 0 ? formY + formHeight + ButtonGap : GameCanvas.screenHeight - commandHeight;
        layOut(buttonY - ButtonGap, [.. names.Select((_, i) => (Margin, titleHeight + TitleTop + FieldStep * i))]);

        left = new CommandButton(TextTable.close, this, Close, null, GameCanvas.screenWidth / 2 - 85, buttonY);
        center = new CommandButton(confirmCaption, this, Confirm, null, GameCanvas.screenWidth / 2 + 18, buttonY);
    }

    public override void update()
    {
        GameScreen.getInstance().update();
        base.update();
    }

    public override void paint(DrawContext g)
    {
        GameScreen.getInstance().paint(g);
        GameCanvas.resetTranslate(g);
        paintForm(g);
        for (int i = 0; i < titleLines.Length; i++)
            paintLine(g, titleLines[i], TitleTop + TitleStep * i);
        base.paint(g);
    }

    public override void perform(int actionId, object? parameter)
    {
        if (actionId == Close)
            close();
        else if (actionId == Confirm)
            confirm();
    }

    protected abstract void close();

    protected abstract void confirm();
}
