namespace Quorvane.Game;

/// <summary>Screen metrics, the camera, and where the buttons stand.</summary>
public sealed partial class GameScreen
{
    public static int screenW, screenH, halfScreenW, halfScreenH;
    public static int thirdScreenW, threeQuarterScreenW, sixthScreenW;
    public static int thirdScreenH, twoThirdScreenH, threeQuarterScreenH, sixthScreenH;
    public static int screenHMinus120, hudRowH, hudBarH;
    public static int viewTileCols, viewTileRows;

    // camera, in map pixels
    public static int camX, camY, camTargetX, camTargetY, camMaxX, camMaxY, lastCamY;
    public static int camRemX, camRemY, camStepX, camStepY;
    public static int viewCol0, viewRow0, viewCol1, viewRow1;

    public static int shakeTicks;
    public static readonly int[] shakeDx = [1, -1, 1, -1];
    public static readonly int[] shakeDy = [1, -1, -1, 1];

    /// <summary>Another full screen is shown over the game: the camera stands still and the HUD is left out.</summary>
    public static bool hudHidden;
    public static bool cameraDragOff;
    /// <summary>1 on phones, else 0.</summary>
    public static int touchLayout;

    public static int[] skillSlotX = [], skillSlotY = [];
    public static int skillBarX, skillBarY, skillSlotSize, skillSlotGap;
    public static int menuButtonX, menuButtonY, chatButtonX, chatButtonY, touchButtonBaseY;
    public static int attackButtonX, attackButtonY, focusButtonX, focusButtonY;

    public static int boxX, boxY, boxW = 140, boxH = 160;

    /// <summary>Fits view, camera and buttons to the canvas and the map; x and y -1 centre on the own character.</summary>
    public static void resetView(bool full, int x, int y) { }
    public static void layoutSkillBar() { }
    public static void layoutCentreBox(int w, int h) { }
}
