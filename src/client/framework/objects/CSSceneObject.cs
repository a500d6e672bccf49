using System.Text.RegularExpressions;

namespace Tessary.Common;

public static class CSSceneObject
{
    public static void SetLayerRecursively(this SceneObject target, int layer)
        => target.SetLayer(layer, recursive: true);

    /// <summary>
    /// Calls back for each object, from this one down, whose name matches the regular expression somewhere. Where the
    /// answer is true, what lies below isn't visited.
    /// </summary>
    public static void SetFindRecursively(this SceneObject target, string name, Func<SceneObject, bool> callback)
        => Visit(target, new Regex(name), callback);

    /// <summary>Destroys everything below the object.</summary>
    public static void SetRemoveRecursively(this SceneObject target)
    {
        var children = target.Transform.Children;
        while (children.Count > 0)
        {
            var child = children[0].Owner;
            child.SetRemoveRecursively();
            EngineObject.Destroy(child);
        }
    }

    static void Visit(SceneObject target, Regex name, Func<SceneObject, bool> callback)
    {
        if (name.IsMatch(target.Name) && callback(target)) return;
        foreach (var child in target.Transform.Children.ToArray()) Visit(child.Owner, name, callback);
    }
}
