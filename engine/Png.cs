using System.Buffers.Binary;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>PNG bytes to RGBA pixels and back.</summary>
public static unsafe class Png
{
    static ReadOnlySpan<byte> signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    public static bool isPng(ReadOnlySpan<byte> bytes) => bytes.StartsWith(signature);

    public static byte[] decode(byte[] bytes, out int width, out int height)
    {
        // signature, length and name of the first chunk, then width and height
        if (!isPng(bytes) || bytes.Length < 24)
            throw new InvalidDataException("No PNG.");
        Texture.checkSize(BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(20)));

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
