namespace Quorvane.Tests;

[Collection("client")]
public class CharPaintingTests
{
    const int Ground = 240, Skin = 0xF7C08F, Sky = 0x112233;

    readonly ClientHost host;

    public CharPaintingTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            var me = SmallWorld.map(60, ".", ".", ".", ".", ".", ".", ".", ".", ".", ".", "=");
            (me.cx, me.cy) = (1000, Ground);
            giveParts();
        });
    }

    /// <summary>One part of each kind; every piece is a plain square of 10 pixels.</summary>
    static void giveParts()
    {
        int size = 10 * DrawContext.zoomLevel;
        var square = Image.createRGBImage([.. Enumerable.Repeat(Skin, size * size)], size, size, false);
        IconImageStore.entries = new ImageRegionPainter?[300];
        IconImageStore.entries[1] = new ImageRegionPainter(square, 1);
        GameScreen.parts = partsWith(1);
    }

    static PartTemplate[] partsWith(short icon)
    {
        PartTemplate part(int kind, int pieces) => new(kind) { pieces = [.. Enumerable.Range(0, pieces).Select(_ => new PartPiece { id = icon })] };
        return [part(0, 3), part(1, 17), part(2, 14)];
    }

    static Char somebody(int x = 300, int y = Ground)
    {
        var c = SmallWorld.character(20000, x, y);
        (c.head, c.body, c.leg, c.bag, c.name) = (0, 1, 2, -1, "name");
        return c;
    }

    /// <summary>Whether anything of the character is drawn with its feet at the middle of the window.</summary>
    bool isSeen(Char c)
    {
        host.draw(g =>
        {
            g.setColor(Sky);
            g.fillRect(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);
            g.translate(GameCanvas.halfWidth - c.cx, GameCanvas.halfHeight - c.cy);
            c.paint(g);
        });
        return host.pixel((GameCanvas.halfWidth - 5) * DrawContext.zoomLevel, (GameCanvas.halfHeight - 28) * DrawContext.zoomLevel) == Skin;
    }

    [Fact]
    public void whoCannotBeSeenIsNotDrawn() => host.run(() =>
    {
        int low = GameScreen.camY + GameScreen.screenH + 30;
        Assert.True(isSeen(somebody()));
        Assert.True(isSeen(somebody(y: low)));
        Assert.False(isSeen(somebody(y: low + 1)));
        Assert.False(isSeen(somebody(GameScreen.camX + GameScreen.screenW + 1)));
        Action<Char>[] reasons =
        [
            c => c.isInvisible = true, c => c.hiddenByEffect = true, c => c.cameraOnly = true, c => c.hiddenBody = true,
            c => c.offScreenFlag = true, c => c.isTravelling = true, c => c.statusMe = Char.StateHidden, c => c.hideFlags = [1, 0, 0],
        ];
        foreach (var reason in reasons)
        {
            var c = somebody();
            reason(c);
            Assert.False(isSeen(c));
        }
    });

    [Theory]
    [InlineData("$Helper", "Helper", true, false)]
    [InlineData("#Small one", "Small one", false, true)]
    [InlineData("$#Both", "Both", true, true)]
    [InlineData("Plain$", "Plain$", false, false)]
    public void aMarkAtTheStartOfANameIsNoPartOfIt(string sent, string shown, bool dollar, bool hash) => host.run(() =>
    {
        var c = somebody();
        c.name = sent;
        isSeen(c);
        isSeen(c);
        Assert.Equal((shown, dollar, hash), (c.name, c.nameDollar, c.nameHash));
    });

    [Fact]
    public void missingPartsLeaveTheRestOfThePicture() => host.run(() =>
    {
        var c = somebody();
        (c.leg, c.body) = (5000, -1);
        Assert.True(isSeen(c));
    });

    [Fact]
    public void theOldClothesAreShownUntilThePictureOfTheNewOnesHasCome() => host.run(() =>
    {
        Char c = somebody();
        Assert.True(isSeen(c));
        GameScreen.parts = [.. GameScreen.parts, .. partsWith(2)];
        IconImageStore.entries![2] = new ImageRegionPainter(IconImageStore.placeholder, 2);
        c.setParts(3, 4, 5, -1);
        Assert.True(isSeen(c));
        IconImageStore.entries[2]!.image = Image.createImage(1, 1);
        Assert.False(isSeen(c));
    });

    [Fact]
    public void nobodyShutsEyesBeforeTheHeadHasCome() => host.run(() =>
    {
        Char c = somebody();
        c.blinkNow = true;
        IconImageStore.entries![1]!.image = IconImageStore.placeholder;
        isSeen(c);
        for (int x = -2; x < 8; x++)
            Assert.Equal(Sky, host.pixel((GameCanvas.halfWidth + x) * DrawContext.zoomLevel, (GameCanvas.halfHeight - 19) * DrawContext.zoomLevel));
    });

    /// <summary>Two who stand side by side breathe, and their names with them.</summary>
    [Fact]
    public void aNameThatHasGivenWayStaysAboveWhileHeadsNod() => host.run(() =>
    {
        int lift = 0;
        host.draw(g =>
        {
            foreach (int nod in new[] { 10, 11, 12, 10 })
            {
                WorldWriting.startFrame();
                WorldWriting.paintName(g, TextFont.regularRed, "name", 100, 100 - nod, 0);
                lift = WorldWriting.paintName(g, TextFont.regularWhite, "name", 100, 100, lift);
                Assert.Equal(nod + 11, lift);
            }
        });
    });

    [Fact]
    public void aSteadyPictureOfManyMakesNoGarbage() => host.run(() =>
    {
        for (int i = 0; i < 40; i++)
        {
            var c = somebody(20 + 10 * i);
            (c.typePk, c.hp) = ((sbyte)(i % 2 * 3), 300);
        }
        long allocated = 0;
        host.draw(g =>
        {
            for (int frame = 0; frame < 60; frame++)
            {
                if (frame == 30)
                    allocated = GC.GetAllocatedBytesForCurrentThread();
                GameCanvas.gameTick++;
                WorldWriting.startFrame();
                for (int i = 0; i < 40; i++)
                {
                    var c = GameScreen.charsOnMap.elementAt(i)!;
                    c.update();
                    c.paintShadow(g);
                    c.paint(g);
                }
            }
            allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / 30;
        });
        Assert.InRange(allocated, 0, 1000);
    });
}
