namespace Tessary;

/// <summary>The running scenes, and what each was told when it was entered.</summary>
public sealed partial class SceneController
{
    const int ParallelSceneMax = 8;

    readonly ObjectPool<SceneArguments> sceneArgsPool = new(ParallelSceneMax, static () => new SceneArguments());
    readonly Dictionary<string, ObjectPool<SceneArguments>.ObjectBag> sceneArgsIndexes = new(ParallelSceneMax);

    /// <summary>Called by each scene in its first frame.</summary>
    public void RegisterScene(BaseScene scene)
    {
        var name = scene.GetSceneType().ToString();
        sceneEntityList[name] = scene;
        scene.SceneArgs = GetArgs(name);
    }

    /// <summary>A scene that nobody gave any gets blank ones.</summary>
    public SceneArguments GetArgs(string name) => sceneArgsIndexes.TryGetValue(name, out var bag)
        ? bag.Obj
        : SetArgs(name, SceneTypes.Invalid, TransitionTypes.Invalid, null, null);

    public SceneArguments SetArgs(string name, SceneTypes type, TransitionTypes trans, SceneParameters? param,
        FaderParam? faderParam)
    {
        if (!sceneArgsIndexes.TryGetValue(name, out var bag))
        {
            sceneArgsPool.TryAlloc(out bag);
            sceneArgsIndexes.Add(name, bag);
        }
        bag.Obj.Set(trans, type, param, faderParam);
        return bag.Obj;
    }

    public void ReleaseArgs(string name)
    {
        if (sceneArgsIndexes.Remove(name, out var bag)) sceneArgsPool.Free(bag);
    }

    public void OverwritteArgsParameter(SceneTypes type, SceneParameters? param) =>
        GetArgs(type.ToString()).Parameters = param;

    /// <summary>The scene that an overlap lies on.</summary>
    public SceneTypes GetSceneTypeByName(string name) => GetArgs(name).PrevSceneType;

    public BaseScene? GetEntityScene(SceneTypes type) => GetEntityScene(type.ToString());

    public BaseScene? GetEntityScene(string name) => sceneEntityList.GetValueOrDefault(name);

    public IReadOnlyDictionary<string, BaseScene> GetEntityScenes() => sceneEntityList;

    /// <summary>The one on top of the stack, or else the one whose objects are in front.</summary>
    public BaseScene? GetCurrentScene()
    {
        var current = GetEntityScene(CurrentSceneType);
        return current != null ? current : GetEntityScene(Scenes.Active.Name);
    }

    public Vantrel.Scene? GetSceneByName(string sceneName) => Scenes.Find(sceneName);

    /// <summary>The first on a top-level object of any loaded scene.</summary>
    public T? GetScene<T>() where T : class
    {
        for (var i = 0; i < Scenes.Count; i++)
            foreach (var root in Scenes.Get(i).Roots)
                if (root.Get<T>() is { } found) return found;
        return null;
    }

    void ReleaseAllArgs()
    {
        foreach (var bag in sceneArgsIndexes.Values) sceneArgsPool.Free(bag);
        sceneArgsIndexes.Clear();
    }
}
