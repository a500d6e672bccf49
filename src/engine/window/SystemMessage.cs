using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using SDL;
using static SDL.SDL3;

namespace Vantrel.Window;

/// <summary>What the system itself shows, for when the game has no window.</summary>
public static unsafe partial class SystemMessage
{
    /// <summary>Perhaps it is just this library that a bad copy lacks.</summary>
    static readonly bool isPossible = NativeLibrary.TryLoad("SDL3", typeof(SDL3).Assembly, null, out _);

    /// <summary>Waits until somebody has closed it; without a display it does nothing.</summary>
    public static void Show(string title, string text)
    {
        if (!isPossible) return;
        // Not every system breaks the lines itself.
        var lines = LongLine.Replace(text, "$1\n");
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, lines, null);
    }

    /// <summary>What a narrow screen holds of a line, up to a space; a longer word stays whole.</summary>
    [GeneratedRegex(@"(?=.{71})(.{1,70}|\S+) ")]
    private static partial Regex LongLine { get; }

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
