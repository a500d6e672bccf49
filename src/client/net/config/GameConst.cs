namespace Tessary.Constants;

public static class GameConst
{
    public const int Fps = 60;
    public const float FpsTime = 1f / Fps;
    /// <summary>Seconds.</summary>
    public const float SceneFadeTime = 0.5f;

    /// <summary>The screen in the units of the interface, whatever its size in pixels.</summary>
    public static readonly Vector2 ScreenSize = new(Screen.ReferenceWidth, Screen.ReferenceHeight);

    /// <summary>A place in pixels as interface units from the middle of the screen.</summary>
    public static Vector2 ScreenToWorldPosition(Vector2 screen) =>
        screen * ScreenSize / new Vector2(Screen.Width, Screen.Height) - ScreenSize / 2;
}
