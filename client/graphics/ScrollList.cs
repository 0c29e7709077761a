namespace Quorvane.Graphics;

/// <summary>Scroll and touch state of a list or grid of equal items.</summary>
public class ScrollList
{
    public int targetX, targetY, scrollX, scrollY;
    public int viewX, viewY, viewWidth, viewHeight;
    public int maxX, maxY;
    public bool dragging;
    public int flickSpeed;
    public int selected;
    public int itemSize, itemCount, columns;
    public bool vertical = true;

    public void setup(int itemCount, int itemSize, int x, int y, int width, int height, bool vertical, int columns) { }
    public void clear() { }
    public void update() { }
    public ScrollResult handlePointer() => default;
    public void scrollTo(int pos) { }
}

/// <summary>What the pointer did to a scroll list in this frame.</summary>
public readonly record struct ScrollResult(bool isDragging, int selected, bool tapped);
