namespace Vantrel;

public sealed partial class SceneObject
{
    /// <summary>A component of that type, base type or interface on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T match) return match;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first on this object or below it, parents before children.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsCountedActive) return null;
        if (Get<T>() is { } own) return own;
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.Children[i].Owner.GetBelow<T>(includeInactive) is { } match) return match;
        return null;
    }

    /// <summary>All on this object and below it, parents before children.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, includeInactive);
        return found;
    }

    public void CollectBelow<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsCountedActive) return;
        foreach (var component in components)
            if (component is T match) found.Add(match);
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Children[i].Owner.CollectBelow(found, includeInactive);
    }

    /// <summary>The nearest on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } match) return match;
        return null;
    }

    /// <summary>By a path of names below this object, with "/" and ".."; inactive objects included.</summary>
    public SceneObject? FindBelow(string path) => Transform.Find(path)?.Owner;

    // Templates are never active in the hierarchy, yet callers look through them.
    bool IsCountedActive => IsLive ? ActiveInHierarchy : active;

    /// <summary>An active object by its exact name or path, in all loaded scenes.</summary>
    public static SceneObject? Find(string name)
    {
        var path = name.Trim('/');
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots)
                if (root.FindActive(path) is { } match) return match;
        return null;
    }

    SceneObject? FindActive(string path)
    {
        if (!ActiveInHierarchy) return null;
        if (Name == path) return this;
        if (path.StartsWith(Name + "/", StringComparison.Ordinal)
            && FindBelow(path[(Name.Length + 1)..]) is { ActiveInHierarchy: true } below)
            return below;
        foreach (var child in Transform.Children)
            if (child.Owner.FindActive(path) is { } match) return match;
        return null;
    }

    /// <summary>Active objects with that tag, in scene order.</summary>
    public static List<SceneObject> FindTagged(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots) root.CollectTagged(tag, found);
        return found;
    }

    void CollectTagged(string tag, List<SceneObject> found)
    {
        if (!ActiveInHierarchy) return;
        if (Tag == tag) found.Add(this);
        foreach (var child in Transform.Children) child.Owner.CollectTagged(tag, found);
    }

    /// <summary>The first active component of that type in all loaded scenes.</summary>
    public static T? FindComponent<T>() where T : class
    {
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots)
                if (root.GetBelow<T>() is { } match) return match;
        return null;
    }

    public static List<T> FindComponents<T>() where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots) root.CollectBelow(found);
        return found;
    }
}
