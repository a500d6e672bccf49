namespace Ovrane;

public static class EngineHelper
{
    /// <summary>A new object below the parent that holds nothing but the component.</summary>
    public static T CreateCustomComponentInstance<T>(string name, Transform parent) where T : Component, new()
    {
        var component = new SceneObject(name).Add<T>();
        component.Transform.SetParent(parent);
        return component;
    }
}
