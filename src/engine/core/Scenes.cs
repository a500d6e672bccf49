namespace Vantrel;

/// <summary>The loaded scenes. Loading takes effect at the end of the frame.</summary>
public static class Scenes
{
    static readonly List<Scene> loaded = [];
    static readonly Queue<SceneLoad> loads = new();
    static Scene surviving = new("");

    /// <summary>Asked in order for a scene's template, newest first.</summary>
    public static List<Func<string, SceneTemplate?>> Sources { get; } = [];

    /// <summary>Starts what a scene needs to open without a wait; the load takes effect once that is done.</summary>
    public static Func<string, Operation?>? Prepare { get; set; }

    public static event Action<Scene, bool>? Loaded;

    public static int Count => loaded.Count;

    public static Scene Get(int index) => loaded[index];

    public static Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>Where new top-level objects go.</summary>
    public static Scene Active { get; set; } = new("");

    /// <summary>The listed scenes and the hidden one of the surviving objects.</summary>
    internal static IEnumerable<Scene> All
    {
        get
        {
            for (var i = 0; i < loaded.Count; i++) yield return loaded[i];
            yield return surviving;
        }
    }

    /// <summary>Keeps a top-level object through scene changes.</summary>
    public static void KeepAlive(SceneObject root) => surviving.Adopt(root);

    public static SceneLoad Load(string name, bool additive = false)
    {
        var load = new SceneLoad(name, additive, Prepare?.Invoke(name));
        loads.Enqueue(load);
        return load;
    }

    /// <summary>Destroys the scene's objects. The last scene stays.</summary>
    public static bool Unload(string name)
    {
        if (Find(name) is not { } scene || loaded.Count == 1) return false;
        Remove(scene);
        return true;
    }

    internal static void Step()
    {
        for (var count = loads.Count; count > 0 && loads.Peek().IsPrepared; count--)
        {
            var load = loads.Dequeue();
            var template = FindTemplate(load.SceneName);
            if (template is null) Log.Error($"No scene \"{load.SceneName}\".");
            else Guard.Run($"scene {load.SceneName}", () => Open(template, load.Additive));
            load.Finish();
        }
    }

    static SceneTemplate? FindTemplate(string name)
    {
        for (var i = Sources.Count - 1; i >= 0; i--)
            if (Sources[i](name) is { } template) return template;
        return null;
    }

    static void Open(SceneTemplate template, bool additive)
    {
        if (!additive)
        {
            // The old ones go first, so that a tagged singleton finds no living twin.
            while (loaded.Count > 0) Remove(loaded[^1]);
            Graveyard.Bury();
        }
        var scene = new Scene(template.Name);
        loaded.Add(scene);
        if (!additive) Active = scene;
        var before = Active;
        Active = scene;
        var roots = template.Roots.Select(static root => root.CopyAsTemplate()).ToArray();
        foreach (var root in roots) scene.RootTransforms.Add(root.Transform);
        foreach (var root in roots) root.SetScene(scene);
        foreach (var root in roots) root.CreateAll();
        foreach (var root in roots) root.RefreshActive();
        Active = before;
        Loaded?.Invoke(scene, additive);
    }

    static void Remove(Scene scene)
    {
        scene.Clear();
        loaded.Remove(scene);
    }

    internal static void Reset()
    {
        foreach (var scene in All.ToArray()) scene.Clear();
        Graveyard.Bury();
        loads.Clear();
        loaded.Clear();
        Sources.Clear();
        Loaded = null;
        surviving = new Scene("");
        Active = new Scene("Empty");
        loaded.Add(Active);
    }
}

/// <summary>What a scene is made from: top-level templates in order.</summary>
public sealed class SceneTemplate(string name, IReadOnlyList<SceneObject> roots) : EngineObject
{
    public override string Name { get; set; } = name;

    public IReadOnlyList<SceneObject> Roots { get; } = roots;
}
