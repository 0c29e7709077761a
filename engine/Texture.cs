using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using StbImageSharp;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>A picture that the painter can draw. Pixels are RGBA, four bytes each, top row first.</summary>
public sealed unsafe class Texture : IDisposable
{
    /// <summary>Larger pictures are refused: their size may come from outside.</summary>
    public const int MaxSide = 8192;
    const int MaxPixels = 1 << 23;
    /// <summary>Passes over the whole picture; usual JPEGs have up to 10.</summary>
    const int MostScans = 40;
    /// <summary>Frames for which a picture that blinks still counts as seen.</summary>
    const int SeenFrames = 60;

    static long alive;
    /// <summary>Of all textures together.</summary>
    public static long bytesAlive => Interlocked.Read(ref alive);

    static ReadOnlySpan<byte> startOfJpeg => [0xFF, 0xD8];
    static ReadOnlySpan<byte> startOfScan => [0xFF, 0xDA];

    // a texture may only be destroyed on the window's thread, finalizers run on another
    static readonly ConcurrentQueue<IntPtr> dropped = new();

    internal SDL_Texture* handle;
    // for each row, how many rows from there upwards are opaque throughout
    readonly short[] solidRows;
    Texture? mirroredCopy;
    // a new one has two frames to be drawn in
    internal int lastFrame = Window.frame + 2 - SeenFrames;

    // The drawing layer forgets the colour of clear pixels, so reading back needs the source:
    // the encoded bytes where there are any (small), else the pixels.
    byte[]? encoded;
    byte[]? source;
    WeakReference<byte[]>? decoded;

    public int width { get; }
    public int height { get; }

    /// <summary>It was drawn lately, or has just been made.</summary>
    public bool isSeen => Window.frame - lastFrame < SeenFrames;

    long bytes => width * height * 4L;

    Texture(int width, int height, ReadOnlySpan<byte> rgba)
    {
        (this.width, this.height) = (width, height);
        solidRows = new short[height];
        for (int row = 0; row < height; row++)
            if (isOpaque(rgba.Slice(row * width * 4, width * 4)))
                solidRows[row] = (short)(row == 0 ? 1 : solidRows[row - 1] + 1);
        handle = Window.createTexture(width, height, opaque: solidRowsAbove(height) == height);
        upload(rgba);
        Interlocked.Add(ref alive, bytes);
    }

    ~Texture() => drop();

    public void Dispose()
    {
        mirroredCopy?.Dispose();
        drop();
        GC.SuppressFinalize(this);
    }

    /// <summary>From width x height pixels; null gives a clear picture.</summary>
    public static Texture create(int width, int height, byte[]? rgba = null)
    {
        checkSize(width, height);
        rgba ??= new byte[width * height * 4];
        return new Texture(width, height, rgba) { source = rgba };
    }

    /// <summary>A picture that is only drawn, never read back: nothing of it stays in memory twice.</summary>
    internal static Texture createForDrawing(int width, int height, ReadOnlySpan<byte> rgba) => new(width, height, rgba);

    /// <summary>From PNG or JPEG bytes; throws InvalidDataException when they can't be decoded.</summary>
    public static Texture decode(byte[] bytes) => create(new DecodedPicture(bytes));

    public static Texture create(DecodedPicture picture) => new(picture.width, picture.height, picture.pixels)
    {
        encoded = picture.encoded, decoded = new WeakReference<byte[]>(picture.pixels),
    };

    /// <summary>Reads a block back; what lies outside the picture repeats its edge.</summary>
    public byte[] readPixels(int x, int y, int w, int h)
    {
        var all = MemoryMarshal.Cast<byte, uint>(pixels());
        var block = new byte[w * h * 4];
        var target = MemoryMarshal.Cast<byte, uint>(block.AsSpan());
        for (int row = 0; row < h; row++)
            for (int column = 0; column < w; column++)
                target[row * w + column] = all[Math.Clamp(y + row, 0, height - 1) * width + Math.Clamp(x + column, 0, width - 1)];
        return block;
    }

