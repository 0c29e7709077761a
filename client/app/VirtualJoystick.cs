namespace Quorvane.App;

/// <summary>The on-screen stick: a drag that starts in the lower left becomes direction keys. Works while the setting is on.</summary>
public class VirtualJoystick
{
    /// <summary>How far the knob leaves the centre.</summary>
    const int Radius = 28;
    const int DeadZone = 4;
    const int RestX = 45;

    public int centerX, centerY, knobX, knobY;
    /// <summary>A touch that started in the zone is being followed.</summary>
    public bool isActive;

    // a touch must start in this zone
    static bool isLarge => GameCanvas.screenWidth >= 381;
    static int zoneTop => GameCanvas.halfHeight / 2;
    static int zoneRight => isLarge ? GameCanvas.halfWidth / 4 * 3 - 20 : GameCanvas.screenWidth / 2;
    static int zoneBottom => isLarge ? GameCanvas.screenHeight : GameCanvas.screenHeight - 80;

    public void update()
    {
        if (!isOn())
            return;
        if (!GameCanvas.isPointerDown || GameCanvas.isPointerClick)
        {
            rest();
            return;
        }
        int pressX = GameCanvas.pxFirst, pressY = GameCanvas.pyFirst;
        if (!isInZone(pressX, pressY))
            return;
        if (!isActive)
        {
            (centerX, centerY) = (knobX, knobY) = (pressX, pressY);
            isActive = true;
        }

        int dx = GameCanvas.px - centerX, dy = GameCanvas.py - centerY;
        if (Math.Abs(dx) <= DeadZone && Math.Abs(dy) <= DeadZone)
            return;
        moveKnob(dx, dy);
        releaseKeys();
        if (isSteady(2))
            pressKeys(GameUtil.angleOf(dx, dy));
    }

    void rest()
    {
        centerX = knobX = RestX;
        centerY = knobY = GameCanvas.screenHeight - (isLarge ? 45 : 90);
        isActive = false;
        releaseKeys();
    }

    void moveKnob(int dx, int dy)
    {
        int distance = GameUtil.isqrt(dx * dx + dy * dy);
        bool inside = Math.Abs(dx) <= Radius && Math.Abs(dy) <= Radius;
        if (inside)
            (knobX, knobY) = (GameCanvas.px, GameCanvas.py);
        else if (distance != 0)
            (knobX, knobY) = (centerX + Radius * dx / distance, centerY + Radius * dy / distance);
    }

    /// <summary>Angles grow clockwise from the right; between 21 and 40 degrees lies a gap.</summary>
    static void pressKeys(int angle)
    {
        switch (angle)
        {
            case <= 20 or >= 340: press(KeySlot.right); break;
            case <= 40: break;
            case <= 69: press(KeySlot.right); break;
            case <= 110: press(KeySlot.down); break;
            case <= 200: press(KeySlot.left); break;
            case <= 249: press(KeySlot.up); press(KeySlot.left); break;
            case <= 290: press(KeySlot.up); break;
            default: press(KeySlot.up); press(KeySlot.right); break;
        }
    }

    static void press(int slot) => GameCanvas.keyHold[slot] = GameCanvas.keyPressed[slot] = true;

    public void paint(DrawContext g)
    {
        if (!isOn())
            return;
        g.drawImage(GameScreen.analogBaseImage, centerX, centerY, AnchorConst.VCENTER_HCENTER);
        g.drawImage(GameScreen.analogKnobImage, knobX, knobY, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>The pointer belongs to the stick, or lies at the right edge.</summary>
    public bool isInZone() => isOn() && (isInZone(GameCanvas.px, GameCanvas.py) || GameCanvas.px >= GameCanvas.screenWidth - 50);

    static bool isInZone(int x, int y) => x >= 0 && x <= zoneRight && y >= zoneTop && y <= zoneBottom;

    public bool isTracking() => isOn() && isActive;

    public void releaseKeys() => GameCanvas.clearKeyHold();

    /// <summary>False during a fast diagonal slide, which gives no direction.</summary>
    public bool isSteady(int limit)
    {
        if (!isOn())
            return false;
        if (Char.myCharacter().statusMe == Char.StateJump)
            return true;
        var points = GameCanvas.dragPoints;
        return !isFar(points[2], points[1], limit) && !isFar(points[1], points[0], limit);
    }

    static bool isFar((int x, int y) a, (int x, int y) b, int limit) => Math.Abs(a.x - b.x) > limit && Math.Abs(a.y - b.y) > limit;

    static bool isOn() => GameScreen.analogOn != 0;
}
