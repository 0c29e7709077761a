namespace Quorvane.Screens;

/// <summary>A grid with one button for each server.</summary>
public class ServerPickScreen : Screen, IActionListener
{
    const int PickFocused = 99, PickFirst = 100;
    /// <summary>Distance from a button to the next.</summary>
    const int StepX = CommandButton.ButtonWidth + Gap, StepY = commandHeight + Gap, Gap = 5;

    CommandButton[] buttons = [];
    int focusIndex, columns, rows;

    public override void switchToMe()
    {
        LoginScreen.showScenery();
        GameCanvas.loadBG(Main.bgId);
        base.switchToMe();
        buttons = [.. ServerListScreen.serverNames.Select((name, i) => new CommandButton(name, this, PickFirst + i, null))];
        focusIndex = ServerListScreen.selectedIndex;
        center = new CommandButton("", this, PickFocused, null);
        layout();
    }

    void layout()
    {
        columns = GameCanvas.screenWidth > 3 * StepX ? 3 : 2;
        rows = (buttons.Length + columns - 1) / columns;
        int left = GameCanvas.halfWidth - (StepX * columns - Gap) / 2;
        int top = GameCanvas.halfHeight - (StepY * rows - Gap) / 2;
        for (int i = 0; i < buttons.Length; i++)
            (buttons[i].x, buttons[i].y) = (left + StepX * (i % columns), top + StepY * (i / columns));
    }

    public override void update()
    {
        LoginScreen.scrollScenery();
        for (int i = 0; i < buttons.Length; i++)
        {
            if (!buttons[i].isTouched())
                continue;
            buttons[i].performAction();
            return;
        }
        // the focus of the arrow keys blinks
        if (!GameCanvas.isPointerDown && focusIndex < buttons.Length)
            buttons[focusIndex].isFocused = GameCanvas.gameTick % 10 < 4;
    }

    public override void updateKey()
    {
        base.updateKey();
        var keys = GameCanvas.keyPressed;
        int column = focusIndex % columns, row = focusIndex / columns;
        if (keys[KeySlot.left] && column > 0)
            focusIndex--;
        else if (keys[KeySlot.right] && column < columns - 1)
            focusIndex++;
        else if (keys[KeySlot.up] && row > 0)
            focusIndex -= columns;
        else if (keys[KeySlot.down] && row < rows - 1)
            focusIndex += columns;
        focusIndex = Math.Clamp(focusIndex, 0, Math.Max(0, buttons.Length - 1));
    }

    public override void paint(DrawContext g)
    {
        GameCanvas.paintBG(g);
        GameCanvas.resetTranslate(g);
        foreach (var button in buttons)
            button.paint(g);
        base.paint(g);
    }

    public void perform(int actionId, object? parameter)
    {
        ServerListScreen.selectedIndex = actionId == PickFocused ? focusIndex : actionId - PickFirst;
        GameCanvas.serverListScreen.selectServer();
        GameCanvas.serverListScreen.switchToMe();
    }
}
