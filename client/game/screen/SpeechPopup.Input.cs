namespace Quorvane.Game;

public sealed partial class SpeechPopup
{
    /// <summary>Keys and pointer while this popup holds them.</summary>
    public void updateInput()
    {
        if (dragScroll)
            updateDragScroll();
        if (scroll != null)
            updateScrollKeys(scroll);

        if (GameScreen.takeKey(KeySlot.fire) || Screen.isCommandTouched(GameCanvas.currentScreen?.center))
        {
            GameCanvas.keyPressed[KeySlot.fire] = false;
            Screen.selectedCommand = -1;
            (centreCommand ?? leftCommand ?? rightCommand)?.performAction();
        }
        if (scroll is { dragging: true })
            return;
        fire(leftCommand, KeySlot.leftSoft, true);
        fire(rightCommand, KeySlot.rightSoft, false);
    }

    static void fire(CommandButton? command, int key, bool alsoFireKey)
    {
        if (command == null)
            return;
        bool pressed = GameScreen.takeKey(key) | alsoFireKey && GameScreen.takeKey(KeySlot.fire);
        if (!pressed && !Screen.isCommandTouched(command))
            return;
        GameCanvas.isPointerClick = GameCanvas.isPointerJustDown = false;
        command.performAction();
        Screen.selectedCommand = -1;
    }

    static void updateScrollKeys(ScrollList list)
    {
        if (GameCanvas.isTouch)
            list.handlePointer();
        if (GameCanvas.keyHold[KeySlot.up])
            list.targetY = Math.Max(0, list.targetY - LineHeight);
        if (GameCanvas.keyHold[KeySlot.down])
        {
            GameCanvas.keyPressed[KeySlot.down] = false;
            list.targetY = Math.Min(list.maxY, list.targetY + LineHeight);
        }
    }

    void updateDragScroll()
    {
        if (GameScreen.takeKey(KeySlot.down))
            scrollBy(1);
        if (GameScreen.takeKey(KeySlot.up))
            scrollBy(-1);
        if (!GameCanvas.isPointerHoldIn(x, 0, width + 2, height))
            return;
        if (!GameCanvas.isPointerMove)
        {
            lastDragY = 0;
            return;
        }
        if (lastDragY == 0)
            lastDragY = GameCanvas.py;
        dragDelta = lastDragY - GameCanvas.py;
        lastDragY = GameCanvas.py;
        moveTo(dragScrollY + dragDelta);
    }

    public void scrollBy(int lineCount) => moveTo(dragScrollY + LineHeight * lineCount);

    void moveTo(int offset) => dragScrollY = Math.Clamp(offset, 0, Math.Max(0, maxScroll));
}
