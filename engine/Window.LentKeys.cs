using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

// While text is taken, X11 lends each key to the input method, which gives it back when it has no use for it. The X library waits until
// that key is shown to it again. SDL does so only as long as text is taken: else the input method would keep all keys from then on,
// and miss the first one of the next text.
public sealed unsafe partial class Window
{
    static readonly HashSet<(int type, nint time, int code)> lentKeys = [];

    /// <summary>The part of the X library's event that matters here.</summary>
    [StructLayout(LayoutKind.Explicit)]
    struct XEvent
    {
        [FieldOffset(0)] public int type;
        [FieldOffset(56)] public nint time;
        [FieldOffset(84)] public int keycode;
    }

    [DllImport("libX11.so.6")]
    static extern int XFilterEvent(XEvent* e, nint window);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool followKey(nint data, nint e)
    {
        const int KeyPress = 2, KeyRelease = 3, FinishedWord = 0;
        var key = (XEvent*)e;
        if (key->type is not (KeyPress or KeyRelease))
            return true;
        bool isBack = key->keycode == FinishedWord || lentKeys.Remove((key->type, key->time, key->keycode));
        if (current!.takesText && !isBack)
            lentKeys.Add((key->type, key->time, key->keycode));
        else if (!current.takesText && isBack)
            _ = XFilterEvent(key, 0);
        return true;
    }
}
