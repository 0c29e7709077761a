using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class DownloadMessageTests(ClientHost host) : IDisposable
{
    readonly ServerTalk server = new(host);

    /// <summary>A red picture, 2 x 2.</summary>
    static readonly byte[] picture = Png.encode([255, 0, 0, 255, 255, 0, 0, 255, 255, 0, 0, 255, 255, 0, 0, 255], 2, 2);

    public void Dispose() => server.Dispose();

    byte[]? record(string name) => (byte[]?)(Array?)host.run(() => RecordStore.loadData(name));

    [Fact]
    public void aFreshClientDownloadsItsFilesOnceAndThenShowsTheServers()
    {
        server.says(-74, new Bytes().b(0).i(3));
        Assert.False(ServerListScreen.resourcesReady);

        server.says(-74, new Bytes().b(1).s(2));
        Assert.Equal(["-74 020000"], server.requests());
        server.says(-74, new Bytes().b(2).u("/bg/b30").blob(1, 2, 3));
        Assert.Equal(50, ServerListScreen.downloadPercent);
        server.says(-74, new Bytes().b(2).u("b31").blob(4));

        // a quick download ends within a double click, whose second press chooses none of the servers
        host.stopClock();
        var (x, y) = host.run(() => (GameCanvas.serverListScreen.buttons[^1].x + 10, GameCanvas.serverListScreen.buttons[^1].y + 10));
        host.tap(x, y);
        server.says(-74, new Bytes().b(3).i(3));
        host.paint();
        host.tapAgain(x, y);
        Assert.Equal(["-74 030000"], server.requests());
        Assert.Equal([1, 2, 3], record($"x{DrawContext.zoomLevel}b30"));
        Assert.IsType<ServerListScreen>(GameCanvas.currentScreen);

        server.restartClient();
        server.says(-74, new Bytes().b(0).i(3));
        Assert.True(ServerListScreen.resourcesReady);

        host.restart(1920, 1080); // its pictures are larger
        server.connect();
        server.says(-74, new Bytes().b(0).i(3));
        Assert.False(ServerListScreen.resourcesReady);
        Assert.Empty(server.faults);
    }

    [Fact]
    public void aCancelledDownloadCanBeginAgainAfterALostLine()
    {
        server.says(-74, new Bytes().b(0).i(3));
        server.says(-74, new Bytes().b(1).s(2));
        server.says(-74, new Bytes().b(2).u("b30").blob(1));
        host.run(() =>
        {
            GameCanvas.serverListScreen.perform(4, null);
            Controller.gI().onDisconnected(isMainSession: true);
        });
        host.step(3);
        Assert.Null(GameCanvas.currentDialog);
        Assert.Equal((0, 2), (ServerListScreen.downloadPercent, ServerListScreen.dataButton?.actionId));
    }

    /// <summary>The end of a second set of files takes the player out of the game.</summary>
    [Fact]
    public void aDownloadThatBeginsBeforeTheGreetingRunsOnce()
    {
        Assert.True(host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected));
        host.run(GameCanvas.serverListScreen.show);
        host.run(() => GameCanvas.serverListScreen.perform(2, null));
        server.says(-74, new Bytes().b(0).i(3));
        Assert.Equal((true, 4), (ServerListScreen.downloading, ServerListScreen.dataButton?.actionId));
        server.says(-74, new Bytes().b(1).s(1));
        server.says(-74, new Bytes().b(1).s(1));
        Assert.Equal(["-74 010000", "-74 020000"], server.requests().Where(request => request.StartsWith("-74")));
    }

    /// <summary>After a lost line the download is on offer already when the next one's greeting comes.</summary>
    [Fact]
    public void theGreetingTakesNoClickOnTheDownload()
    {
        Assert.True(host.waitUntil(() => ServerListScreen.connectState == ServerListScreen.Connected));
        server.says(-74, new Bytes().b(0).i(3));
        host.paint();
        var (x, y) = host.run(() => (ServerListScreen.dataButton!.x + 10, ServerListScreen.dataButton.y + 10));
        host.press(x, y);
        host.step();
        server.says(-74, new Bytes().b(0).i(3));
        host.paint();
        host.release(x, y);
        host.step();
        Assert.True(ServerListScreen.downloading);
    }

    [Fact]
    public void theRestOfACancelledDownloadDoesNotEndTheNextOne()
    {
        var screen = GameCanvas.serverListScreen;
        server.says(-74, new Bytes().b(0).i(3));
        host.run(() => ServerListScreen.connectState = ServerListScreen.Connected);
        host.run(() => screen.perform(2, null));
        server.says(-74, new Bytes().b(1).s(2));
        host.run(() => screen.perform(4, null));
        server.says(-74, new Bytes().b(2).u("b30").blob(1));
        host.run(() => screen.perform(2, null));
        server.says(-74, new Bytes().b(2).u("b31").blob(2));
        server.says(-74, new Bytes().b(3).i(3));
        Assert.False(ServerListScreen.resourcesReady);

        server.says(-74, new Bytes().b(1).s(2));
        server.says(-74, new Bytes().b(2).u("b30").blob(1));
        Assert.Equal(50, ServerListScreen.downloadPercent);
        Assert.Equal([1], record($"x{DrawContext.zoomLevel}b30"));
    }

    /// <summary>A server's icons lie in these pictures: without them people and things are invisible. Another server's were in use.</summary>
    [Theory]
    [InlineData("/img/Big0")]
    [InlineData("/img/Big0.png")]
    public void downloadedPicturesAreFoundWithAndWithoutTheirEnding(string path)
    {
        host.run(IconImageStore.loadAtlasPictures);
        server.says(-74, new Bytes().b(1).s(1));
        server.says(-74, new Bytes().b(2).u(path).blob(picture));
        server.says(-74, new Bytes().b(3).i(3));
        Assert.Equal(2, host.run(() => IconImageStore.atlasPictures?[0]?.width));
    }

    [Theory]
    [InlineData("../../escape")]
    [InlineData("..")]
    [InlineData("a\\..\\..\\escape")]
    [InlineData("con\0trol")]
    [InlineData("")]
    public void aFileNameNeverLeavesTheRecords(string path)
    {
        string[] before = Directory.GetFileSystemEntries(host.dataFolder);
        server.says(-74, new Bytes().b(2).u(path).blob(6, 6, 6));
        server.says(66, new Bytes().u(path).b(1).blob(picture));
        Assert.Equal(before, Directory.GetFileSystemEntries(host.dataFolder));
        Assert.All(Directory.GetFiles(RecordStore.folder, "*", SearchOption.AllDirectories),
            file => Assert.Equal(RecordStore.folder, Path.GetDirectoryName(file)));
        Assert.Equal(0, ServerListScreen.downloadPercent); // no total was announced
    }

    /// <summary>People and things consist of icons.</summary>
    [Fact]
    public void iconsOfAnAtlasThatNeverCameAreAskedForOneByOne()
    {
        server.says(-77, new Bytes().s(2).b(0, 0));
        server.says(-87, new Bytes().b(1).blob().blob().blob().blob([0, 2, .. new byte[9], 0, 0, 0, 0, 0, 0, 20, 0, 20]).blob().blob());
        host.run(() =>
        {
            IconImageStore.reset();
            IconImageStore.loadAtlasPictures();
            IconImageStore.drawIcon(new DrawContext(), 1, 0, 0, 0, 0);
        });
        Assert.Contains("-67 00000001", server.requests());
    }

    [Fact]
    public void anIconReplacesItsPlaceholderAndIsFoundAgainAtTheNextStart()
    {
        server.says(-77, new Bytes().s(3).b(0, picture.Length % 127, 0));
        host.run(() => IconImageStore.loadIcon(1));
        Assert.Contains("-67 00000001", server.requests());
        server.says(-67, new Bytes().i(1).blob(picture));
        Assert.Equal(2, IconImageStore.entries![1]!.image!.width);

        server.restartClient();
        server.says(-77, new Bytes().s(3).b(0, picture.Length % 127, 0));
        host.run(() => IconImageStore.loadIcon(1));
        Assert.Empty(server.requests());
        Assert.Equal(2, IconImageStore.entries![1]!.image!.width);
    }

    [Fact]
    public void picturesThatAreNoneBreakNothing()
    {
        byte[] cut = picture[..^20];
        server.says(-77, new Bytes().s(2).b(0, 0));
        host.run(() => IconImageStore.loadIcon(1));
        server.says(-67, new Bytes().i(1).blob(cut));
        server.says(-67, new Bytes().i(99_999).blob(picture));
        server.says(-32, new Bytes().s(5).blob(7, 7));
        server.says(66, new Bytes().u("aura").b(1).blob());
        host.run(() => IconImageStore.drawIcon(new DrawContext(), 1, 0, 0, 0, 0));
        Assert.False(MapDecor.tintedImages.containsKey("5"));
        Assert.InRange(server.faults.Length, 0, 3);
    }

    [Fact]
    public void theServersOwnRecordsComeBackToIt()
    {
        server.says(-110, new Bytes().b(0).i(-7).s(2).b(5, 6));
        server.says(-110, new Bytes().b(1).i(-7));
        server.says(-110, new Bytes().b(1).i(8));
        Assert.Equal(["-110 01FFFFFFF900020506", "-110 01FFFFFFFF0000"], server.requests());
    }

    [Theory]
    [InlineData(0, 1)] // the server counts none: the whole picture is meant
    [InlineData(2, 2)]
    public void aPictureWithANameIsCutIntoItsFrames(int told, int frames)
    {
        server.says(66, new Bytes().u("aura_1_0").b(told).blob(Png.encode(new byte[2 * 16 * 4], 2, 16)));
        Assert.Equal(frames, host.run(() => SystemUtil.getFrameStripByName("aura_1_0")?.frameCount));
    }

    [Fact]
    public void aSecondServerThatGreetsLateTakesNobodyOutOfTheGame()
    {
        SampleMessages.enter(server);
        foreach (Screen screen in host.run(() => (Screen[])[GameScreen.getInstance(), CreateCharacterScreen.gI()]))
        {
            host.run(screen.switchToMe);
            server.says(-74, new Bytes().b(0).i(3));
            Assert.Same(screen, GameCanvas.currentScreen);
        }
    }

    [Fact]
    public void aServersOwnRecordsDoNotFillTheDisk()
    {
        server.says(-110, new Bytes().b(0).i(1).s(2).b(5, 6));
        server.restartClient(); // those of earlier runs count, too
        host.run(() => ServerRecords.most = 10_000);
        for (int id = 2; id < 9; id++)
            server.says(-110, new Bytes().b(0).i(id).s(1).b(id));
        server.says(-110, new Bytes().b(0).i(1).s(1).b(7)); // there is room for what takes another's place
        Assert.Equal([[7], [2], null], new[] { "1", "2", "3" }.Select(record));
    }
}
