namespace Tessary.UI;

/// <summary>Fits a camera to a tall page: bars at the sides or above and below.</summary>
public sealed class ComicViewTest : Component
{
    /// <summary>How much taller than the screen a page has to be for bars at the sides.</summary>
    const float Tolerance = 0.1f;

    [Authored] Camera cam;
    [Authored] float pixelPerUnit = 100, orthographicSizeRatio = 1;
    [Authored] Vector2 screenScale = Vector2.One;
    [Authored("of the page, in pixels")] int width = 1267, height = 2048;

    protected override void OnUpdate()
    {
        cam.OrthographicSize = height * 0.5f / pixelPerUnit * orthographicSizeRatio;
        var screen = new Vector2(Screen.Width, Screen.Height) * screenScale;
        if ((float)height / width > screen.Y / screen.X + Tolerance)
        {
            var share = width / (screen.X * (height / screen.Y));
            cam.Viewport = new Rect((1 - share) * 0.5f, 0, share, 1);
        }
        else
        {
            var share = height / (screen.Y * (width / screen.X));
            cam.Viewport = new Rect(0, (1 - share) * 0.5f, 1, share);
        }
    }
}
