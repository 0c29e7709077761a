namespace Quorvane.Game;

/// <summary>Screen metrics, the camera, and where the buttons stand.</summary>
public sealed partial class GameScreen
{
    /// <summary>The outermost map column is never shown: no tile of its own is drawn there.</summary>
    internal const int CamMinX = 24;

    public static int screenW, screenH, halfScreenW, halfScreenH;
    public static int thirdScreenW, threeQuarterScreenW, sixthScreenW;
    public static int thirdScreenH, twoThirdScreenH, threeQuarterScreenH, sixthScreenH;
    public static int screenHMinus120, hudRowH, hudBarH;
    public static int viewTileCols, viewTileRows;

    // camera, in map pixels; the remainders are sixteenths of a pixel
    public static int camX, camY, camTargetX, camTargetY, camMaxX, camMaxY, lastCamY;
    public static int camRemX, camRemY, camStepX, camStepY;
    public static int viewCol0, viewRow0, viewCol1, viewRow1;

    public static int shakeTicks;
    public static readonly int[] shakeDx = [1, -1, 1, -1];
    public static readonly int[] shakeDy = [1, -1, -1, 1];

    /// <summary>Another full screen is shown over the game: the camera stands still and the HUD is left out.</summary>
    public static bool hudHidden;
    /// <summary>That screen wants night behind the game.</summary>
    public static bool dimBackground;
    public static bool cameraDragOff;
    /// <summary>1 on phones, else 0.</summary>
    public static int touchLayout;

    public static int[] skillSlotX = [], skillSlotY = [];
    public static int skillBarX, skillBarY, skillSlotSize, skillSlotGap;
    public static int menuButtonX, menuButtonY, chatButtonX, chatButtonY, touchButtonBaseY;
    public static int attackButtonX, attackButtonY, focusButtonX, focusButtonY;

    static void resetViewState()
    {
        screenW = screenH = halfScreenW = halfScreenH = 0;
        thirdScreenW = threeQuarterScreenW = sixthScreenW = 0;
        thirdScreenH = twoThirdScreenH = threeQuarterScreenH = sixthScreenH = 0;
        screenHMinus120 = hudRowH = hudBarH = viewTileCols = viewTileRows = 0;
        camX = camY = camTargetX = camTargetY = camMaxX = camMaxY = lastCamY = 0;
        camRemX = camRemY = camStepX = camStepY = 0;
        viewCol0 = viewRow0 = viewCol1 = viewRow1 = shakeTicks = 0;
        hudHidden = dimBackground = cameraDragOff = false;
        touchLayout = 0;
        skillSlotX = skillSlotY = [];
        skillBarX = skillBarY = skillSlotSize = skillSlotGap = 0;
        menuButtonX = menuButtonY = chatButtonX = chatButtonY = touchButtonBaseY = 0;
        attackButtonX = attackButtonY = focusButtonX = focusButtonY = 0;
    }

    /// <summary>Fits view, camera and buttons to the canvas and the map; x and y -1 centre on the own character.</summary>
    public static void resetView(bool full, int x, int y)
    {
        measureScreen();
        placeCamera(x, y);
        updateVisibleTiles();
        viewRow1 = Math.Min(viewRow1, TileMap.rows - 1);
        placeChatInput();
        if (GameCanvas.isTouch)
            placeTouchButtons();
        layoutSkillBar();
        getInstance().placeMenuCommand();
        challengeCellSize = screenW < 201 ? 30 : 40;
        // an open panel keeps its list and its place
        if (GameCanvas.panel is { isShown: false } hidden)
            hidden.setLayout(0);
    }

    static void measureScreen()
    {
        int w = GameCanvas.screenWidth, h = GameCanvas.screenHeight;
        screenW = w;
        screenH = h;
        hudBarH = 39;
        hudRowH = h <= 287 ? 48 : h / 6;
        halfScreenW = w / 2;
        halfScreenH = h / 2;
        thirdScreenW = w / 3;
        thirdScreenH = h / 3;
        twoThirdScreenH = 2 * h / 3;
        threeQuarterScreenW = 3 * w / 4;
        threeQuarterScreenH = 3 * h / 4;
        sixthScreenW = w / 6;
        sixthScreenH = h / 6;
        screenHMinus120 = h - 120;
        viewTileCols = w / TileMap.tileSize + 2 + (w % TileMap.tileSize == 0 ? 0 : 1);
        viewTileRows = h / TileMap.tileSize + 2;
    }

    static void placeCamera(int x, int y)
    {
        var me = Char.myCharacter();
        camMaxX = (TileMap.columns - 1) * TileMap.tileSize - screenW;
        camMaxY = (TileMap.rows - 1) * TileMap.tileSize - screenH;

        int lookAhead = sixthScreenW * me.dir;
        if (x == -1 && y == -1)
        {
            camX = me.cx - halfScreenW + lookAhead;
            y = me.cy;
        }
        else
        {
            camX = x - screenHMinus120 + lookAhead;
        }
        camY = y - twoThirdScreenH;
        lastCamY = camY;
        clampCamera();
        camTargetX = camX;
        camTargetY = camY;
        camRemX = camRemY = 0;
    }