    public byte[] encodePng() => Png.encode(pixels(), width, height);

    /// <summary>How many rows up from a lower edge have no clear pixel.</summary>
    internal int solidRowsAbove(int bottom) => solidRows[bottom - 1];

    /// <summary>The same picture, left and right exchanged; made once.</summary>
    internal Texture mirrored()
    {
        if (mirroredCopy != null)
            return mirroredCopy;
        var turned = (byte[])pixels().Clone();
        for (int row = 0; row < height; row++)
            MemoryMarshal.Cast<byte, uint>(turned.AsSpan(row * width * 4, width * 4)).Reverse();
        return mirroredCopy = createForDrawing(width, height, turned);
    }

    internal static void destroyDropped()
    {
        while (dropped.TryDequeue(out var texture))
            SDL_DestroyTexture((SDL_Texture*)texture);
    }

    byte[] pixels()
    {
        if (source != null)
            return source;
        if (decoded != null && decoded.TryGetTarget(out var kept))
            return kept;

        var pixels = decodePixels(encoded ?? throw new InvalidOperationException("This picture can't be read back."), out _, out _);
        decoded = new WeakReference<byte[]>(pixels);
        return pixels;
    }

    void upload(ReadOnlySpan<byte> rgba)
    {
        fixed (byte* pixels = rgba)
        {
            if (handle->format == Window.PixelFormat)
            {
                SDL_UpdateTexture(handle, null, (IntPtr)pixels, width * 4);
                return;
            }
            IntPtr target;
            int pitch;
            SDL_LockTexture(handle, null, &target, &pitch);
            SDL_ConvertPixels(width, height, Window.PixelFormat, (IntPtr)pixels, width * 4, handle->format, target, pitch);
            SDL_UnlockTexture(handle);
        }
    }

    void drop()
    {
        if (handle == null)
            return;
        dropped.Enqueue((IntPtr)handle);
        Interlocked.Add(ref alive, -bytes);
        handle = null;
    }

    internal static byte[] decodePixels(byte[] bytes, out int width, out int height)
    {
        if (Png.isPng(bytes))
            return Png.decode(bytes, out width, out height);

        if (!bytes.AsSpan().StartsWith(startOfJpeg))
            throw new InvalidDataException("Neither PNG nor JPEG.");
        if (bytes.AsSpan().Count(startOfScan) > MostScans)
            throw new InvalidDataException("A JPEG of so many passes would take minutes.");
        try
        {
            using var stream = new EndingStream(bytes);
            var info = ImageInfo.FromStream(stream) ?? throw new InvalidDataException("The JPEG has no size.");
            checkSize(info.Width, info.Height);
            stream.Position = 0;
            var image = ImageResult.FromStream(stream, ColorComponents.RedGreenBlueAlpha);
            (width, height) = (image.Width, image.Height);
            return image.Data;
        }
        catch (Exception e) when (e is not InvalidDataException)
        {
            throw new InvalidDataException("The picture can't be decoded: " + e.Message, e);
        }
    }

    internal static void checkSize(int width, int height)
    {
        if (width < 1 || height < 1 || width > MaxSide || height > MaxSide || width * height > MaxPixels)
            throw new InvalidDataException($"No picture can be {width} x {height} pixels.");
    }

    // it looks at millions of pixels, most of them before the runtime would find it worth optimising
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static bool isOpaque(ReadOnlySpan<byte> rgba)
    {
        foreach (uint pixel in MemoryMarshal.Cast<byte, uint>(rgba))
            if (pixel < 0xFF000000)
                return false;
        return true;
    }

    /// <summary>The JPEG decoder would wait for ever for the rest of a file cut short.</summary>
    sealed class EndingStream(byte[] bytes) : MemoryStream(bytes)
    {
        public override int ReadByte() => base.ReadByte() is var value and >= 0 ? value : throw new EndOfStreamException();

        public override int Read(byte[] buffer, int offset, int count) =>
            base.Read(buffer, offset, count) is var read && (read > 0 || count == 0) ? read : throw new EndOfStreamException();
    }
}
