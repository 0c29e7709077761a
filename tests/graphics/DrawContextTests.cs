namespace Quorvane.Tests;

[Collection("client")]
public class DrawContextTests(ClientHost host)
{
    const int Red = 0xFF0000, Green = 0x00FF00, Blue = 0x0000FF, White = 0xFFFFFF;

    /// <summary>Two by two logical pixels: red, green over blue, white.</summary>
    Image quarters()
    {
        int z = DrawContext.zoomLevel;
        var rgb = new int[4 * z * z];
        for (int i = 0; i < rgb.Length; i++)
            rgb[i] = (i / (2 * z) >= z, i % (2 * z) >= z) switch { (true, false) => Red, (true, true) => Green, (false, false) => Blue, _ => White };
        return Image.createRGBImage(rgb, 2 * z, 2 * z, false);
    }

    /// <summary>Logical pixels of the last frame, as letters row by row.</summary>
    string read(int x, int y, int w, int h) => host.run(() =>
    {
        int z = DrawContext.zoomLevel, width = Main.window.width;
        var pixels = Main.window.readPixels();
        return string.Join("/", Enumerable.Range(y, h).Select(row => string.Concat(Enumerable.Range(x, w).Select(column => letter(row, column)))));

        char letter(int row, int column)
        {
            int i = ((row * z + z / 2) * width + column * z + z / 2) * 4;
            return (pixels[i] > 250, pixels[i + 1] > 250, pixels[i + 2] > 250) switch
            {
                (true, true, true) => 'w',
                (true, false, false) => 'r',
                (false, true, false) => 'g',
                (false, false, true) => 'b',
                (false, false, false) => '.',
                _ => '?',
            };
        }
    });

    [Theory]
    [InlineData(DrawContext.TRANS_NONE, "rg/bw")]
    [InlineData(DrawContext.TRANS_MIRROR_ROT180, "bw/rg")]
    [InlineData(DrawContext.TRANS_MIRROR, "gr/wb")]
    [InlineData(DrawContext.TRANS_ROT180, "wb/gr")]
    [InlineData(DrawContext.TRANS_MIRROR_ROT270, "rb/gw")]
    [InlineData(DrawContext.TRANS_ROT90, "br/wg")]
    [InlineData(DrawContext.TRANS_ROT270, "gw/rb")]
    [InlineData(DrawContext.TRANS_MIRROR_ROT90, "wg/br")]
    [InlineData(99, "rg/bw")]
    public void eachTransformTurnsAndMirrorsInItsOwnWay(int transform, string expected)
    {
        host.start();
        host.draw(g => g.drawRegion(quarters(), 0, 0, 2, 2, transform, 10, 10, 20));
        Assert.Equal(expected, read(10, 10, 2, 2));
    }

    [Theory]
    [InlineData(20, 10, 10)]
    [InlineData(0, 10, 10)]
    [InlineData(3, 9, 9)]
    [InlineData(40, 8, 8)]
    [InlineData(33, 9, 8)]
    public void theAnchorOfAPictureLiesAtItsPlace(int anchor, int x, int y)
    {
        host.start();
        host.draw(g => g.drawImage(quarters(), 10, 10, anchor));
        Assert.Equal("rg/bw", read(x, y, 2, 2));
    }

    /// <summary>A picture that reaches over the edge must look like the whole one behind a frame.</summary>
    [Fact]
    public void aPictureCutByTheClipShowsTheSameAsBehindAFrame()
    {
        host.start();
        var picture = host.run(quarters);
        foreach (var (x, y) in new[] { (9, 10), (11, 10), (10, 9), (10, 11) })
            for (int transform = 0; transform < 8; transform++)
            {
                host.draw(g => g.drawRegion(picture, 0, 0, 2, 2, transform, x, y, 20));
                string whole = read(10, 10, 2, 2);
                host.draw(g =>
                {
                    g.setClip(10, 10, 2, 2);
                    g.drawRegion(picture, 0, 0, 2, 2, transform, x, y, 20);
                });
                Assert.Equal((transform, x, y, whole), (transform, x, y, read(10, 10, 2, 2)));
                Assert.Equal("..../..../..../....", string.Join("/", read(9, 9, 4, 4).Split('/').Select((row, i) => i is 0 or 3 ? row : $"{row[0]}..{row[3]}")));
            }
    }

    [Fact]
    public void aRegionBeyondThePictureRepeatsItsEdge()
    {
        host.start();
        host.draw(g => g.drawRegion(quarters(), 1, 1, 3, 2, DrawContext.TRANS_NONE, 10, 10, 20));
        Assert.Equal("www/www", read(10, 10, 3, 2));
    }

    [Fact]
    public void aClipStaysWhereItWasSetUntilTheOriginIsBackInTheCorner()
    {
        host.start();
        host.draw(g =>
        {
            g.setColor(Red);
            g.translate(10, 10);
            g.setClip(0, 0, 1, 1);
            g.fillRect(-5, -5, 20, 20);
            // back at the corner, the clip no longer knows where it was set
            g.translate(-10, -10);
            g.fillRect(0, 0, 20, 20);
        });
        Assert.Equal("r./..", read(10, 10, 2, 2));
        Assert.Equal("r./..", read(0, 0, 2, 2));
    }

    [Fact]
    public void whoGoesBackToTheOriginIsLiftedAboveTheKeyboard()
    {
        host.start();
        host.draw(g =>
        {
            DrawContext.offsetY = 94;
            g.translate(-g.getTranslateX(), -g.getTranslateY());
            g.setColor(Red);
            g.fillRect(0, 100, 1, 1);
            DrawContext.offsetY = 0;
        });
        Assert.Equal("./r/.", read(0, 5, 1, 3));
    }

    [Fact]
    public void anOutlineReachesItsLastPixelAndALineStopsBeforeIt()
    {
        host.start();
        host.draw(g =>
        {
            g.setColor(Red);
            g.drawRect(0, 0, 3, 2);
            g.drawLine(10, 0, 10, 0);
            g.drawLine(12, 0, 10, 0);
        });
        Assert.Equal("rrrr/r..r/rrrr/....", read(0, 0, 4, 4));
        Assert.Equal("rr./...", read(10, 0, 3, 2));
    }
}
