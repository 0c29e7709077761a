namespace Quorvane.Game;

/// <summary>The small creature that carries the picture question to the player; it moves only while it is painted.</summary>
public static class MobCaptcha
{
    const int FrameSize = 40;
    const int FrameCount = 3;
    const int BoxWidth = 50, BoxHeight = 20;
    const int TicksPerFrame = 5;
    const int ArrivalPaints = 5;
    const int LeavingEffect = 18;

    static readonly SharedImage image = new("/mainImage/myTexture2dmobCapcha.png");

    // on the screen, with sixteenths of a pixel carried on
    public static int targetX;
    public static int targetY;
    public static int x;
    public static int y;
    static int remX, remY;

    /// <summary>The question has just come: straight to the player.</summary>
    public static bool arriving;

    /// <summary>The question is over.</summary>
    public static bool leaving;
    static int arrivalCount;
    public static int frame;
    static int frameTicks;

    /// <summary>1 right, -1 left.</summary>
    public static int facing = 1;

    /// <summary>px, py: the player's position on the map.</summary>
    public static void paint(DrawContext g, int px, int py)
    {
        GameScreen screen = GameScreen.getInstance();
        chooseTarget(px - GameScreen.camX, py - GameScreen.camY);
        facing = x <= px - GameScreen.camX ? 1 : -1;

        var (left, top) = fitIntoWindow(out int boxTop);
        g.drawImage(GameScreen.captchaImage, left, top - FrameSize, AnchorConst.VCENTER_HCENTER);
        PopupPainter.paintPopupBox(g, left - BoxWidth / 2, boxTop, BoxWidth, BoxHeight, 0xFFFFFF, false);
        TextFont.mainFont.drawString(g, screen.challengeTyped, left, boxTop + 5, TextFont.alignCenter);
        if (leaving)
            leave(screen);

        int bob = GameCanvas.gameTick % 10 > 5 ? 1 : 0;
        g.drawRegion(image.get(), 0, frame * FrameSize, FrameSize, FrameSize, facing == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR,
            left, top + 3 + bob, AnchorConst.VCENTER_HCENTER);
        update();
    }

    /// <summary>Where the creature is painted, so that all it holds can be read; the box with the answer stands above the picture.</summary>
    static (int x, int y) fitIntoWindow(out int boxTop)
    {
        int width = Math.Max(BoxWidth, DrawContext.getImageWidth(GameScreen.captchaImage)), height = DrawContext.getImageHeight(GameScreen.captchaImage);
        boxTop = Math.Min(y - 70, y - FrameSize - height / 2 - BoxHeight);
        int lowered = Math.Max(0, 1 - boxTop);
        boxTop += lowered;
        return (Math.Clamp(x, width / 2 + 1, Math.Max(width / 2 + 1, GameCanvas.screenWidth - width / 2 - 1)), y + lowered);
    }

    public static void update()
    {
        ease(ref x, ref remX, targetX);
        ease(ref y, ref remY, targetY);
        if (++frameTicks < TicksPerFrame)
            return;
        frameTicks = 0;
        frame = (frame + 1) % FrameCount;
    }

    public static void reset()
    {
        targetX = targetY = x = y = remX = remY = 0;
        (arriving, leaving, arrivalCount, frame, frameTicks, facing) = (false, false, 0, 0, 0, 1);
    }

    static void chooseTarget(int playerX, int playerY)
    {
        if (arriving)
        {
            if (++arrivalCount == ArrivalPaints)
                (arriving, arrivalCount) = (false, 0);
            (targetX, targetY) = (playerX, playerY);
            return;
        }
        // behind the player's back, and above
        if (GameCanvas.gameTick % 3 == 0)
            targetX = playerX - 20 * Char.myCharacter().dir;
        targetY = playerY - FrameSize;
    }

    static void leave(GameScreen screen)
    {
        leaving = false;
        AnimEffectLayers.add(new AnimEffect(LeavingEffect, x + GameScreen.camX, y + GameScreen.camY, 2, 10, -1));
        screen.challengeMonster = null;
        (targetX, targetY) = (-GameScreen.camX, -GameScreen.camY);
    }

    static void ease(ref int position, ref int remainder, int target)
    {
        if (position == target)
            return;
        int step = remainder + 4 * (target - position);
        position += step >> 4;
        remainder = step & 15;
    }
}
