using SDL;
using Vantrel.Rendering.OpenGL;
using static SDL.SDL3;

namespace Vantrel.Window;

/// <summary>
/// A window with the game's picture in it. It opens as large as the picture's reference size, scaled by the display,
/// as far as that fits.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    /// <summary>Room for title bar and frame, in window units.</summary>
    const int FrameHeight = 48;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GLDevice device;

    /// <param name="keepsPicture">The screen can be read after it was shown, at the cost of a copy each frame.</param>
    /// <exception cref="WindowException" />
    public GameWindow(string title, bool hidden = false, bool keepsPicture = false, (int, int)? size = null)
    {
        Assets.NativeHeap.KeepPicturesApart();
        // The first font makes Skia read all that are installed: that can go on while the window opens.
        Task.Run(static () => SkiaSharp.SKFontManager.Default);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw Fail("No display found");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);

        var (width, height, dpi) = ChooseSize();
        if (size is { } wanted) (width, height) = wanted;
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | (hidden ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : 0);
        window = SDL_CreateWindow(title, width, height, flags);
        if (window is null) throw Fail("No window with OpenGL can be opened");
        WindowIcon.Show(window);
        context = SDL_GL_CreateContext(window);
        if (context is null) throw Fail("OpenGL 3.3 is needed to draw the game");

        (width, height) = PixelSize;
        Screen.SetNative(width, height, dpi);
        device = new GLDevice(static name => SDL_GL_GetProcAddress(name),
            hidden || keepsPicture ? null : () => PixelSize);
        Graphics.Device = device;
        Clipboard.Read = static () => SDL_GetClipboardText() ?? "";
        Clipboard.Write = static text => SDL_SetClipboardText(text);
    }

    internal SDL_Window* Handle => window;

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Pixels for each unit of the window system.</summary>
    internal float PixelDensity => SDL_GetWindowPixelDensity(window);

    /// <summary>Whether showing a picture waits for the display's next one.</summary>
    public bool WaitsForDisplay { set => SDL_GL_SetSwapInterval(value ? 1 : 0); }

    public void Present()
    {
        var (width, height) = PixelSize;
        if (width > 0 && height > 0) device.Present(width, height);
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        Graphics.Device = null;
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    static (int Width, int Height, float Dpi) ChooseSize()
    {
        var display = SDL_GetPrimaryDisplay();
        var scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        SDL_Rect room;
        var fit = scale;
        if (SDL_GetDisplayUsableBounds(display, &room))
            fit = Math.Min(scale,
                Math.Min((float)room.w / Screen.ReferenceWidth,
                    (float)(room.h - FrameHeight) / Screen.ReferenceHeight));
        // In steps that keep 9 : 16 exact.
        var unit = Math.Max(20, (int)(fit * Screen.ReferenceWidth / 9));
        return (unit * 9, unit * 16, 96 * scale);
    }

    static WindowException Fail(string what)
    {
        var reason = SDL_GetError();
        SDL_Quit();
        return new WindowException(string.IsNullOrEmpty(reason) ? what + "." : $"{what}: {reason}");
    }
}

/// <summary>There is no display or no OpenGL; the message is meant for the player.</summary>
public sealed class WindowException(string message) : Exception(message);
