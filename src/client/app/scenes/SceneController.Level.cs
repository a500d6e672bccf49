using Tessary.Resources;

namespace Tessary;

/// <summary>The scenes that are loaded together: the main one and those on top of it.</summary>
public sealed partial class SceneController
{
    /// <summary>The main scene first; empty between two main scenes.</summary>
    readonly List<string> sceneNameList = [];

    /// <summary>Takes in the scenes that the program began with.</summary>
    public IEnumerator Initialize()
    {
        for (var i = 0; i < Scenes.Count; i++)
            if (Scenes.Get(i).Name is var name and not nameof(SceneTypes.Shared)) sceneNameList.Add(name);
        yield return null;
    }

    /// <summary>Lays a built-in scene, or one of the archive "scene", on the current one.</summary>
    /// <param name="parentType">The scene that it belongs to.</param>
    public SceneAsyncOperation PushSceneByOverlap(SceneTypes sceneType, SceneTypes parentType, SceneParameters? param,
        FaderParam? faderParam) =>
        PushSceneByOverlap(sceneType.ToString(), null, parentType, param, faderParam);

    public SceneAsyncOperation PushSceneByOverlap(string sceneName, string? bundleName, SceneTypes parentType,
        SceneParameters? param, FaderParam? faderParam)
    {
        var operation = AddScene(sceneName, bundleName ?? SceneArchive);
        SetArgs(sceneName, parentType, TransitionTypes.Overlap, param, faderParam);
        return operation;
    }

    public void PopSceneByOverlap(string sceneName)
    {
        DisposeScene(sceneName);
        RemoveScene(sceneName);
        ReleaseArgs(sceneName);
    }

    /// <summary>Takes off the topmost one; the main scene stays.</summary>
    public void PopSceneByOverlap()
    {
        if (sceneNameList.Count > 1) PopSceneByOverlap(sceneNameList[^1]);
    }

    /// <summary>Takes off all that belong to the scene.</summary>
    public void PopSceneByOverlapBundle(SceneTypes parentType)
    {
        foreach (var name in sceneNameList.ToArray())
            if (GetArgs(name) is { TransitionType: TransitionTypes.Overlap } args && args.PrevSceneType == parentType)
                PopSceneByOverlap(name);
    }

    void LoadSceneLevel(SceneTypes type)
    {
        var name = type.ToString();
        sceneNameList.Add(name);
        Queue(Load(name, SceneUtility.IsResourcesSceneType(type), SceneArchive, isAdditive: false));
    }

    /// <summary>The objects go with the next main scene.</summary>
    void UnloadSceneLevel()
    {
        foreach (var scene in sceneEntityList.Values) scene.Dispose();
        sceneEntityList.Clear();
        sceneNameList.Clear();
        ReleaseAllArgs();
    }

    SceneAsyncOperation AddScene(string name, string archive)
    {
        if (sceneNameList.Count == 0) return new();
        sceneNameList.Add(name);
        return Queue(Load(name, SceneUtility.IsResourcesSceneName(name), archive, isAdditive: true));
    }

    /// <summary>In turn with the loads, so that a scene still on its way leaves, too.</summary>
    void RemoveScene(string name)
    {
        if (sceneNameList.Remove(name)) Queue(new()).OnComplete(() => Scenes.Unload(name));
    }

    static SceneAsyncOperation Load(string name, bool isBuiltIn, string archive, bool isAdditive) => isBuiltIn
        ? new() { SceneLoadAsync = Scenes.Load(name, isAdditive) }
        : new()
        {
            AssetBundleLoadAsync = AssetBundleManager.LoadLevelAsync(archive, name, isAdditive),
            AssetBundleName = archive,
        };

    SceneAsyncOperation Queue(SceneAsyncOperation operation)
    {
        waitList.Enqueue(operation);
        return operation;
    }

    void DisposeScene(string name)
    {
        if (sceneEntityList.Remove(name, out var scene)) scene.Dispose();
    }
}
