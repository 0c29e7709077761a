using System.Diagnostics.CodeAnalysis;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>
/// The one window. The game draws a picture of fixed size; when the player resizes the window,
/// the picture scales and keeps its proportions.
/// </summary>
public sealed unsafe partial class Window : IDisposable
{
    internal const SDL_PixelFormat PixelFormat = SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888; // RGBA in memory

    static Window? current;
    /// <summary>Frames begun so far.</summary>
    internal static int frame;

    SDL_Window* window;
    SDL_Renderer* renderer;
    // pixel art mode keeps edges sharp between whole factors; the software renderer knows it only as plain doubling
    SDL_ScaleMode stretching;
    // the software renderer packs still pictures by runs, and does so anew whenever one is drawn mirrored and then plain again
    SDL_TextureAccess pictureAccess;
    // in any other order than its own, the software renderer keeps every picture twice
    SDL_PixelFormat pictureFormat;
    // only while the window's size differs from the picture's
    SDL_Texture* picture;

    /// <summary>No pictures are finer than twice: a still denser screen's window magnifies them, or letters would shrink.</summary>
    float magnified = 1;

    /// <summary>The picture's size in pixels.</summary>
    public int width { get; private set; }
    public int height { get; private set; }
    public Painter painter { get; }
    readonly Painter unseen = new BlindPainter();

