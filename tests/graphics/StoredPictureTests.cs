using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public class StoredPictureTests(ClientHost host)
{
    static sbyte[] picture(int side, byte red = 200)
    {
        var pixels = new byte[side * side * 4];
        for (int i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 3]) = (red, 255);
        return Image.createImage(pixels, side, side).texture.encodePng().toSbyteArray();
    }

    [Fact]
    public void aNamedPictureIsAskedForOnceInTwoHundredLookUpsUntilItCanBeDecoded()
    {
        using var talk = new ServerTalk(host);
        host.run(() =>
        {
            RecordStore.saveData("2ImgByName_Skills_3", [4, 1, 2, 3]);
            for (int i = 0; i < 200; i++)
                Assert.Null(NamedImageCache.getEntry("Skills_3", NamedImageCache.entries).image);
        });
        Assert.Single(talk.requests(), request => request.StartsWith("66"));

        host.run(() =>
        {
            NamedImageCache.saveEntry("Skills_3", 4, picture(8));
            NamedImageCache.cleanUp(NamedImageCache.entries, 10, true);
            ImageCacheEntry entry = NamedImageCache.getEntry("Skills_3", NamedImageCache.entries);
            Assert.Equal((4, 8), (entry.frameCount, entry.image!.width));
        });
        Assert.Empty(talk.requests());
    }

    [Fact]
    public void aPictureThatIsRefusedIsNotAskedForAgain()
    {
        using var talk = new ServerTalk(host);
        lookUp("Skills_3");
        talk.says(66, new Bytes().u("Skills_3").b(4).blob(1, 2, 3));
        for (int i = 0; i < 1000; i++)
            lookUp("Skills_3");
        Assert.Single(talk.requests(), request => request.StartsWith("66"));
    }

    Image? lookUp(string name) => host.run(() => NamedImageCache.getEntry(name, NamedImageCache.entries).image);

    [Fact]
    public void inAFullMemoryWhatIsNotSeenMakesRoom()
    {
        using var talk = new ServerTalk(host);
        foreach (string name in new[] { "seen", "unseen" })
            talk.says(66, new Bytes().u(name).b(1).blob(picture(400).toByteArray()));
        for (int frame = 0; frame < 100; frame++)
            host.draw(g => g.drawImage(lookUp("seen")!, 0, 0));
        host.run(() => StoredImage.mostMemory = Texture.bytesAlive - 1);

        talk.says(66, new Bytes().u("new").b(1).blob(picture(8).toByteArray()));
        Assert.Equal((true, false, true), host.run(() => (isKept("seen"), isKept("unseen"), isKept("new"))));

        // and when all that there is can be seen
        host.run(() => StoredImage.mostMemory = 0);
        talk.says(66, new Bytes().u("another").b(1).blob(picture(8).toByteArray()));
        Assert.Equal((true, false), host.run(() => (isKept("seen"), isKept("another"))));
        host.run(StoredImage.endGame); // the next server's need the room
        Assert.False(host.run(() => isKept("seen")));

        static bool isKept(string name) => NamedImageCache.entries.get(name)?.image != null;
    }

    [Fact]
    public void aPictureNobodyLookedUpForTenMinutesIsForgotten() => host.run(() =>
    {
        long now = SystemUtil.currentTimeMillis() / 1000;
        var map = new HashMap<string, ImageCacheEntry>();
        map.put("old", new ImageCacheEntry { lastUseSec = now - 610 });
        map.put("used", new ImageCacheEntry { lastUseSec = now - 590 });
        NamedImageCache.cleanUp(map, 10, false);
        Assert.Equal(["used"], map.entries().Keys);
    });

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void aStoredIconOfAnotherLengthThanAnnouncedIsFetchedAnew(int difference, bool isUsed)
    {
        using var talk = new ServerTalk(host);
        host.run(() =>
        {
            sbyte[] icon = picture(8);
            RecordStore.saveData("2Small5", icon);
            IconImageStore.entries = new ImageRegionPainter?[6];
            IconImageStore.sizeChecks = [0, 0, 0, 0, 0, (sbyte)((icon.Length + difference) % 127)];
            IconImageStore.loadIcon(5);
            IconImageStore.drawIcon(new DrawContext(), 6, 0, 0, 0, 0);
            IconImageStore.drawIcon(new DrawContext(), -1, 0, 0, 0, 0);
        });
        Assert.Equal(isUsed ? 0 : 1, talk.requests().Count(request => request.StartsWith("-67")));
    }

    /// <summary>As the frames of a blow are: few can be seen at the moment when the store looks.</summary>
    [Fact]
    public void anIconThatIsDrawnNowAndThenStays() => host.run(() =>
    {
        host.start();
        IconImageStore.loadAtlasPictures();
        var drawn = new ImageRegionPainter(null, 0);
        IconImageStore.entries = [drawn, new(null, 1)];
        for (int look = 0; look < 3; look++)
        {
            GameCanvas.gameTick = 5;
            IconImageStore.drawIcon(new DrawContext(), 0, 0, 0, 0, 0);
            GameCanvas.gameTick = ImageRegionPainter.CheckTicks;
            IconImageStore.update();
        }
        Assert.Equal([drawn, null], IconImageStore.entries);
    });

    [Fact]
    public void sceneryIsTintedForItsMapAndADamagedCopyIsMadeAgain()
    {
        host.start();
        host.run(() =>
        {
            (TileMap.mapId, TileMap.backgroundType) = (2, 4);
            var decor = new MapDecor { imageId = 12, layer = 1 };
            MapDecor.tintedImages.put("12", StoredImage.imageFromBytes(picture(8))!);
            RecordStore.saveData("x2blend12layer1", []);
            decor.prepareTint();

            // a fifth of the way from 200, 0, 0 to E8F0C8
            byte[] pixel = MapDecor.tintedImages.get("12blend1")!.texture.readPixels(0, 0, 1, 1);
            Assert.Equal([206, 48, 40, 255], pixel);
            Assert.Equal([206, 48, 40, 255], StoredImage.load("x2blend12layer1")!.texture.readPixels(0, 0, 1, 1));
        });
    }

    [Fact]
    public void sceneryThatTheServerHasRedrawnIsTintedAnew()
    {
        host.start();
        host.run(() =>
        {
            (TileMap.mapId, TileMap.backgroundType) = (2, 4);
            var decor = new MapDecor { imageId = 12, layer = 1 };
            TileMap.decorTemplates.addElement(new MapDecor { imageId = 12, layer = 1 });
            TileMap.decors.addElement(decor);
            decor.prepareTint(StoredImage.imageFromBytes(picture(8))!);
            MapDecor.tintedImages.clear();

            TintedImageCache.buildTints(12, StoredImage.imageFromBytes(picture(8, red: 100))!);
            Assert.Equal([126, 48, 40, 255], MapDecor.tintedImages.get("12blend1")!.texture.readPixels(0, 0, 1, 1));
        });
    }
}
