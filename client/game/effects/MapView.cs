namespace Quorvane.Game;

/// <summary>What the camera sees of the map, in map pixels.</summary>
public static class MapView
{
    /// <summary>With 30 pixels more at the bottom: things stand on their point.</summary>
    public static bool contains(int x, int y) =>
        x >= GameScreen.camX && x <= GameScreen.camX + GameScreen.screenW &&
        y >= GameScreen.camY && y <= GameScreen.camY + GameScreen.screenH + 30;

    /// <summary>Whether a shadow or another small picture centred there can be seen.</summary>
    public static bool isNear(int x, int y) =>
        x >= GameScreen.camX - 40 && x <= GameScreen.camX + GameScreen.screenW + 40 &&
        y >= GameScreen.camY - 40 && y <= GameScreen.camY + GameScreen.screenH + 40;

    /// <summary>Near enough to be heard.</summary>
    public static bool containsX(int x) => x >= GameScreen.camX && x <= GameScreen.camX + GameCanvas.screenWidth;

    /// <summary>Ends a narrower clip; figures may stand a little above or below the view.</summary>
    public static void resetClip(DrawContext g)
    {
        int lift = GameCanvas.groundOffset;
        g.setClip(GameScreen.camX, GameScreen.camY - lift, GameScreen.screenW, GameScreen.screenH + 2 * lift);
    }
}
