/*
 * Shows the servers as a centred, scrolling grid of buttons and hands the chosen index to the
 * server list screen. buildButtons makes the buttons and fixes the columns, rows and x; placeRows
 * derives y from the scroll position, so it has to run again after each scroll step. A touched
 * button and the centre command both end in perform, which turns the action id back into an index.
 * The arrow keys only move focusIndex.
 */
namespace Quorvane.Screens;

/// <summary>A grid with one button for each server.</summary>
public class ServerPickScreen : Screen, IActionListener
{
    /// <summary>
    /// Ids from PickFirst on carry the index: the third button has 102, and perform takes 100 off
    /// again.
    /// </summary>
    const int PickFocused = 99, PickFirst = 100;
    /// <summary>Between two buttons, and from one row to the next.</summary>
    const int Gap = 5, StepY = commandHeight + Gap;

    readonly ScrollList scroll = new();
    CommandButton[] buttons = [];
    int focusIndex, columns, rows;

    public override void switchToMe()
    {
        LoginScreen.showScenery();
        GameCanvas.loadBG(Main.bgId);
        base.switchToMe();
        buildButtons();
        center = new CommandButton("", this, PickFocused, null);
    }

    /// <summary>Also when another list has come.</summary>
    public void buildButtons()
    {
        buttons = [.. ServerListScreen.servers.Select((server, i) => new CommandButton(server.name, this, PickFirst + i, null))];
        focusIndex = ServerListScreen.selectedIndex;
        // A single name without room makes all buttons wide, so that one column step fits the
        // whole grid.
        bool isNarrow = ServerListScreen.servers.All(server => CommandButton.hasRoomFor(server.name));
        int stepX = (isNarrow ? CommandButton.ButtonWidth : CommandButton.WideWidth) + Gap;
        columns = Math.Clamp(GameCanvas.screenWidth / stepX, 1, 3);
        // Rounded up: 7 servers in 3 columns give 9 / 3 = 3 rows. columns is at least 1, so the
        // divisions by it hold.
        rows = (buttons.Length + columns - 1) / columns;
        // No gap follows the last column, so one is taken off the width before centring.
        int left = GameCanvas.halfWidth - (stepX * columns - Gap) / 2;
        for (int i = 0; i < buttons.Length; i++)
        {
            if (!isNarrow)
                buttons[i].setWide();
            buttons[i].fitCaption();
            buttons[i].x = left + stepX * (i % columns);
        }
        scroll.clear();
        scroll.setup(rows, StepY, 0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight, vertical: true, columns: 1);
        showFocus();
        scroll.scrollY = scroll.targetY;
        placeRows();
    }

    void showFocus() => scroll.scrollTo(focusIndex / columns * StepY);

    void placeRows()
    {
        // Centred while the grid fits; Max keeps a taller one from starting above the upper edge.
        int top = Math.Max(0, GameCanvas.halfHeight - StepY * rows / 2) + Gap / 2 - scroll.scrollY;
        for (int i = 0; i < buttons.Length; i++)
            buttons[i].y = top + StepY * (i / columns);
    }

    public override void update()
    {
        LoginScreen.scrollScenery();
        scroll.update();
        // Before the touch test, which needs the buttons where this scroll step has put them.
        placeRows();
        for (int i = 0; i < buttons.Length; i++)
        {
            if (!buttons[i].isTouched())
                continue;
            buttons[i].performAction();
            return;
        }
        scroll.handlePointer();
        // the focus of the arrow keys blinks
        if (!GameCanvas.isPointerDown && focusIndex < buttons.Length)
            buttons[focusIndex].isFocused = GameCanvas.gameTick % 10 < 4;
    }

    public override void updateKey()
    {
        if (Input.takeKey(KeySlot.rightSoft))
        {
            GameCanvas.serverListScreen.switchToMe(); // the choice stays as it was
            return;
        }
        base.updateKey();
        var keys = GameCanvas.keyPressed;
        int column = focusIndex % columns, row = focusIndex / columns, before = focusIndex;
        if (keys[KeySlot.left] && column > 0)
            focusIndex--;
        else if (keys[KeySlot.right] && column < columns - 1)
            focusIndex++;
        else if (keys[KeySlot.up] && row > 0)
            focusIndex -= columns;
        else if (keys[KeySlot.down] && row < rows - 1)
            focusIndex += columns;
        // Down from index 5 of 7 servers in 3 columns gives 8, which comes back to 6; without
        // servers the focus stays 0.
        focusIndex = Math.Clamp(focusIndex, 0, Math.Max(0, buttons.Length - 1));
        if (focusIndex != before)
            showFocus();
    }

    public override void paint(DrawContext g)
    {
        GameCanvas.paintBG(g);
        GameCanvas.resetTranslate(g);
        foreach (var button in buttons)
            button.paint(g);
        base.paint(g);
    }

    public void perform(int actionId, object? parameter) =>
        GameCanvas.serverListScreen.choose(actionId == PickFocused ? focusIndex : actionId - PickFirst);
}
