/*
 * Makes a child object named after the component type, gives its rectangle a position and size,
 * and only then adds the component.
 */
namespace Vantrel.Bench;

static class Place
{
    /// <summary>A component on a rectangle of its own.</summary>
    public static T Put<T>(SceneObject parent, float x, float y, float width, float height) where T : Component, new()
    {
        var place = new SceneObject(typeof(T).Name, parent, rect: true);
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.SizeDelta = new Vector2(width, height);
        return place.Add<T>();
    }
}
