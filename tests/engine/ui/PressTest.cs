namespace Vantrel.Tests;

/// <summary>A canvas that can be touched. Its middle lies at pixel 360, 640.</summary>
public abstract class PressTest : CanvasTest
{
    protected static Vector2 Middle => new(360, 640);
    protected EventSystem Events { get; }
    protected Player Player { get; } = new(static () => Step());

    protected PressTest()
    {
        Events = new SceneObject("events").Add<EventSystem>();
        PressListener.Calls.Clear();
        Step();
    }

    /// <summary>What was heard since the last question.</summary>
    protected static string Heard()
    {
        var calls = string.Join(", ", PressListener.Calls);
        PressListener.Calls.Clear();
        return calls;
    }

    protected static T PutImage<T>(string name, Component parent, float x = 0, float y = 0, float width = 100,
        float height = 100)
        where T : Component, new()
    {
        var image = Put<Image>(name, parent, x, y, width, height);
        return image.Owner.Add<T>();
    }
}
