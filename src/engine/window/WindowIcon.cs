using SDL;
using SkiaSharp;
using Vantrel.Platform;
using static SDL.SDL3;

namespace Vantrel.Window;

/// <summary>The game's sign on the window and in the system's list of programs.</summary>
static unsafe class WindowIcon
{
    /// <summary>Windows shows it small, and shrinks a large one badly; others show it large.</summary>
    static int Size => OperatingSystem.IsWindows() ? 48 : 128;

    /// <summary>A world without art has no such file, and its window no sign.</summary>
    public static void Show(SDL_Window* window)
    {
        using var file = SKCodec.Create(Path.Combine(Folders.Data, "program.ico"));
        if (file is null) return;
        var form = new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var icon = SDL_CreateSurface(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
        if (file.GetPixels(form, icon->pixels, icon->pitch, SKCodecOptions.Default) == SKCodecResult.Success)
            SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
