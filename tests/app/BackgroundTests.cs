namespace Quorvane.Tests;

[Collection("client")]
public class BackgroundTests(ClientHost host)
{
    const int Width = 1024;
    const int Height = 600;

    void load(int id, int camX = 250, int camY = 60) => host.run(() =>
    {
        (GameScreen.screenW, GameScreen.screenH, GameScreen.twoThirdScreenH) = (Width / 2, Height / 2, Height / 3);
        (GameScreen.camX, GameScreen.camY) = (camX, camY);
        GameCanvas.loadBG(id);
    });

    [Fact]
    public void everyDesignCoversTheWholeViewWhereverTheCameraStands()
    {
        host.start(Width, Height);
        for (int id = 0; id <= 17; id++)
        {
            load(id);
            foreach ((int camX, int camY) in new[] { (24, 0), (-40, 200), (5000, 900), (24, -60) })
            {
                host.run(() => (GameScreen.camX, GameScreen.camY) = (camX, camY));
                host.draw(g =>
                {
                    GameCanvas.fillCanvas(g, 0xFF00FF);
                    GameCanvas.paintBG(g);
                });
                int hole = firstHole(host.run(() => Main.window.readPixels()));
                Assert.True(hole < 0, $"design {id} leaves a hole at {hole % Width}, {hole / Width} for the camera at {camX}, {camY}");
            }
        }
    }

    [Fact]
    public void aFailedLoadIsTriedAgainAndNotTakenForTheNewBackground()
    {
        host.start(Width, Height);
        load(6);
        host.run(() =>
        {
            GameCanvas.loadBG(-5);
            Assert.False(GameCanvas.isBgValid);
            GameCanvas.loadBG(6);
            Assert.True(GameCanvas.isBgValid);
            Assert.NotNull(GameCanvas.bgLayers[0]);
        });
    }

    /// <summary>Decoding takes longer than a frame; but a long journey mustn't fill the memory.</summary>
    [Fact]
    public void theSceneryOfTheLastTwoMapsStaysAndNoMore()
    {
        host.start(Width, Height);
        Image?[] seen = [.. new[] { 0, 1, 0, 1, 2, 0 }.Select(id =>
        {
            load(id);
            return host.run(() => GameCanvas.bgLayers[0]);
        })];
        Assert.Same(seen[0], seen[2]);
        Assert.Same(seen[1], seen[3]);
        Assert.NotSame(seen[0], seen[5]);
    }

    [Fact]
    public void aVariantThatWasNeverDownloadedLooksAsUsual()
    {
        host.start(Width, Height);
        load(0);
        host.run(() =>
        {
            int[] sky = GameCanvas.bgLayerTopColor;
            TileMap.backgroundType = 1;
            GameCanvas.loadBG(0);
            Assert.Equal(sky, GameCanvas.bgLayerTopColor);
        });
    }

    [Fact]
    public void anotherVariantOfTheSameDesignIsLoaded()
    {
        host.start(Width, Height);
        load(8);
        host.run(() =>
        {
            Image? plain = GameCanvas.bgLayers[2];
            GameCanvas.loadBG(8);
            Assert.Same(plain, GameCanvas.bgLayers[2]);
            TileMap.backgroundType = 1;
            GameCanvas.loadBG(8);
            Assert.NotSame(plain, GameCanvas.bgLayers[2]);
        });
    }

    /// <summary>Each map brings its own effects before its background is loaded.</summary>
    [Fact]
    public void bubblesAndLightningDoNotDependOnTheMapBefore()
    {
        host.start(Width, Height);
        for (int map = 0; map < 2; map++)
        {
            host.run(() => BackgroundEffect.effects.removeAllElements());
            load(9);
            Assert.Equal([9], kinds());
        }
        host.run(() => BackgroundEffect.addEffect(BackgroundEffect.Lightning));
        load(6);
        Assert.Equal([BackgroundEffect.Lightning], kinds());
        Assert.True(host.run(() => GameCanvas.isLightning));
    }

    int[] kinds() => host.run(() => Enumerable.Range(0, BackgroundEffect.effects.size()).Select(i => BackgroundEffect.effects.elementAt(i)!.type).ToArray());

    static int firstHole(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            if (pixels[i] > 250 && pixels[i + 1] == 0 && pixels[i + 2] > 250)
                return i / 4;
        }
        return -1;
    }
}
