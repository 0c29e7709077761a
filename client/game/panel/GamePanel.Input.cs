namespace Quorvane.Game;

// Keys, pointer and wheel of the frame, and what most lists do with them.
public sealed partial class GamePanel
{
    const int HideAction = 1003;
    /// <summary>A page turns when its list is pulled this far past an end.</summary>
    public const int PagePull = 50;

    static readonly Dictionary<int, Action<GamePanel, object?>> actions = new()
    {
        [HideAction] = static (panel, _) => panel.hide(),
    };

    public void perform(int actionId, object? parameter)
    {
        if (actions.TryGetValue(actionId, out var action))
            action(this, parameter);
    }

    /// <summary>Once a step, for the panel that has the keys.</summary>
    public void updateKey()
    {
        if (isPrompting || WaitBox.isWaiting || isLeaving || !isShown)
            return;
        if (GameCanvas.menu.showing || GameCanvas.currentDialog != null) // a choice has just opened it
            return;
        if (layer != null)
        {
            layer.updateKey();
            return;
        }
        if (closeButton.isTouched())
        {
            closeButton.performAction();
            if (GameCanvas.panel.isLeaving)
                Sight.endPress(); // whoever goes on clicking doesn't mean the map behind it
            return;
        }
        if (Input.takeKey(KeySlot.rightSoft))
        {
            hide();
            return;
        }
        if (Input.takeKey(KeySlot.leftSoft) | Input.takeKey(KeySlot.fire))
            list.fire();

        updateTabs();
        list.updateInput();
        GameCanvas.clearKeyPressed();
    }

    /// <summary>The selected row is chosen when the player has seen which one it is.</summary>
    public void chooseSoon() => selectDelay = KeyDelay;

    void updateTabs()
    {
        if (scroll.isPressed)
            return;
        if (Input.takeKey(KeySlot.right) && !list.moveColumn(1))
            nextTab();
        else if (Input.takeKey(KeySlot.left) && !list.moveColumn(-1))
            previousTab();

        if (shownType.title(this) != null)
            return;
        for (int i = 0; i < tabNames.Length; i++)
        {
            if (!Input.takeTap(tabBarX + i * tabWidth, tabBarY, tabWidth - 1, TabHeight - 3))
                continue;
            if (i == currentTab)
                scrollToTop();
            else
                selectTab(i);
        }
    }

    void scrollToTop()
    {
        scroll.easeTo(0);
        selected = noSelection;
    }

    /// <summary>Past the last tab the keys go to the side panel, or start anew.</summary>
    void nextTab()
    {
        if (currentTab + 1 < tabNames.Length)
            selectTab(currentTab + 1);
        else if (GameCanvas.panel2 is { } side)
        {
            GameCanvas.activePanel = true;
            side.markSomething();
        }
        else if (tabNames.Length > 1)
            selectTab(0);
    }

    void previousTab()
    {
        if (this == GameCanvas.panel2)
        {
            GameCanvas.activePanel = false;
            GameCanvas.panel.markSomething();
        }
        else if (tabNames.Length > 1)
            selectTab(currentTab > 0 ? currentTab - 1 : tabNames.Length - 1);
    }

    /// <summary>Shows that the keys are here now.</summary>
    void markSomething() => selected = Math.Max(0, selected);

    /// <summary>Keys and pointer of a list of rows.</summary>
    public void updateRows()
    {
        int rows = list.rowCount;
        if (rows < 1)
            return;
        if (Input.takeKey(KeySlot.up))
            step(-1, rows);
        else if (Input.takeKey(KeySlot.down))
            step(1, rows);

        int pulled = scroll.offset < -PagePull ? -1 : scroll.offset > scroll.max + PagePull ? 1 : 0;
        switch (scroll.updatePointer(listX, listY, listWidth, list.visibleHeight))
        {
            case RowTouch.Held:
                touchRow();
                break;
            case RowTouch.Tapped:
                int chosen = selectDelay > 0 ? selected : -1;
                touchRow();
                if (selected != chosen) // whoever goes on tapping needn't wait for longer
                    selectDelay = TapDelay;
                SoundAndOptions.gI().playPanelSelect();
                GameCanvas.clearAllPointerEvent();
                break;
            case RowTouch.ReleasedAfterHold:
                selectDelay = HoldDelay;
                GameCanvas.clearAllPointerEvent();
                break;
            case RowTouch.Dragged:
                selected = -1;
                break;
            case RowTouch.None when pulled != 0 && !GameCanvas.isPointerDown:
                list.turnPage(pulled);
                break;
        }
    }

    void touchRow()
    {
        int row = list.rowAt(GameCanvas.py);
        selected = row >= 0 && row < list.rowCount ? row : -1;
        if (selected >= 0)
            list.touched(selected, GameCanvas.px);
    }

    void step(int direction, int rows)
    {
        int next = selected + direction;
        if (next < 0 && selected >= 0 && list.hasButtonBar)
            next = -1;
        else if (next < 0 || next >= rows)
        {
            if (list.turnPage(direction))
                return;
            next = next < 0 ? rows - 1 : 0;
        }
        selected = next;
        list.stepped(next);
        scroll.moveTo(next * list.rowHeight - list.visibleHeight / 2);
    }

    public void wheelScroll(int delta)
    {
        if (delta == 0 || !GameCanvas.isMouseIn(x, y, width, height))
            return;
        scroll.easeTo(scroll.target - delta * 12);
    }
}
