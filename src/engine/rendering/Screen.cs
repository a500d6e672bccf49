namespace Vantrel.Rendering;

/// <summary>
/// The picture that the game draws, in pixels. The window shows it scaled with its shape kept, so resizing the window
/// changes nothing here.
/// </summary>
public static class Screen
{
    static Rect? safeArea;

    public const int ReferenceWidth = 720, ReferenceHeight = 1280;

    public static int Width { get; private set; } = ReferenceWidth;
    public static int Height { get; private set; } = ReferenceHeight;

    /// <summary>What the window offered at the start.</summary>
    public static int NativeWidth { get; private set; } = ReferenceWidth;
    public static int NativeHeight { get; private set; } = ReferenceHeight;

    /// <summary>Dots per inch.</summary>
    public static float Dpi { get; private set; } = 326;

    public static float Aspect => (float)Width / Height;

    /// <summary>
    /// The part that no notch or rounded corner covers, in pixels: all of it unless the platform says otherwise.
    /// </summary>
    public static Rect SafeArea
    {
        get => safeArea ?? new Rect(0, 0, Width, Height);
        set => safeArea = value;
    }

    /// <summary>Takes effect at once: cameras, canvases and touches go by the new size.</summary>
    public static void SetResolution(int width, int height)
    {
        width = Math.Clamp(width, 1, 16384);
        height = Math.Clamp(height, 1, 16384);
        Width = width;
        Height = height;
    }

    /// <summary>Something hides all that the game shows, until it has loaded.</summary>
    public static bool IsCovered { get; set; }

    /// <summary>Told by the window once, before the game starts.</summary>
    public static void SetNative(int width, int height, float dpi)
    {
        NativeWidth = width;
        NativeHeight = height;
        Dpi = dpi;
        SetResolution(width, height);
    }

    internal static void Reset()
    {
        safeArea = null;
        IsCovered = false;
        Width = NativeWidth;
        Height = NativeHeight;
    }
}
