using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public class TextFontTests(ClientHost host)
{
    [Theory]
    [InlineData("a\n\nb", 500, "a||b")]
    [InlineData("a\n", 500, "a")]
    [InlineData("a\bb", 500, "a|b")]
    [InlineData("", 500, "")]
    [InlineData("một hai ba", 30, "một hai|ba")]
    [InlineData("ke layang-layang", 40, "ke|layang-|layang")]
    [InlineData("một    ", 500, "một    ")]
    [InlineData("một\n   ", 500, "một")]
    public void aTextBreaksAtItsSpacesAndLineEnds(string text, int width, string lines)
    {
        host.start();
        Assert.Equal(lines, string.Join("|", host.run(() => TextFont.mainFont.splitFontArray(text, width))));
    }

    [Theory]
    [InlineData("What will it be?", 48, "What will|it be?")]
    [InlineData("a wide|word unbroken: nghiêngnghiêng", 90, "a wide|word unbroken:|nghiêngnghiêng")]
    public void aShortTextDoesNotEndInALonelyWord(string text, int width, string lines)
    {
        host.start();
        Assert.Equal(lines, string.Join("|", host.run(() => TextFont.mainFont.splitEvenly(text.Replace('|', '\n'), width))));
    }

    [Fact]
    public void aWordWiderThanItsLineKeepsAllItsLetters()
    {
        host.start();
        string word = string.Concat(Enumerable.Repeat("nghiêng", 10));
        string[] lines = host.run(() => TextFont.mainFont.splitFontArray(word, 60));
        Assert.Equal(word, string.Concat(lines));
        Assert.All(lines, line => Assert.InRange(host.run(() => TextFont.mainFont.getWidth(line)), 1, 60));
    }

    [Theory]
    [InlineData(1024, 600)]
    [InlineData(1366, 768)]
    [InlineData(1920, 1080)]
    public void stackedAccentsAndTailsStayInTheLine(int width, int height)
    {
        host.start(width, height);
        const string Text = "ẾỮỘĐ gjpq Bạn có muốn thoát trò chơi không?";
        int z = host.run(() => DrawContext.zoomLevel), w = 0, h = 0;
        host.draw(g =>
        {
            (w, h) = (TextFont.mainFont.getWidth(Text), TextFont.mainFont.getHeight());
            TextFont.mainFont.drawString(g, Text, 20, 20, TextFont.alignLeft);
        });
        Assert.Equal(12, h);

        var ink = inkedArea();
        Assert.InRange(ink.left, 19 * z, 20 * z);
        Assert.InRange(ink.right, (20 + w - 3) * z, (20 + w) * z);
        Assert.InRange(ink.top, 20 * z, 22 * z);
        Assert.InRange(ink.bottom, (20 + h - 3) * z, (20 + h) * z);
    }

    [Fact]
    public void rightAlignedTextsEndAtTheirPlaceAndCentredOnesSurroundIt()
    {
        host.start();
        int width = host.run(() => TextFont.boldWhite.getWidth("Máu"));
        host.draw(g => TextFont.boldWhite.drawString(g, "Máu", 100, 20, TextFont.alignRight));
        Assert.InRange(inkedArea().right, 96 * 2, 100 * 2);
        host.draw(g => TextFont.boldWhite.drawString(g, "Máu", 100, 20, TextFont.alignCenter));
        var ink = inkedArea();
        Assert.InRange((ink.left + ink.right) / 4, 98, 101);
        Assert.InRange(ink.right - ink.left, (width - 3) * 2, width * 2);
    }

    [Fact]
    public void sheetFontsFindTheirLettersBeyondTheFoldToo()
    {
        string folder = Directory.CreateTempSubdirectory("quorvane-sheet").FullName;
        host.start();
        var font = host.run(() =>
        {
            // two glyphs: a red 2 x 3 at the top, a green 3 x 3 below the fold, which stands in the right half
            var pixels = new byte[8 * 4 * 4];
            fill(0, 0, 2, 3, 0);
            fill(4, 0, 3, 3, 1);
            Directory.CreateDirectory(folder + "/res/x1/myfont");
            File.WriteAllBytes(folder + "/res/x1/myfont/small.png", Png.encode(pixels, 8, 4));
            File.WriteAllBytes(folder + "/res/small", [0, 2, 0, 0, 0, 0, 0, 2, 0, 3, 0, 0, 0, 4, 0, 3, 0, 3]);
            ResourceLoader.root = folder;
            DrawContext.zoomLevel = 1;
            return new TextFont(" b", "/myfont/small.png", "/small", 1);

            void fill(int x, int y, int w, int h, int channel)
            {
                for (int i = 0; i < w * h; i++)
                    pixels[((y + i / w) * 8 + x + i % w) * 4 + channel] = pixels[((y + i / w) * 8 + x + i % w) * 4 + 3] = 255;
            }
        });

        Assert.Equal((7, 3), host.run(() => (font.getWidth("b?"), font.getHeight())));
        host.draw(g => font.drawString(g, "b?", 10, 10, TextFont.alignRight));
        Assert.Equal((0x00FF00, 0x00FF00, 0, 0xFF0000), (host.pixel(3, 10), host.pixel(5, 12), host.pixel(6, 10), host.pixel(7, 10)));
        Directory.Delete(folder, true);
    }

    /// <summary>Device pixels, right and bottom exclusive.</summary>
    (int left, int top, int right, int bottom) inkedArea() => host.run(() =>
    {
        var pixels = Main.window.readPixels();
        int width = Main.window.width, left = width, top = width, right = 0, bottom = 0;
        for (int i = 0; i < pixels.Length / 4; i++)
            if (pixels[i * 4] + pixels[i * 4 + 1] + pixels[i * 4 + 2] > 60)
                (left, top, right, bottom) = (Math.Min(left, i % width), Math.Min(top, i / width), Math.Max(right, i % width + 1), Math.Max(bottom, i / width + 1));
        return (left, top, right, bottom);
    });
}
