namespace Quorvane.Game;

/// <summary>What a pointer did to the rows in this step.</summary>
public enum RowTouch { None, Held, Tapped, ReleasedAfterHold, Dragged }

/// <summary>Rows that move under the pointer: dragged with soft ends, flung, tapped or held.</summary>
public sealed class PanelScroll
{
    const int HoldFrames = 6, TapDistance = 19;
    /// <summary>A release farther than this from where the pointer was two steps before throws the rows.</summary>
    const int FlingDistance = 10;
    /// <summary>Hundredths of a pixel for each step.</summary>
    const int FlingSpeed = 1000;

    /// <summary>How far the rows are moved up, and where they go.</summary>
    public int offset, target;
    /// <summary>0 or more.</summary>
    public int max { get; private set; }
    public bool isPressed { get; private set; }

    int remainder, fling;
    int pressFrames, pressStartY;
    bool caughtFling, isHeld, isDragged;
    // newest first
    readonly int[] lastY = new int[3];

    /// <summary>The rows need this much room of a list this high; what lies beyond it eases back.</summary>
    public void setRange(int rowsHeight, int listHeight)
    {
        max = Math.Max(0, rowsHeight - listHeight);
        easeTo(target);
    }

    public void moveTo(int wanted) => offset = target = Math.Clamp(wanted, 0, max);

    public void easeTo(int wanted) => target = Math.Clamp(wanted, 0, max);

    /// <summary>Follows a fling, then a quarter of the way to the target.</summary>
    public void update()
    {
        if (isPressed)
            return;
        if (fling != 0)
        {
            int next = target + fling / 100;
            if (next < 0 || next > max)
                target = Math.Clamp(next, 0, max);
            else
                target = offset = next;
            fling = Math.Abs(fling * 9) > 999 ? fling * 9 / 10 : 0;
        }
        if (target == offset)
            return;
        remainder += (target - offset) * 4;
        offset += remainder >> 4;
        remainder &= 15;
    }

    /// <summary>Follows the pointer over the list's rectangle; once a step.</summary>
    public RowTouch updatePointer(int x, int y, int w, int h)
    {
        if (GameCanvas.isPointerDown)
            return isPressed ? follow(GameCanvas.py) : press(x, y, w, h);
        if (!isPressed)
            return RowTouch.None;
        isPressed = false;
        return GameCanvas.isPointerClick ? release(GameCanvas.py) : RowTouch.None;
    }

    RowTouch press(int x, int y, int w, int h)
    {
        if (!GameCanvas.isPointerHoldIn(x, y, w, h))
            return RowTouch.None;
        isPressed = true;
        (isHeld, isDragged, pressFrames) = (false, false, 0);
        caughtFling = fling != 0;
        fling = 0;
        pressStartY = GameCanvas.py;
        Array.Fill(lastY, pressStartY);
        return RowTouch.None;
    }

    RowTouch follow(int pointerY)
    {
        int moved = pointerY - lastY[0];
        (lastY[2], lastY[1], lastY[0]) = (lastY[1], lastY[0], pointerY);
        if (++pressFrames >= HoldFrames && pointerY == pressStartY && !isDragged && !caughtFling)
        {
            bool begins = !isHeld;
            isHeld = true;
            return begins ? RowTouch.Held : RowTouch.None;
        }
        if (moved == 0)
            return RowTouch.None;
        isDragged = true;
        isHeld = false;
        target = Math.Clamp(target - moved, 0, max);
        offset -= offset < 0 || offset > max ? moved / 2 : moved;
        return RowTouch.Dragged;
    }

    RowTouch release(int pointerY)
    {
        if (isHeld)
            return RowTouch.ReleasedAfterHold;
        if (Math.Abs(pointerY - lastY[0]) <= TapDistance && Math.Abs(pointerY - pressStartY) <= TapDistance && !caughtFling)
        {
            target = offset;
            return RowTouch.Tapped;
        }
        int moved = pointerY - lastY[2];
        if (offset < 0 || offset > max)
            target = Math.Clamp(offset, 0, max);
        else if (!caughtFling)
            fling = moved > FlingDistance ? -FlingSpeed : moved < -FlingDistance ? FlingSpeed : 0;
        return RowTouch.None;
    }

    public void stop()
    {
        isPressed = isHeld = isDragged = false;
        fling = pressFrames = 0;
    }
}