    /// <summary>offScreen needs no display and shows nothing, but gives pixels. Unless it is exact, the window grows with the desktop's scale.</summary>
    public Window(string title, int width, int height, bool offScreen = false, bool isExact = false)
    {
        // pictures belong to the window's renderer, so it has no successor
        if (current != null)
            throw new InvalidOperationException("A process has one window.");

        (this.width, this.height) = (width, height);
        if (offScreen)
        {
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        }
        // SDL would push the software renderer's picture through OpenGL, which takes 4 ms without a GPU
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "0");
        // some window managers look at every click before they hand it on; with this extension SDL would count it twice
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "1");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        if (OperatingSystem.IsLinux())
            useUtf8Locale();
        SDL_SetAppMetadata(title, (string?)null, title.ToLowerInvariant());
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            fail("No window system");

        if (!isExact)
            (this.width, this.height) = grown(width, height, SDL_GetPrimaryDisplay());
        painter = open(title, isExact);
        float denser = this.width / (2f * width);
        magnified = denser < 1.25f ? 1 : denser; // less isn't worth its softness
        if (OperatingSystem.IsLinux())
            setPlainTitle(title);
        current = this;
        wordsComeLate = SDL_GetCurrentVideoDriver() == "x11";
        if (wordsComeLate)
            SDL_SetX11EventHook(&followKey, 0);
    }

    public void Dispose()
    {
        if (renderer == null)
            return;
        Sound.close();
        SDL_DestroyRenderer(renderer);
        renderer = null;
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    /// <summary>Gives the window, and the picture with it, another size.</summary>
    public void resize(int width, int height)
    {
        (this.width, this.height) = (width, height);
        if (picture != null)
            SDL_DestroyTexture(picture);
        picture = null;
        resizeWindow(width, height);
    }

    /// <summary>
    /// The picture takes the size that the desktop has granted, which may be another than was asked for; a window that is too small
    /// shows it scaled. To be called before anything is drawn.
    /// </summary>
    public void takeGrantedSize(int smallestWidth, int smallestHeight)
    {
        SDL_SyncWindow(window);
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        (width, height) = (Math.Max((int)MathF.Round(w / magnified), smallestWidth), Math.Max((int)MathF.Round(h / magnified), smallestHeight));
    }

    /// <summary>As the player does it: the picture keeps its size and is scaled.</summary>
    public void resizeWindow(int width, int height)
    {
        SDL_SetWindowSize(window, width, height);
        SDL_SyncWindow(window);
    }

    /// <summary>PNG bytes.</summary>
    public void setIcon(byte[] png)
    {
        var pixels = Png.decode(png, out int w, out int h);
        fixed (byte* data = pixels)
        {
            var surface = SDL_CreateSurfaceFrom(w, h, PixelFormat, (IntPtr)data, w * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Everything until present goes into one frame. While nobody can see the window, the painter draws nothing.</summary>
    public Painter beginFrame()
    {
        frame++;
        Texture.destroyDropped();
        if (!isSeen)
            return unseen;
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        bool scaled = w != width || h != height;
        if (scaled && picture == null)
            picture = SDL_CreateTexture(renderer, pictureFormat, SDL_TextureAccess.SDL_TEXTUREACCESS_TARGET, width, height);
        if (!scaled && picture != null)
        {
            SDL_DestroyTexture(picture);
            picture = null;
        }
        SDL_SetRenderTarget(renderer, picture);
        clear();
        return painter;
    }

    bool isSeen => (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;

    public void present()
    {
        if (!isSeen)
            return;
        if (picture != null)
        {
            var place = pictureInWindow();
            SDL_SetRenderTarget(renderer, null);
            clear();
            SDL_SetTextureBlendMode(picture, SDL_BlendMode.SDL_BLENDMODE_NONE);
            // soft edges cost twice as much, and the picture's own pixels are as sharp
            bool isWhole = place.w % width == 0 && place.h % height == 0;
            SDL_SetTextureScaleMode(picture, isWhole ? SDL_ScaleMode.SDL_SCALEMODE_NEAREST : stretching);
            SDL_RenderTexture(renderer, picture, null, &place);
        }
        SDL_RenderPresent(renderer);
    }

    /// <summary>What the last frame shows, at the picture's size; RGBA.</summary>
    public byte[] readPixels()
    {
        SDL_SetRenderTarget(renderer, picture);
        var surface = SDL_RenderReadPixels(renderer, null);
        var converted = SDL_ConvertSurface(surface, PixelFormat);
        var pixels = Png.copy(converted);
        SDL_DestroySurface(converted);
        SDL_DestroySurface(surface);
        return pixels;
    }

    /// <summary>Tells why the program can't start.</summary>
    public static void tellProblem(string text) => tell(text, Console.Error, SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR);

    public static void tell(string text) => tell(text, Console.Out, SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION);

    /// <summary>On the console, and in a box where a published game has none.</summary>
    static void tell(string text, TextWriter console, SDL_MessageBoxFlags kind)
    {
        console.WriteLine(text);
        if (OperatingSystem.IsWindows())
            SDL_ShowSimpleMessageBox(kind, "Quorvane", text, null);
    }

    /// <summary>Opens an address in the system's browser.</summary>
    public static bool openAddress(string url) => SDL_OpenURL(url);

    internal static SDL_Texture* createTexture(int width, int height, bool opaque)
    {
        if (current == null || current.renderer == null)
            throw new InvalidOperationException("Pictures need a window.");
        Texture.destroyDropped();
        var texture = SDL_CreateTexture(current.renderer, current.pictureFormat, current.pictureAccess, width, height);
        if (texture == null)
            fail($"No texture of {width} x {height}");
        SDL_SetTextureScaleMode(texture, SDL_ScaleMode.SDL_SCALEMODE_NEAREST);
        SDL_SetTextureBlendMode(texture, opaque ? SDL_BlendMode.SDL_BLENDMODE_NONE : SDL_BlendMode.SDL_BLENDMODE_BLEND);
        return texture;
    }

    Painter open(string title, bool isExact)
    {
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(title, width, height, flags);
        if (window == null)
            fail("No window");
        SDL_SetWindowMinimumSize(window, 320, 180);
        // elsewhere a window's size counts in points
        float density = SDL_GetWindowPixelDensity(window);
        if (!isExact && density > 1)
        {
            (width, height) = grown(width, height, SDL_GetDisplayForWindow(window), density);
            SDL_SetWindowSize(window, width, height);
        }
        (width, height) = ((int)MathF.Round(width * density), (int)MathF.Round(height * density));

        // a hint, so that SDL_RENDER_DRIVER in the environment still decides
        if (!hasGpu())
            SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
        renderer = SDL_CreateRenderer(window, (string?)null);
        if (renderer == null)
            renderer = SDL_CreateRenderer(window, "software");
        if (renderer == null)
            fail("No renderer");
        bool isSoftware = SDL_GetRendererName(renderer) == "software";
        stretching = isSoftware ? SDL_ScaleMode.SDL_SCALEMODE_LINEAR : SDL_ScaleMode.SDL_SCALEMODE_PIXELART;
        pictureAccess = isSoftware ? SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING : SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC;
        pictureFormat = isSoftware ? SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 : PixelFormat;
        return isSoftware ? new SoftwarePainter(renderer) : new Painter(renderer);
    }

    /// <summary>On a dense screen every program is asked to take more pixels. Windows and X11 count a window's size in them; elsewhere each point has density of them.</summary>
    static (int width, int height) grown(int width, int height, SDL_DisplayID display, float density = 1)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room))
            return (width, height);
        float wanted = SDL_GetDisplayContentScale(display) * density;
        float scale = scaleFor(width, height, (int)(room.w * density), (int)(room.h * density), wanted) / density;
        return ((int)MathF.Round(width * scale), (int)MathF.Round(height * scale));
    }

    /// <summary>The pixels that a window of another size would have on this screen.</summary>
    public (int width, int height) pixelsFor(int width, int height)
    {
        float density = SDL_GetWindowPixelDensity(window);
        (width, height) = grown(width, height, SDL_GetDisplayForWindow(window), density);
        return ((int)MathF.Round(width * density), (int)MathF.Round(height * density));
    }

    /// <summary>How much larger a window opens where the desktop wants it so: no more than leaves it wholly on the screen.</summary>
    public static float scaleFor(int width, int height, int roomWidth, int roomHeight, float wanted)
    {
        const float Least = 1.25f;
        // its title bar, and as much on the other side: Windows puts the rest of the window into the middle
        float frame = 2 * 32 * wanted;
        // pictures are finer by half and by twice: with a window in between less of the world would be seen
        float finer = wanted < Least ? 1 : wanted <= 1.5f ? 1.5f : Math.Max(wanted, 2);
        float scale = Math.Min(finer, Math.Min((roomWidth - frame) / width, (roomHeight - frame) / height));
        return scale < Least ? 1 : scale;
    }

    /// <summary>Without a GPU, SDL's own software renderer is twice as fast as OpenGL in software.</summary>
    static bool hasGpu()
    {
        if (SDL_GetCurrentVideoDriver() is "offscreen" or "dummy")
            return false;
        return !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") && Directory.GetFiles("/dev/dri", "renderD*").Length > 0;
    }

    void clear()
    {
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
    }

    /// <summary>The largest place of the picture's proportions in the middle of the window, in the window's pixels.</summary>
    SDL_FRect pictureInWindow()
    {
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        float scale = Math.Min((float)w / width, (float)h / height);
        return new SDL_FRect
        {
            x = MathF.Round((w - width * scale) / 2), y = MathF.Round((h - height * scale) / 2),
            w = MathF.Round(width * scale), h = MathF.Round(height * scale),
        };
    }

    [DoesNotReturn]
    static void fail(string what) => throw new InvalidOperationException(what + ": " + SDL_GetError());
}
