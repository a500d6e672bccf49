/*
 * Passes each request on to SceneObject.Copy. A scene object as template returns the new scene
 * object, a component returns a component of its own type, which spares the caller a lookup.
 */
namespace Ovrane;

/// <summary>Copies of templates. Below a parent they keep their local placement unless told otherwise.</summary>
public static class Util
{
    public static SceneObject Instantiate(SceneObject template, Transform? parent = null, bool keepWorld = false)
        => template.Copy(parent, keepWorld);

    /// <summary>
    /// Takes an explicit position and rotation, so there is no keepWorld to choose here.
    /// </summary>
    public static SceneObject Instantiate(SceneObject template, Vector3 position, Quaternion rotation,
        Transform? parent = null)
        => template.Copy(position, rotation, parent);

    public static T Instantiate<T>(T template, Transform? parent = null, bool keepWorld = false) where T : Component
        => SceneObject.Copy(template, parent, keepWorld);

    public static T Instantiate<T>(T template, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : Component
        => SceneObject.Copy(template, position, rotation, parent);
}
