using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>What the player's system speaks.</summary>
public static unsafe class Locale
{
    /// <summary>Two-letter language codes, the favourite first.</summary>
    public static string[] preferred()
    {
        int count;
        SDL_Locale** locales = SDL_GetPreferredLocales(&count);
        var codes = new string[locales == null ? 0 : count];
        for (int i = 0; i < codes.Length; i++)
            codes[i] = Marshal.PtrToStringUTF8((nint)locales[i]->language) ?? "";
        SDL_free(locales);
        return codes;
    }
}
