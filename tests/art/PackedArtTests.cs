using System.Buffers.Binary;

namespace Quorvane.Tests;

/// <summary>What is packed with the client fits what the client cuts out of it.</summary>
public sealed class PackedArtTests
{
    static readonly string res = Path.Combine(AppContext.BaseDirectory, "res");

    static (int w, int h) pixelSize(string file)
    {
        var head = new byte[24];
        using var stream = File.OpenRead(file);
        stream.ReadExactly(head);
        return (BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(20)));
    }

    [Fact]
    public void everyPictureIsThereAtEachZoomInItsLogicalSize()
    {
        var folders = new[] { 2, 3, 4 }.Select(zoom => Path.Combine(res, "x" + zoom)).ToArray();
        string[] names(string folder) => [.. Directory.GetFiles(folder, "*.png", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(folder, f)).Order()];

        string[] expected = names(folders[0]);
        Assert.True(expected.Length > 150);
        Assert.Equal(expected, names(folders[1]));
        Assert.Equal(expected, names(folders[2]));
        foreach (string name in expected)
        {
            var (w, h) = pixelSize(Path.Combine(folders[0], name));
            Assert.True((w % 2, h % 2) == (0, 0), name);
            Assert.Equal((name, (w / 2 * 3, h / 2 * 3)), (name, pixelSize(Path.Combine(folders[1], name))));
            Assert.Equal((name, (w * 2, h * 2)), (name, pixelSize(Path.Combine(folders[2], name))));
        }
    }

    /// <summary>Sheets from which the client takes pieces at fixed places.</summary>
    [Theory]
    [InlineData("mainImage/myTexture2df", 16, 144)]
    [InlineData("mainImage/myTexture2dtf", 29, 162)]
    [InlineData("mainImage/myTexture2dimgPopup", 10, 80)]
    [InlineData("mainImage/myTexture2dimgPopup2", 10, 80)]
    [InlineData("mainImage/myTexture2dbd2", 16, 16)]
    [InlineData("mainImage/myTexture2dbd3", 7, 6)]
    [InlineData("mainImage/btn0mid", 10, 24)]
    [InlineData("mainImage/btn1mid", 10, 24)]
    [InlineData("mainImage/myTexture2dmobHP", 9, 60)]
    [InlineData("mainImage/myTexture2dmobCapcha", 40, 120)]
    [InlineData("mainImage/myTexture2dlineColor21", 15, 13)]
    [InlineData("mainImage/myTexture2darrow3", 13, 16)]
    [InlineData("tWater/wtf", 24, 96)]
    [InlineData("tWater/twtf", 24, 96)]
    [InlineData("tWater/wts", 24, 48)]
    public void sheetsHoldTheirPieces(string name, int w, int h) =>
        Assert.Equal((w * 2, h * 2), pixelSize(Path.Combine(res, "x2", name + ".png")));

    [Fact]
    public void soundsStayUnderEightMegabytesAndTheGameLoadsThemAll()
    {
        FileInfo[] music = new DirectoryInfo(Path.Combine(res, "music")).GetFiles(), sounds = new DirectoryInfo(Path.Combine(res, "sound")).GetFiles();
        Assert.Equal(3, music.Length);
        Assert.True(sounds.Length == SoundAndOptions.SoundCount, $"{sounds.Length} sounds are made, but {nameof(SoundAndOptions.SoundCount)} is {SoundAndOptions.SoundCount}");
        Assert.InRange(music.Concat(sounds).Sum(f => f.Length), 1, 8_000_000);
    }
}
