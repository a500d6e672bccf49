/*
 * Gives screen tests a camera, an event system, a canvas and a Player that acts as the fingers.
 * The constructor builds them in that order and steps one frame, so a derived test starts with a
 * canvas that has been through a frame. Derived tests add their objects with Put and PutButton and
 * aim touches relative to Middle.
 */
namespace Vantrel.Tests;

/// <summary>A screen with a canvas, and a player's fingers on it.</summary>
public abstract class ScreenTest : GameTest
{
    protected ScreenTest()
    {
        Camera = new SceneObject("camera").Add<Camera>();
        Camera.Orthographic = true;
        Camera.OrthographicSize = 640;
        Events = new SceneObject("events").Add<EventSystem>();
        Canvas = Put<Canvas>("canvas", null);
        Canvas.Camera = Camera;
        Play = new Player(() => Step());
        Step();
    }

    protected Camera Camera { get; }
    protected EventSystem Events { get; }
    protected Canvas Canvas { get; }
    protected Player Play { get; }

    protected static T Put<T>(string name, SceneObject? parent, float x = 0, float y = 0, float width = 100,
        float height = 100)
        where T : Component, new()
    {
        var place = new SceneObject(name, parent, rect: true);
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.SizeDelta = new Vector2(width, height);
        // The component comes last, so it is added to a rectangle that already has its place and
        // size.
        return place.Add<T>();
    }

    /// <summary>A button that writes down what it tells.</summary>
    protected static UIProxyButton PutButton(SceneObject parent, List<EventType> told, float x = 0, float y = 0)
    {
        var button = Put<Image>("button", parent, x, y).Owner.Add<UIProxyButton>();
        button.callback = (e, _, _) =>
        {
            told.Add(e);
            // False does not claim the event, so a press is given up when the finger leaves.
            return false;
        };
        return button;
    }

    /// <summary>
    /// Computed on each read, so it follows a change of resolution.
    /// </summary>
    protected static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);
}
