namespace Quorvane.Tests;

/// <summary>Ticker, flying texts, bubbles and the rolling number.</summary>
[Collection("client")]
public class GameScreenDisplayTests
{
    readonly ClientHost host;
    static GameScreen screen => GameScreen.getInstance();

    public GameScreenDisplayTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            SmallWorld.map(60, "...", "=");
            Char.awaitingMap = false;
            GameScreen.resetView(true, -1, -1);
            screen.switchToMe();
        });
    }

    [Fact]
    public void risingTextsAtOnePlaceStandAboveEachOther() => host.run(() =>
    {
        foreach (int x in (int[])[100, 115, 300, 105])
            GameScreen.startFlyText("-1", x, 50, 0, -2, 0);
        Assert.Equal([10, 20, 10, 30], GameScreen.flyLimit[..4]);
        GameScreen.startFlyText("fifth", 100, 50, 0, 20, 0);
        GameScreen.startFlyText("sixth", 100, 50, 0, 20, 0);
        Assert.Equal("fifth", GameScreen.flyText[4]);
    });

    [Fact]
    public void aNumberComesToRestAboveTheNameAndBelowTheEdge()
    {
        Char hit = host.run(() => SmallWorld.character(5, 400, 20));
        hit.name = "Minh Khê";
        host.step();
        host.paint();
        foreach (int i in (int[])[0, 1])
            host.run(() => GameScreen.startFlyText("-128", hit.cx, hit.cy - hit.height, 0, -2, 0));
        host.step(10);
        int first = GameScreen.flyY[0], second = GameScreen.flyY[1];
        Assert.InRange(first, GameScreen.camY, hit.cy - hit.nameTop() - 11);
        Assert.InRange(second, GameScreen.camY, first - 11);
    }

    [Fact]
    public void aFlyingTextFreesItsSlot()
    {
        host.run(() => GameScreen.startFlyText("-1", 100, 50, 0, -2, 0));
        host.step(40);
        Assert.Equal([-1, -1, -1, -1, -1], host.run(() => GameScreen.flyDist));
    }

    /// <summary>More than three a second over the whole screen can cause seizures.</summary>
    [Theory]
    [InlineData("fusion")]
    [InlineData("dragon")]
    public void whatFlickersNeverFlashesMoreThanThreeTimesASecond(string what)
    {
        host.run(() =>
        {
            if (what == "fusion")
                Char.myCharacter().startFusion(1);
            else
                screen.startDragonArrival(withEffect: false);
        });
        var brightness = new List<double>();
        for (int frame = 0; frame < 100; frame++)
        {
            host.step();
            host.paint();
            brightness.Add(host.run(() => brightnessOf(Main.window.readPixels())));
        }
        Assert.NotEqual(brightness.Min(), brightness.Max());
        for (int second = 0; second + 30 < brightness.Count; second++)
        {
            int jumps = Enumerable.Range(second, 30).Count(i => Math.Abs(brightness[i + 1] - brightness[i]) >= 0.1);
            Assert.InRange(jumps, 0, 6);
        }
    }

    /// <summary>From 0 to 1, as the eye sees it.</summary>
    static double brightnessOf(byte[] pixels)
    {
        double sum = 0;
        int count = 0;
        for (int i = 0; i < pixels.Length; i += 4 * 997, count++)
            sum += 0.2126 * linear(pixels[i]) + 0.7152 * linear(pixels[i + 1]) + 0.0722 * linear(pixels[i + 2]);
        return sum / count;

        static double linear(byte level) => Math.Pow(level / 255.0, 2.2);
    }

    /// <summary>A boss notice goes to the automation's list; the dim sky of its "!" must not stay for ever.</summary>
    [Fact]
    public void anImportantBossNoticeDimsOnlyForAWhile()
    {
        host.run(() => screen.showTickerText("!Boss X vừa xuất hiện tại Làng"));
        Assert.True(host.run(() => screen.tickerDim && GameScreen.tickerTexts.size() == 0));
        Assert.True(host.stepUntil(() => !screen.tickerDim, 1000));
    }

    [Fact]
    public void aTextThatFollowsABossNoticeBeginsAtTheEdge()
    {
        host.run(() => screen.showTickerText("Boss X vừa xuất hiện tại Làng"));
        host.step(20);
        host.run(() => screen.showTickerText("Máy chủ bảo trì lúc nửa đêm"));
        Assert.Equal(GameCanvas.screenWidth, host.run(() => screen.tickerX));
    }

    /// <summary>The automation still hears of every notice.</summary>
    [Fact]
    public void whoeverSwitchedNoticesOffSeesNoRunningLine() => host.run(() =>
    {
        string heard = "";
        GameEvents.serverNotice += text => { heard = text; return false; };
        GameScreen.showServerChat = false;
        screen.showTickerText("!Boss X vừa xuất hiện");
        Assert.Equal(("Boss X vừa xuất hiện", false, false), (heard, GameScreen.tickerStarted, screen.tickerDim));
    });

    /// <summary>The server tells an opponent's MP in percent only.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void bothPlatesOfADuelShowTheOpponentsMp(bool isRight)
    {
        int[] colours = host.run(() =>
        {
            const int duelMap = 130;
            TileMap.mapId = duelMap;
            SmallWorld.character(isRight ? 5 : 6, 100, 20).typePk = 3;
            SmallWorld.character(isRight ? 6 : 5, 120, 20).typePk = 3;
            return (int[])[.. new[] { 0, 50 }.Select(percent =>
            {
                GameScreen.findChar(6)!.mpPercent = percent;
                host.step();
                host.paint();
                // near the end of the bar that faces the middle
                return host.pixel((GameCanvas.halfWidth + (isRight ? -30 : 24)) * 2, 23 * 2);
            })];
        });
        Assert.NotEqual(colours[0], colours[1]);
    }

    [Fact]
    public void everyRollingDigitMeetsItsTarget()
    {
        host.run(() => screen.startNumberRoll("0918", "xong"));
        Assert.True(host.stepUntil(() => screen.rollIndex == 4, 3000));
        Assert.Equal([0, 9, 1, 8], host.run(() => screen.rollValues));
        Assert.True(host.stepUntil(() => screen.rollVisible == 0, 200));
        Assert.Equal("xong", host.run(() => GameScreen.infoBubbleA.box.messages.lastElement().text));
    }

    [Fact]
    public void aVeryLongNoticeComesInPagesThatATapCloses()
    {
        string text = string.Join(' ', Enumerable.Range(0, 600).Select(i => "chữ" + i));
        var bubble = GameScreen.infoBubbleA;
        host.run(() =>
        {
            bubble.clear();
            bubble.addInfo(text, 0);
        });
        var read = new List<string>();
        while (host.run(() => bubble.box.messages.size() > 0))
        {
            host.step(30);
            Assert.InRange(host.run(() => bubble.box.boxHeight), 1, GameCanvas.screenHeight / 2 + 13);
            read.AddRange(bubble.box.lines!);
            Assert.InRange(read.Count, 1, 200);
            host.tap(GameCanvas.halfWidth, 240);
        }
        Assert.Equal(text, string.Join(' ', read.Select(line => line.Trim())));
    }

    [Fact]
    public void aFullBubbleDropsItsOldestAndNoRepeats() => host.run(() =>
    {
        var bubble = GameScreen.infoBubbleA;
        bubble.clear();
        foreach (string text in (string[])["A", "A", "B", "A"])
            bubble.addInfo(text, 0);
        Assert.Equal(3, bubble.box.messages.size());
        for (int i = 0; i < 8; i++)
            bubble.addInfo("C" + i, 0);
        Assert.Equal(11, bubble.box.messages.size());
        bubble.addInfo("D", 0);
        Assert.Equal(7, bubble.box.messages.size());
        Assert.Equal("D", bubble.box.messages.lastElement().text);
    });

    [Fact]
    public void aHeartInABubbleIsNoCountdown()
    {
        byte[] picture(string text)
        {
            var box = new InfoBubbleBox();
            host.run(() => box.addInfo(text, 0, null, false));
            host.draw(g => box.paint(g, 200, 200, 1));
            return host.run(() => Main.window.readPixels());
        }
        Assert.NotEqual(picture(" "), picture("<3>"));
    }

    [Fact]
    public void theLastNoticeGoesAfterItsTime()
    {
        host.run(() =>
        {
            GameScreen.infoBubbleA.clear();
            GameScreen.infoBubbleA.addInfo("ngắn", 0);
        });
        host.step(69);
        Assert.False(host.run(() => GameScreen.infoBubbleA.leaving));
        host.step(21);
        Assert.Equal(0, host.run(() => GameScreen.infoBubbleA.box.messages.size()));
    }

    [Theory]
    [InlineData(5, 30)]
    [InlineData(30, 120)]
    [InlineData(60, 200)]
    public void aPrivateMessageShowsLongerTheMoreItSays(int length, int tenths) => host.run(() =>
    {
        GameScreen.infoBubbleB.clear();
        GameScreen.infoBubbleB.addChatInfo(new string('a', length), SmallWorld.character(7, 100, 20), false);
        Assert.Equal(tenths, GameScreen.infoBubbleB.box.current!.countdown);
        Assert.Equal(7, GameScreen.infoBubbleB.partnerId);
    });

    [Theory]
    [InlineData(true, true, 30)]
    [InlineData(true, false, 29)]
    [InlineData(false, true, 29)]
    public void aMessageForThePlayerAloneWaitsForThePanelThatHidesIt(bool isPanelOpen, bool isPrivate, int tenths)
    {
        host.run(() =>
        {
            GameScreen.infoBubbleB.clear();
            if (isPanelOpen)
                GameCanvas.panel.openFriendList([]);
            GameScreen.infoBubbleB.addChatInfo("Chào", SmallWorld.character(7, 100, 20), isPrivate);
        });
        host.pass(150);
        host.step();
        Assert.Equal(tenths, host.run(() => GameScreen.infoBubbleB.box.current!.countdown));
        host.run(GameCanvas.panel.close);
    }

    /// <summary>A bubble and the one it would cover, in pixels.</summary>
    [Theory]
    [InlineData(200, 80, 200, 53)]
    [InlineData(200, 20, 279, 20)]
    [InlineData(160, 20, 73, 20)]
    public void aBubbleStandsAboveTheOneItWouldCoverOrBesideItInALowWindow(int left, int top, int freeLeft, int freeTop) => host.run(() =>
    {
        BubbleRoom.startFrame();
        BubbleRoom.take(176, top, 102, 25);
        Assert.Equal(new Box(freeLeft, freeTop, 102, 25), BubbleRoom.roomFor(new Box(left, top, 102, 25)));
    });

    /// <summary>Somebody whose feet are so far from the view's left upper corner.</summary>
    [Theory]
    [InlineData(0, 60, true)]
    [InlineData(-1, 60, false)]
    [InlineData(512, 60, true)]
    [InlineData(513, 60, false)]
    [InlineData(200, -1, false)]
    [InlineData(200, 400, false)]
    public void whatSomebodySaysIsReadWhereTheyAreSeen(int x, int y, bool isRead)
    {
        host.run(() => SmallWorld.character(5, GameScreen.camX + x, GameScreen.camY + y).addInfo("Chào cả làng!"));
        host.paint();
        Assert.Equal(isRead ? [true] : [], host.run(() => BubbleRoom.all.Select(box => box.left >= 0 && box.top >= 0 && box.left + box.width <= 512).ToArray()));
    }

    [Fact]
    public void aReplyGoesToWhomItWasBegunWhoeverWritesMeanwhile() => host.run(() =>
    {
        InfoBubble chat = GameScreen.infoBubbleB;
        chat.clear();
        chat.addChatInfo("Chào", SmallWorld.character(7, 100, 20), false);
        chat.addChatInfo("Alo", SmallWorld.character(8, 100, 20), false);
        chat.replyCommand!.performAction();
        chat.addChatInfo("Này", SmallWorld.character(9, 100, 20), false);
        Assert.Equal(7, chat.partnerId);
        ChatInputPopup.getInstance().close();
    });

    [Theory]
    [InlineData(100, 0, 0)]
    [InlineData(50, 100, 33)]
    [InlineData(2_000_000_000, 2_000_000_000, 66)]
    [InlineData(150, 100, 66)]
    [InlineData(-5, 100, 0)]
    public void aBarFillsByItsPart(int value, int max, int width) => Assert.Equal(width, GameScreen.barFill(value, max, 66));
}
