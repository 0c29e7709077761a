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

        Input.perform(centreCommand ?? leftCommand ?? rightCommand, KeySlot.fire);
        if (scroll is { dragging: true })
            return;
        Input.perform(leftCommand, KeySlot.leftSoft);
        Input.perform(rightCommand, KeySlot.rightSoft);
    }

    static void updateScrollKeys(ScrollList list)
    {
        if (GameCanvas.isTouch)
            list.handlePointer();
        if (GameCanvas.keyHold[KeySlot.up])
            list.targetY = Math.Max(0, list.targetY - LineHeight);
        if (GameCanvas.keyHold[KeySlot.down])
        {
            Input.takeKey(KeySlot.down);
            list.targetY = Math.Min(list.maxY, list.targetY + LineHeight);
        }
    }

    void updateDragScroll()
    {
        if (Input.takeKey(KeySlot.down))
            scrollBy(1);
        if (Input.takeKey(KeySlot.up))
            scrollBy(-1);
        if (!GameCanvas.isPointerHoldIn(x, y, width + 2, height))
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
