using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vantrel.Window;

/// <summary>What the system itself shows, for when the game has no window.</summary>
public static unsafe class SystemMessage
{
    /// <summary>Perhaps it is just this library that a bad copy lacks.</summary>
    static readonly bool isPossible = NativeLibrary.TryLoad("SDL3", typeof(SDL3).Assembly, null, out _);

    /// <summary>Waits until somebody has closed it; without a display it does nothing.</summary>
    public static void Show(string title, string text)
    {
        if (isPossible) SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    /// <summary>The language that the user reads best, such as "en"; null when the system doesn't tell.</summary>
    public static string? Language
    {
        get
        {
            if (!isPossible) return null;
            int count;
            var locales = SDL_GetPreferredLocales(&count);
            if (locales is null) return null;
            var language = count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0]->language) : null;
            SDL_free(locales);
            return language;
        }
    }
}
