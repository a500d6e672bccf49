/*
 * Builds small UI trees in code: Open makes the root canvas, Put hangs an object with a rect and
 * one component below a given parent, and Write uses Put for a label.
 */
namespace Vantrel.Tests.Visual;

/// <summary>A canvas over the whole picture, a unit to a pixel, the middle at (0, 0).</summary>
static class Page
{
    public static Canvas Open() => new SceneObject("Page", rect: true).Add<Canvas>();

    /// <summary>
    /// The object is named after its component type, so siblings of one type share a name.
    /// </summary>
    public static T Put<T>(Component parent, float x, float y, float width, float height) where T : Component, new()
    {
        var place = new SceneObject(typeof(T).Name, parent.Owner, rect: true);
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.SizeDelta = new Vector2(width, height);
        return place.Add<T>();
    }

    public static Label Write(Component parent, string text, float x, float y, float width, float height,
        float size = 28)
    {
        var label = Put<Label>(parent, x, y, width, height);
        label.Text = text;
        label.FontSize = size;
        return label;
    }
}
