namespace Quorvane.Tests;

[Collection("client")]
public class GameViewTests(ClientHost host)
{
    [Theory]
    [InlineData(60, 600, 600 - 256 + 85)]
    [InlineData(60, 30, 24)]
    [InlineData(60, 1430, 59 * 24 - 512)]
    // a map narrower than the view
    [InlineData(10, 100, 9 * 24 - 512)]
    public void theCameraStaysOnTheMap(int columns, int playerX, int cameraX)
    {
        host.start();
        host.run(() =>
        {
            SmallWorld.map(columns, [.. Enumerable.Repeat(".", 11), "=", "="]);
            (Char.myCharacter().cx, Char.myCharacter().dir) = (playerX, 1);
            GameScreen.resetView(true, -1, -1);
            Assert.Equal(cameraX, GameScreen.camX);
            GameScreen.getInstance().switchToMe();
            Char.awaitingMap = false;
        });
        host.step(2);
        host.paint();
    }

    [Theory]
    [InlineData("1024x600")]
    [InlineData("720x320")]
    public void noButtonCoversAnother(string window)
    {
        int[] size = [.. window.Split('x').Select(int.Parse)];
        host.start(size[0], size[1]);
        host.run(() =>
        {
            SmallWorld.map(60, ".", "=");
            GameScreen.resetView(true, -1, -1);
            var areas = new List<(int x, int y, int w, int h)>
            {
                (0, 0, 155, 40),
                (GameScreen.chatButtonX, GameScreen.chatButtonY, 34, 34),
                (GameScreen.menuButtonX, GameScreen.menuButtonY - 6, 40, 40),
            };
            for (int i = 0; i < GameScreen.skillSlotX.Length; i++)
                areas.Add((GameScreen.skillBarX + GameScreen.skillSlotX[i] - 1, GameScreen.skillSlotY[i] - 1, 28, 28));
            for (int i = 0; i < areas.Count; i++)
            {
                var (x, y, w, h) = areas[i];
                Assert.True(x >= 0 && y >= 0 && x + w <= GameCanvas.screenWidth && y + h <= GameCanvas.screenHeight, $"{areas[i]} leaves the screen");
                for (int j = 0; j < i; j++)
                    Assert.False(x < areas[j].x + areas[j].w && areas[j].x < x + w && y < areas[j].y + areas[j].h && areas[j].y < y + h, $"{areas[i]} covers {areas[j]}");
            }
        });
    }
}
