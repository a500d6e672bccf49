namespace Vantrel;

/// <summary>A loaded set of top-level objects.</summary>
public sealed class Scene(string name)
{
    internal List<Transform> RootTransforms { get; } = [];

    public string Name { get; } = name;

    public IEnumerable<SceneObject> Roots
    {
        get
        {
            for (var i = 0; i < RootTransforms.Count; i++) yield return RootTransforms[i].Owner;
        }
    }

    /// <summary>Takes the object out of its place and makes it top-level here.</summary>
    internal void Adopt(SceneObject root)
    {
        Place(root);
        root.BringToLife();
    }

    /// <summary>The same without any created or enabled call.</summary>
    internal void Place(SceneObject root)
    {
        if (!EngineObject.DoesExist(root)) return;
        if (root.Transform.Parent is not null) root.Transform.Place(null, keepWorld: false);
        root.Transform.Detach();
        RootTransforms.Add(root.Transform);
        root.SetScene(this);
    }

    internal void Clear()
    {
        while (RootTransforms.Count > 0) EngineObject.Destroy(RootTransforms[^1].Owner);
    }
}
