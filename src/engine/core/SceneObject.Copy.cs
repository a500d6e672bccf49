namespace Vantrel;

public sealed partial class SceneObject
{
    /// <summary>
    /// A live copy named "…(Clone)": own active flag and authored members as they stand here, references inside the
    /// tree turned to the copy, run-time state fresh.
    /// </summary>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false)
    {
        var copy = CopyInto(parent, keepWorld);
        copy.BringToLife();
        return copy;
    }

    public SceneObject Copy(Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        var copy = CopyInto(parent, keepWorld: false);
        copy.Transform.Position = position;
        copy.Transform.Rotation = rotation;
        copy.BringToLife();
        return copy;
    }

    SceneObject CopyInto(Transform? parent, bool keepWorld)
    {
        var copy = CopyAsTemplate();
        copy.Name = Name + "(Clone)";
        if (parent != null) copy.Transform.Place(parent, keepWorld);
        else Scenes.Active.Place(copy);
        return copy;
    }

    /// <summary>Copies the whole object and returns the copy's component that matches the given one.</summary>
    public static T Copy<T>(T component, Transform? parent = null, bool keepWorld = false) where T : Component
    {
        var index = component.Owner.components.IndexOf(component);
        return (T)component.Owner.Copy(parent, keepWorld).components[index];
    }

    public static T Copy<T>(T component, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : Component
    {
        var index = component.Owner.components.IndexOf(component);
        return (T)component.Owner.Copy(position, rotation, parent).components[index];
    }

    /// <summary>A copy that isn't live, for use as a template.</summary>
    public SceneObject CopyAsTemplate()
    {
        var map = new CopyMap();
        var copy = CopyShape(map);
        map.FillAll();
        return copy;
    }

    SceneObject CopyShape(CopyMap map)
    {
        var copy = new SceneObject(Name, rect: Transform is UIRect, live: false)
        {
            active = active, Tag = Tag, Layer = Layer,
        };
        Transform.CopyTo(copy.Transform);
        map.Add(this, copy);
        map.Add(Transform, copy.Transform);
        foreach (var component in components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            copy.AttachQuietly(twin);
            map.AddComponent(component, twin);
        }
        foreach (var child in Transform.Children)
            child.Owner.CopyShape(map).Transform.SetParent(copy.Transform, keepWorld: false);
        return copy;
    }
}
