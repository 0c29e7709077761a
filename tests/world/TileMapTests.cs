namespace Quorvane.Tests;

[Collection("client")]
public class TileMapTests(ClientHost host)
{
    [Fact]
    public void aMaskAsksForEveryFlagAndNothingBreaksOutsideTheGrid() => host.run(() =>
    {
        TileMap.reset();
        (TileMap.columns, TileMap.rows, TileMap.tileFlags) = (2, 2, [0, TileMap.GROUND, TileMap.GROUND, 0]);

        Assert.True(TileMap.hasFlagsAt(30, 0, TileMap.GROUND));
        Assert.False(TileMap.hasFlagsAt(30, 0, TileMap.GROUND | TileMap.WALL_RIGHTWARD));
        Assert.True(TileMap.hasFlagsAt(0, 0, 0));

        Assert.False(TileMap.hasFlagsAt(0, 720, 0));
        Assert.Equal(TileMap.OUTSIDE, TileMap.flagsAtPixel(0, 720));
        Assert.Equal(TileMap.OUTSIDE, TileMap.flagsAtTile(0, -1));
        TileMap.addFlagsAt(0, 720, TileMap.GROUND);
        TileMap.removeFlagsAt(0, -720, TileMap.GROUND);
        Assert.Equal([0, 2, 2, 0], TileMap.tileFlags);
    });

    [Theory]
    [InlineData(new byte[] { 2, 2, 5, 200, 0, 7 }, true)]
    [InlineData(new byte[] { 2, 2, 5, 200, 0 }, false)]
    [InlineData(new byte[] { 0, 2 }, false)]
    [InlineData(null, false)]
    public void aMapFileCutShortCountsAsMissingAndLeavesTheOldGrid(byte[]? file, bool isWhole) => host.run(() =>
    {
        string root = ResourceLoader.root;
        string folder = Directory.CreateTempSubdirectory("maps").FullName;
        try
        {
            Directory.CreateDirectory(folder + "/res/mymap");
            if (file != null)
                File.WriteAllBytes(folder + "/res/mymap/77", file);
            ResourceLoader.root = folder;
            TileMap.reset();
            TileMap.tileIds = [9];

            Exception? failure = Record.Exception(() => TileMap.loadMapFile(77));
            Assert.Equal(isWhole, failure == null);
            Assert.Equal(isWhole ? [5, 200, 0, 7] : [9], TileMap.tileIds);
        }
        finally
        {
            ResourceLoader.root = root;
            Directory.Delete(folder, true);
        }
    });

    [Fact]
    public void aMapWithoutAFlagTableLeadsBackToTheServerListWithAMessage()
    {
        host.start();
        host.run(() => Assert.False(TileMap.loadTileFlags(3)));
        host.step();
        host.run(() =>
        {
            Assert.Same(GameCanvas.serverListScreen, GameCanvas.currentScreen);
            Assert.Same(GameCanvas.msgDlg, GameCanvas.currentDialog);
        });
    }

    [Fact]
    public void aTileThatTheSetLacksIsSkippedAndTheFrameGoesOn()
    {
        host.start();
        byte[] white = [.. Enumerable.Repeat((byte)255, 48 * 48 * 4)];
        host.run(() =>
        {
            SmallWorld.map(4, "=", "=");
            TileMap.tileIds = [0, 250, 1, 0, 0, 250, 1, 0];
            TileMap.tileImages = new Image?[100];
            TileMap.tileImages[0] = Image.createImage(white, 48, 48);
            (GameScreen.viewCol0, GameScreen.viewCol1, GameScreen.viewRow0, GameScreen.viewRow1) = (0, 30, 0, 20);
        });
        host.draw(TileMap.paintTiles);
        Assert.Equal((0, 0xFFFFFF), (host.pixel(2 * 36, 2 * 12), host.pixel(2 * 60, 2 * 12)));
    }
}
