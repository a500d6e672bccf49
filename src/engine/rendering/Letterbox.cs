namespace Vantrel.Rendering;

/// <summary>Fits a picture into a window with its shape kept.</summary>
public static class Letterbox
{
    /// <summary>Where the picture lies, in whole pixels of the window.</summary>
    public static Rect Fit(int width, int height, int windowWidth, int windowHeight)
    {
        var scale = Math.Min((float)windowWidth / width, (float)windowHeight / height);
        var shownWidth = MathF.Round(width * scale);
        var shownHeight = MathF.Round(height * scale);
        return new Rect(MathF.Floor((windowWidth - shownWidth) / 2), MathF.Floor((windowHeight - shownHeight) / 2),
            shownWidth, shownHeight);
    }
}