    static void clampCamera()
    {
        // on a map narrower than the view the second limit wins
        camX = Math.Min(Math.Max(camX, CamMinX), camMaxX);
        camY = Math.Min(Math.Max(camY, 0), camMaxY);
    }

    static void updateVisibleTiles()
    {
        viewCol0 = Math.Max(0, camX / TileMap.tileSize - 1);
        viewRow0 = Math.Max(0, camY / TileMap.tileSize);
        viewCol1 = viewCol0 + viewTileCols;
        viewRow1 = viewRow0 + viewTileRows;
    }

    static void placeChatInput()
    {
        var chat = ChatInputPopup.getInstance();
        chat.textField.y = screenH - chat.textField.height - 35;
        chat.layout();
    }

    static void placeTouchButtons()
    {
        bool narrow = screenW <= 240;
        chatButtonX = screenW - (narrow ? 35 : 40);
        chatButtonY = narrow ? 5 : 2;
        touchButtonBaseY = screenH - 88;
        attackButtonX = screenW - 55;
        attackButtonY = touchButtonBaseY + 35;
        focusButtonX = screenW - 37;
        focusButtonY = touchButtonBaseY - 1;
        if (screenW < 450)
            return;
        focusButtonY -= 12;
        attackButtonX -= 10;
        attackButtonY -= 5;
        focusButtonX -= 10;
        menuButtonY -= 7;
    }

    /// <summary>Places the skill slots and the bean button.</summary>
    public static void layoutSkillBar()
    {
        int count = GameCanvas.isTouch ? touchSkills.Length : keySkills.Length;
        if (skillSlotX.Length != count)
        {
            skillSlotX = new int[count];
            skillSlotY = new int[count];
        }

        if (GameCanvas.isWidthUpTo319 && cameraDragOff)
        {
            skillBarX = 23;
            skillBarY = 52;
            skillSlotGap = 5;
            placeSlots(skillSlotGap + 25);
            menuButtonX = count * (skillSlotGap + 25);
        }
        else
        {
            skillSlotSize = screenW > 320 ? 40 : 30;
            skillBarX = screenW > 320 ? 10 : halfScreenW - 30 * count / 2 - 25;
            skillBarY = screenW > 320 ? screenH - 33 : screenH - 36;
            placeSlots(skillSlotSize);
            menuButtonX = count * skillSlotSize;
        }
        menuButtonY = skillBarY;

        if (GameCanvas.isTouch)
            layoutTouchBar(count);
    }

    static void layoutTouchBar(int count)
    {
        skillBarX = 17;
        skillBarY = screenH - 40;
        if (analogOn != 0 && touchLayout == 1)
        {
            menuButtonX = count * skillSlotSize;
            menuButtonY = skillBarY;
        }
        else
        {
            menuButtonX = screenW - 45;
            menuButtonY = screenH - 45;
        }
        if (touchLayout != 0)
        {
            attackButtonX = focusButtonX = screenW - 45;
            attackButtonY = screenH - 45;
            focusButtonY = screenH - 90;
            menuButtonX = screenW - 90;
            quickButtonAnchorX = menuButtonX;
            quickButtonAnchorY = touchButtonBaseY;
            if (screenW > 380)
            {
                skillSlotSize = 35;
                skillBarX = joystick.centerX + 20;
            }
        }
        placeSlots(skillSlotSize);
    }

    /// <summary>Two rows from six slots on: the first half below, the second above it.</summary>
    static void placeSlots(int pitch)
    {
        int count = skillSlotX.Length, perRow = count >= 6 ? count / 2 : count;
        for (int i = 0; i < count; i++)
        {
            bool upper = i >= perRow;
            skillSlotX[i] = (upper ? i - perRow : i) * pitch;
            skillSlotY[i] = skillBarY - (upper ? 32 : 0);
        }
    }

    /// <summary>Moves the camera at once, as it would stand for somebody at this height; for a screen that then holds it.</summary>
    public static void holdCamera(int x, int feetY)
    {
        (camX, camY) = (x, feetY - twoThirdScreenH);
        clampCamera();
        (camTargetX, camTargetY) = (camX, camY);
        updateVisibleTiles();
    }

    /// <summary>One step of the camera toward its target: a quarter of the way.</summary>
    static void followCamera()
    {
        if (hudHidden)
            return;
        if (camX != camTargetX || camY != camTargetY)
        {
            camStepX = 4 * (camTargetX - camX);
            camStepY = 4 * (camTargetY - camY);
            camX += easeStep(camStepX, ref camRemX);
            camY += easeStep(camStepY, ref camRemY);
            clampCamera();
        }
        updateVisibleTiles();
    }

    /// <summary>Whole pixels of a step given in sixteenths; the remainder waits for the next one.</summary>
    internal static int easeStep(int sixteenths, ref int remainder)
    {
        int sum = remainder + sixteenths;
        remainder = sum & 15;
        return sum >> 4;
    }
}
