namespace Quorvane.Tests;

[Collection("client")]
public class SceneryTests(ClientHost host)
{
    [Fact]
    public void aPictureWithoutItsTintedCopyIsShownPlainAndFollowsTheCamera()
    {
        host.start();
        var red = new byte[40 * 40 * 4];
        for (int i = 0; i < red.Length; i += 4)
            (red[i], red[i + 3]) = (255, 255);
        MapDecor decor = host.run(() =>
        {
            SmallWorld.map(100, ".", "=");
            Char.awaitingMap = false;
            MapDecor.tintedImages.put("80", Image.createImage(red, 40, 40));
            MapDecor.tintedImages.put("12", Image.createImage(red, 40, 40));
            return new MapDecor { imageId = 80, layer = 1, x = 160, y = 64 };
        });

        // distant scenery: 50 - 160 / 16 = 40 to the right, 64 / 32 - 15 = -13 down
        host.run(() => (GameScreen.camX, GameScreen.camY) = (160, 64));
        host.draw(g =>
        {
            g.translate(-160, -64);
            decor.paint(g);
            new MapDecor { imageId = 12, layer = 1, x = 300, y = 100 }.paint(g);
        });
        Assert.Equal((40, -13), (decor.parallaxX, decor.parallaxY));
        Assert.Equal(0xFF0000, host.pixel(2 * 45, 2));
        Assert.Equal(0xFF0000, host.pixel(2 * 145, 2 * 40));
    }

    /// <summary>On a ledge from 120 to 239, beside a step that begins at 240.</summary>
    [Theory]
    [InlineData(122, 121, 118)]
    [InlineData(180, 191, 193)]
    [InlineData(238, 217, 214)]
    public void aShadowEndsWithTheGround(int x, int shaded, int free)
    {
        host.start();
        byte[] white = [.. Enumerable.Repeat((byte)255, 48 * 8 * 4)];
        host.run(() => SmallWorld.map(20, ".", "..........#", ".....######", "."));
        host.draw(g => GroundShadow.paint(g, Image.createImage(white, 48, 8), x, 48));
        Assert.Equal((0xFFFFFF, 0), (host.pixel(2 * shaded, 96), host.pixel(2 * free, 96)));
    }
}
