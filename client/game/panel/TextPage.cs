namespace Quorvane.Game;

/// <summary>Lines to read: nothing is chosen, and a held key scrolls.</summary>
public abstract class TextPage : PanelView
{
    const int KeyStep = 5;

    public override void updateInput()
    {
        int step = isDown(KeySlot.down) - isDown(KeySlot.up);
        if (step != 0)
            panel.scroll.moveTo(panel.scroll.offset + step * KeyStep);
        panel.scroll.updatePointer(panel.listX, panel.listY, panel.listWidth, visibleHeight);
        panel.selected = -1;
    }

    // a short press may be over before the step
    static int isDown(int slot) => GameCanvas.keyHold[slot] || GameCanvas.keyPressed[slot] ? 1 : 0;
}
