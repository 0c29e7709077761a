namespace Quorvane.Graphics;

/// <summary>Scroll and touch state of a list or grid of equal items; its owner paints them moved by the scroll offset.</summary>
public class ScrollList
{
    /// <summary>A release this near to the press is a tap.</summary>
    const int TapDistance = 19;
    /// <summary>A pointer held still for more frames than this chooses the item under it.</summary>
    const int LongPressFrames = 5;
    /// <summary>No press position: already used up by a choice.</summary>
    const int Used = -1000;

    public int targetX, targetY, scrollX, scrollY;
    public int viewX, viewY, viewWidth, viewHeight;
    public int maxX, maxY;
    public bool dragging;
    /// <summary>Hundredths of a pixel per frame.</summary>
    public int flickSpeed;
    /// <summary>The chosen or long-pressed item, -1 for none; may lie past the last item.</summary>
    public int selected;
    public int itemSize, itemCount, columns;
    public bool vertical = true;

    readonly int[] dragRing = new int[3];
    int remainderX, remainderY;
    int holdFrames;
    int pressPos;
    bool pressedWhileFlicking;

    public void setup(int itemCount, int itemSize, int x, int y, int width, int height, bool vertical, int columns)
    {
        (this.itemCount, this.itemSize, this.vertical, this.columns) = (itemCount, itemSize, vertical, columns);
        (viewX, viewY, viewWidth, viewHeight) = (x, y, width, height);
        if (SystemUtil.isDebug)
            DebugLog.log($"nItem= {itemCount} ITEMSIZE= {itemSize} heghit= {height}");

        if (vertical)
            maxY = (itemCount + columns - 1) / Math.Max(1, columns) * itemSize - height;
        else
            maxX = columns * itemSize - width;
        maxX = Math.Max(0, maxX);
        maxY = Math.Max(0, maxY);
    }

    public void clear()
    {
        targetX = targetY = scrollX = scrollY = remainderX = remainderY = flickSpeed = 0;
        viewWidth = viewHeight = maxX = maxY = 0;
        dragging = false;
    }

    /// <summary>Brings the item at this offset to the middle of the view.</summary>
    public void scrollTo(int pos)
    {
        if (vertical)
            targetY = Math.Clamp(pos - (viewHeight - itemSize) / 2, 0, maxY);
        else
            targetX = Math.Clamp(pos - (viewWidth - itemSize) / 2, 0, maxX);
    }

    /// <summary>Glides after a flick and eases towards the target; once per frame.</summary>
    public void update()
    {
        if (dragging)
            return;
        if (flickSpeed != 0)
            glide(ref target, ref scroll, limit);
        ease(ref scrollX, targetX, ref remainderX);
        ease(ref scrollY, targetY, ref remainderY);
    }

    void glide(ref int target, ref int scroll, int limit)
    {
        target += flickSpeed / 100;
        if (target < 0 || target > limit)
            target = Math.Clamp(target, 0, limit);
        else
            scroll = target;
        flickSpeed = Math.Abs(flickSpeed * 9) >= 1000 ? flickSpeed * 9 / 10 : 0;
    }

    /// <summary>A quarter of the way per frame, in sixteenths of a pixel.</summary>
    static void ease(ref int scroll, int target, ref int remainder)
    {
        if (scroll == target)
            return;
        remainder += (target - scroll) * 4;
        scroll += remainder >> 4;
        remainder &= 15;
    }

    /// <summary>What the pointer did to the list; once per frame.</summary>
    public ScrollResult handlePointer()
    {
        int p = vertical ? Pointer.y : Pointer.x;
        bool tapped = false;

        if (Pointer.isDown)
        {
            if (dragging)
                drag(p);
            else if (Pointer.isIn(viewX, viewY, viewWidth, viewHeight))
                press(p);
        }
        else if (dragging)
        {
            // without a click the release belonged to something that lay above the list
            tapped = Pointer.isClick && release(p);
            Pointer.isClick = dragging = false;
            holdFrames = 0;
        }
        return new ScrollResult(dragging, selected, tapped);
    }

    void press(int p)
    {
        Array.Fill(dragRing, p);
        dragging = true;
        pressPos = p;
        selected = -1;
        pressedWhileFlicking = flickSpeed != 0;
        flickSpeed = 0;
    }

    void drag(int p)
    {
        holdFrames++;
        if (holdFrames > LongPressFrames && p == pressPos && !pressedWhileFlicking)
        {
            selected = itemAt(pressPos + target);
            pressPos = Used;
        }
        if (p != dragRing[0])
            selected = -1;

        int moved = p - dragRing[0];
        (dragRing[2], dragRing[1], dragRing[0]) = (dragRing[1], dragRing[0], p);
        target = Math.Clamp(target - moved, 0, limit);
        bool beyondEnd = scroll < 0 || scroll > limit;
        scroll -= beyondEnd ? moved / 2 : moved;
    }

    /// <summary>True when an item was chosen.</summary>
    bool release(int p)
    {
        bool isTap = Math.Abs(p - dragRing[0]) <= TapDistance && Math.Abs(p - pressPos) <= TapDistance && !pressedWhileFlicking;
        if (isTap)
        {
            flickSpeed = 0;
            pressPos = Used;
            target = scroll;
            selected = itemAt(scroll + p);
            return true;
        }
        if (selected != -1)
            return holdFrames > LongPressFrames;

        if (pressedWhileFlicking)
            return false;
        if (scroll < 0)
            target = 0;
        else if (scroll > limit)
            target = limit;
        else
            flickSpeed = (p - dragRing[2]) switch { >= 11 => -1000, <= -11 => 1000, _ => 0 };
        return false;
    }

    /// <summary>The item at a position along the scroll axis, and in a grid under the pointer across it.</summary>
    int itemAt(int along)
    {
        if (!vertical)
            return (along - viewX) / itemSize;
        int row = (along - viewY) / itemSize;
        return columns > 1 ? (targetX + Pointer.x - viewX) / itemSize + columns * row : row;
    }

    ref int target => ref vertical ? ref targetY : ref targetX;
    ref int scroll => ref vertical ? ref scrollY : ref scrollX;
    int limit => vertical ? maxY : maxX;
}

/// <summary>What the pointer did to a scroll list in this frame.</summary>
public readonly record struct ScrollResult(bool isDragging, int selected, bool tapped);
