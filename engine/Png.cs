using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>PNG bytes to RGBA pixels and back.</summary>
public static unsafe class Png
{
    static ReadOnlySpan<byte> signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    // bit depth, colour type, then compression, filters and interlacing
    static ReadOnlySpan<byte> plainFormat => [8, 6, 0, 0, 0];
    const int HeaderEnd = 24, FormatEnd = 29, RowsAtOnce = 1 << 16;

    public static bool isPng(ReadOnlySpan<byte> bytes) => bytes.StartsWith(signature);

    public static byte[] decode(byte[] bytes, out int width, out int height)
    {
        // signature, length and name of the first chunk, then width, height and format
        if (!isPng(bytes) || bytes.Length < FormatEnd || !bytes.AsSpan(12, 4).SequenceEqual("IHDR"u8))
            throw new InvalidDataException("No PNG.");
        (width, height) = (BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(20)));
        Texture.checkSize(width, height);
        if (decodePlain(bytes, width, height) is { } plain)
            return plain;
        checkPacked(bytes, width, height);
        return decodeAny(bytes, out width, out height);
    }

    /// <summary>The quick way for what our own pictures are: 8-bit RGBA whose rows aren't filtered. Null for any other, and for damaged ones.</summary>
    static byte[]? decodePlain(byte[] bytes, int width, int height)
    {
        if (!bytes.AsSpan(HeaderEnd..FormatEnd).SequenceEqual(plainFormat))
            return null;
        try
        {
            using var rows = new ZLibStream(packedRows(bytes), CompressionMode.Decompress);
            int stride = width * 4;
            var pixels = GC.AllocateUninitializedArray<byte>(stride * height);
            // each row begins with its filter
            var some = new byte[Math.Clamp(RowsAtOnce / (stride + 1), 1, height) * (stride + 1)];
            for (int done = 0; done < pixels.Length;)
            {
                var read = some.AsSpan(0, Math.Min(some.Length, (pixels.Length - done) / stride * (stride + 1)));
                rows.ReadExactly(read);
                for (; read.Length > 0; read = read[(stride + 1)..], done += stride)
                {
                    if (read[0] != 0)
                        return null;
                    read[1..(stride + 1)].CopyTo(pixels.AsSpan(done));
                }
            }
            // only at the end it compares the checksum
            return rows.ReadByte() < 0 ? pixels : null;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The data chunks as one stream. What follows the end is no part of the picture.</summary>
    static MemoryStream packedRows(ReadOnlySpan<byte> bytes)
    {
        var packed = new MemoryStream(bytes.Length);
        for (var chunks = bytes[signature.Length..]; !chunks[4..].StartsWith("IEND"u8);)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(chunks);
            var data = chunks.Slice(8, length); // a negative length ends it here, or the loop would never end
            if (chunks[4..].StartsWith("IDAT"u8))
                packed.Write(data);
            chunks = chunks[(length + 12)..];
        }
        packed.Position = 0;
        return packed;
    }

    /// <summary>The other decoder unpacks all that there is, however small the picture: a megabyte may hold a gigabyte.</summary>
    static void checkPacked(byte[] bytes, int width, int height)
    {
        int channels = bytes[HeaderEnd + 1] switch { 2 => 3, 4 => 2, 6 => 4, _ => 1 };
        long pixels = (long)width * height * Math.Min((int)bytes[HeaderEnd], 16) * channels / 8;
        // an interlaced picture has up to twice as many rows, each with a filter and a last byte that isn't full; some programs add a few
        long most = pixels + 4L * height + RowsAtOnce;
        var some = new byte[RowsAtOnce];
        try
        {
            using var rows = new ZLibStream(packedRows(bytes), CompressionMode.Decompress);
            for (int count; (count = rows.Read(some)) > 0;)
                if ((most -= count) < 0)
                    throw new InvalidDataException("The PNG holds more than its picture.");
        }
        catch (Exception e) when (e is IOException or ArgumentException)
        {
            throw new InvalidDataException("The PNG is damaged.", e);
        }
    }

    static byte[] decodeAny(byte[] bytes, out int width, out int height)
    {
        SDL_Surface* surface;
        fixed (byte* data = bytes)
            surface = SDL_LoadPNG_IO(SDL_IOFromConstMem((IntPtr)data, (nuint)bytes.Length), true);
        if (surface == null)
            throw new InvalidDataException("The PNG can't be decoded: " + SDL_GetError());

        if (surface->format != Window.PixelFormat)
        {
            var converted = SDL_ConvertSurface(surface, Window.PixelFormat);
            SDL_DestroySurface(surface);
            surface = converted;
        }
        (width, height) = (surface->w, surface->h);
        var pixels = copy(surface);
        SDL_DestroySurface(surface);
        return pixels;
    }

    public static byte[] encode(byte[] rgba, int width, int height)
    {
        fixed (byte* pixels = rgba)
        {
            var surface = SDL_CreateSurfaceFrom(width, height, Window.PixelFormat, (IntPtr)pixels, width * 4);
            var stream = SDL_IOFromDynamicMem();
            try
            {
                if (!SDL_SavePNG_IO(surface, stream, false))
                    throw new InvalidDataException("The picture can't be encoded: " + SDL_GetError());
                var bytes = new byte[SDL_TellIO(stream)];
                SDL_SeekIO(stream, 0, SDL_IOWhence.SDL_IO_SEEK_SET);
                fixed (byte* target = bytes)
                    SDL_ReadIO(stream, (IntPtr)target, (nuint)bytes.Length);
                return bytes;
            }
            finally
            {
                SDL_CloseIO(stream);
                SDL_DestroySurface(surface);
            }
        }
    }

    internal static byte[] copy(SDL_Surface* surface)
    {
        var pixels = GC.AllocateUninitializedArray<byte>(surface->w * surface->h * 4);
        for (int row = 0; row < surface->h; row++)
            Marshal.Copy(surface->pixels + row * surface->pitch, pixels, row * surface->w * 4, surface->w * 4);
        return pixels;
    }
}
