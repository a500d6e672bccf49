/*
 * Extension methods that test for, add and destroy components by type. The forms on a Component
 * act on its owner, so they reach the components beside it as well as itself.
 */
namespace Tessary.Common;

public static class CSComponent
{
    public static bool HasComponent<T>(this SceneObject target) where T : class => target.Get<T>() is not null;

    public static bool HasComponent<T>(this Component target) where T : class => target.Owner.HasComponent<T>();

    /// <summary>Adds the component when the object has none.</summary>
    public static T SafeGetComponent<T>(this SceneObject target) where T : Component, new() => target.GetOrAdd<T>();

    public static T SafeGetComponent<T>(this Component target) where T : Component, new() => target.Owner.GetOrAdd<T>();

    public static void RemoveComponent<T>(this SceneObject target) where T : Component
        => EngineObject.Destroy(target.Get<T>());

    public static void RemoveComponent<T>(this Component target) where T : Component
        => target.Owner.RemoveComponent<T>();

    /// <summary>
    /// Looks again after each Destroy until Get finds nothing, so the loop relies on a destroyed
    /// component no longer being found by the next Get.
    /// </summary>
    public static void RemoveComponents<T>(this SceneObject target) where T : Component
    {
        while (target.Get<T>() is { } component) EngineObject.Destroy(component);
    }

    public static void RemoveComponents<T>(this Component target) where T : Component
        => target.Owner.RemoveComponents<T>();
}
