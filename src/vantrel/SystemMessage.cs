using System.Runtime.InteropServices;
using System.Text;

namespace Vantrel.Program;

/// <summary>What the system itself shows, for when the game has no window.</summary>
static unsafe partial class SystemMessage
{
    /// <summary>For Windows and SDL alike.</summary>
    const int Error = 0x10;

    /// <summary>Windows has messages of its own. A library that is cut off would end the program.</summary>
    public static bool Needs(string file) => file.Contains("libSDL3");

    /// <summary>Waits until somebody has closed it; without a display it does nothing.</summary>
    public static void Show(string title, string text)
    {
        if (OperatingSystem.IsWindows())
        {
            fixed (char* shownText = text, shownTitle = title) _ = MessageBoxW(0, shownText, shownTitle, Error);
            return;
        }
        try
        {
            fixed (byte* shownText = ToUtf8(text), shownTitle = ToUtf8(title))
                _ = SDL_ShowSimpleMessageBox(Error, shownTitle, shownText, 0);
        }
        catch (DllNotFoundException)
        {
            // Perhaps it is just this library that the system lacks or refuses.
        }
    }

    static byte[] ToUtf8(string text) => Encoding.UTF8.GetBytes(text + '\0');

    [LibraryImport("user32")]
    private static partial int MessageBoxW(nint owner, char* text, char* title, int kind);

    [LibraryImport("SDL3")]
    private static partial byte SDL_ShowSimpleMessageBox(int kind, byte* title, byte* text, nint owner);
}
