namespace Quorvane.Tests;

[Collection("client")]
public class DrawContextTests(ClientHost host)
{
    const int Red = 0xFF0000, Green = 0x00FF00, Blue = 0x0000FF, White = 0xFFFFFF, Black = 0;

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
    string read(int x, int y, int w, int h)
    {
        int z = DrawContext.zoomLevel;
        var rows = new List<string>();
        for (int row = y; row < y + h; row++)
            rows.Add(string.Concat(Enumerable.Range(x, w).Select(column => host.pixel(column * z + z / 2, row * z + z / 2) switch
            {
                Red or 0xFE0000 => 'r', Green => 'g', Blue => 'b', White => 'w', Black => '.', _ => '?',
            })));
        return string.Join("/", rows);
    }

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
    public void aTransformTurnsOrMirrorsAPictureTheWrongWay(int transform, string expected)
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
    public void anAnchorPutsThePictureBesideItsPlace(int anchor, int x, int y)
    {
        host.start();
        host.draw(g => g.drawImage(quarters(), 10, 10, anchor));
        Assert.Equal("rg/bw", read(x, y, 2, 2));
    }

    [Theory]
    [InlineData(DrawContext.TRANS_NONE, 9, "g./w.")]
    [InlineData(DrawContext.TRANS_MIRROR, 9, "r./b.")]
    [InlineData(DrawContext.TRANS_NONE, 11, ".r/.b")]
    [InlineData(DrawContext.TRANS_MIRROR, 11, ".g/.w")]
    public void aPictureCutByTheClipShowsTheWrongColumns(int transform, int x, string expected)
    {
        host.start();
        host.draw(g =>
        {
            g.setClip(10, 0, 2, 100);
            g.drawRegion(quarters(), 0, 0, 2, 2, transform, x, 10, 20);
        });
        Assert.Equal(expected, read(10, 10, 2, 2));
    }

    [Fact]
    public void aPictureSmallerThanItsRegionLeavesAHole()
    {
        host.start();
        host.draw(g => g.drawRegion(quarters(), 1, 1, 3, 2, DrawContext.TRANS_NONE, 10, 10, 20));
        Assert.Equal("www/www", read(10, 10, 3, 2));
    }

    [Fact]
    public void aClipSetInWorldCoordinatesCutsTheScreenElsewhere()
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
    public void aLiftedViewStaysWhereItWas()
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
    public void linesAndOutlinesMissTheirLastPixel()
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
