using System.IO.Compression;
using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public class ImageTests(ClientHost host)
{
    /// <summary>Four columns, two rows; each pixel tells its place, the first is clear.</summary>
    static byte[] smallPng()
    {
        var pixels = new byte[4 * 2 * 4];
        for (int i = 0; i < 8; i++)
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 3]) = ((byte)(i % 4), (byte)(i / 4), (byte)(i == 0 ? 0 : 255));
        pixels[2] = 99;
        return Png.encode(pixels, 4, 2);
    }

    static int[] read(Image image, int x, int y, int w, int h)
    {
        var colors = new int[w * h];
        image.getRGB(colors, 0, w, x, y, w, h);
        return colors;
    }

    [Fact]
    public void clearPixelsKeepTheirColourAndRowsAreReadUpwards() => host.run(() =>
    {
        host.start();
        var image = Image.createImage(smallPng())!;
        host.draw(g => g.drawImage(image, 0, 0));
        Assert.Equal([0x000063], read(image, 0, 0, 1, 1));
        Assert.Equal([0x010100, 0x020100, 0x010000, 0x020000], read(image, 1, 1, 2, 2));
    });

    [Fact]
    public void aMirroredCopyStartsAtTheFarEnd() => host.run(() =>
    {
        host.start();
        var copy = Image.createImage(Image.createImage(smallPng())!, 1, 0, 3, 2, DrawContext.TRANS_MIRROR);
        Assert.Equal([0x030000, 0x020000, 0x010000], read(copy, 0, 0, 3, 1));
    });

    [Fact]
    public void ourOwnPicturesAreReadAsOthersWithFilteredRowsAre() => host.run(() =>
    {
        host.start();
        byte[] plain = ResourceLoader.readBytes("res/x2/bg/b00.png")!;
        byte[] pixels = Png.decode(plain, out int width, out int height);
        Assert.Equal(pixels, Png.decode(Png.encode(pixels, width, height), out _, out _));
        Assert.Throws<InvalidDataException>(() => Png.decode(plain[..(plain.Length / 2)], out _, out _));
    });

    [Fact]
    public void noPictureFromTheServerBringsTheClientDown() => host.run(() =>
    {
        host.start();
        var png = smallPng().toSbyteArray();
        Assert.Equal(4, Image.createImageFrom(png, 0, png.Length)!.width);
        Assert.Null(Image.createImageFrom(png, 1, png.Length));
        Assert.Null(Image.createImageFrom(png, 1, int.MaxValue));
        Assert.Null(Image.createImageFrom([], 0, 0));

        // what follows a picture's end is no part of it
        Assert.Equal(4, Image.createImage([.. smallPng(), 1, 2, 3])!.width);

        // cut short (a JPEG, too), no picture at all, and one that claims to fill the memory
        var huge = smallPng();
        (huge[16], huge[20]) = (0x10, 0x10);
        foreach (byte[] bytes in new[] { smallPng()[..40], [0xFF, 0xD8, 0xFF, 0xE0, 0, 16], "<html>"u8.ToArray(), huge })
            Assert.Equal(0, Image.createImage(bytes)!.width);

        // a chunk that ends where it begins, and a few bytes that unpack to 64 MB
        foreach (byte[] chunk in new byte[][] { [0xFF, 0xFF, 0xFF, 0xF4, .. "IDAT"u8], dataChunk(new byte[1 << 26]) })
            Assert.Equal(0, Image.createImage([.. smallPng()[..FirstChunkEnd], .. chunk, .. new byte[4], .. "IEND"u8, .. new byte[4]])!.width);
    });

    const int FirstChunkEnd = 33;

    static byte[] dataChunk(byte[] rows)
    {
        var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest))
            zip.Write(rows);
        return [.. new Bytes().i(packed.ToArray().Length).toArray(), .. "IDAT"u8, .. packed.ToArray(), .. new byte[4]];
    }
}
