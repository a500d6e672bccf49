using Tessary.Resources;

namespace Tessary;

/// <summary>
/// Decides which scenes are loaded. Main scenes form a stack and follow each other by way of the shared scene, which
/// frees memory in between; overlap scenes lie on the main one.
/// </summary>
public sealed partial class SceneController : IDisposable
{
    const string SceneArchive = "scene";

    readonly Stack<SceneTypes> sceneStack = new();
    readonly OrderedDictionary<string, BaseScene> sceneEntityList = new(ParallelSceneMax);
    readonly List<BaseScene> updating = new(ParallelSceneMax);
    readonly Queue<SceneAsyncOperation> waitList = new();
    SceneTypes nextScene = SceneTypes.Invalid;

    public SceneController() => Scenes.Loaded += OnSceneLoaded;

    /// <summary>Called for every scene that was loaded, before its first frame.</summary>
    public Action<Vantrel.Scene>? SceneLoadAction { get; set; }

    public SceneTypes CurrentSceneType => sceneStack.TryPeek(out var top) ? top : SceneTypes.Invalid;

    /// <summary>The former scene is gone, and the next one isn't on its way yet.</summary>
    public bool IsChanging => nextScene != SceneTypes.Invalid;

    public void Dispose() => Scenes.Loaded -= OnSceneLoaded;

    /// <summary>Called once a frame by the application.</summary>
    public void Update()
    {
        // A load that ended early waits for those before it.
        while (waitList.TryPeek(out var first) && first.IsDone)
        {
            waitList.Dequeue();
            first.AssetBundleLoadAsync?.Dispose();
            first.Complete?.Invoke();
        }
        updating.Clear();
        for (var i = 0; i < sceneEntityList.Count; i++) updating.Add(sceneEntityList.GetAt(i).Value);
        foreach (var scene in updating) scene.UpdateSub(Time.Delta);
    }

    public bool IsLoading() => waitList.Count > 0;

    public void PushScene(SceneTypes type, SceneParameters? param, FaderParam? faderParam)
    {
        UnloadSceneLevel();
        sceneStack.Push(type);
        SetArgs(type.ToString(), type, TransitionTypes.Push, param, faderParam);
        SceneTransit(type);
    }

    public void PushSceneWithPop(SceneTypes type, SceneParameters? param, FaderParam? faderParam)
    {
        sceneStack.TryPop(out _);
        PushScene(type, param, faderParam);
    }

    /// <summary>Goes back to the scene below, or else to the substitute, or else home.</summary>
    public void PopScene(SceneParameters? param, SceneTypes substituteScene)
    {
        sceneStack.TryPop(out _);
        var target = sceneStack.Count > 0 ? CurrentSceneType : substituteScene;
        if (target == SceneTypes.Invalid)
        {
            PushScene(SceneTypes.Home, null, null);
            return;
        }
        UnloadSceneLevel();
        SetArgs(target.ToString(), target, TransitionTypes.Pop, param, null);
        SceneTransit(target);
    }

    /// <summary>Cuts the stack back to the scene.</summary>
    /// <param name="sceneChange">Loads it anew, also when it wasn't on the stack.</param>
    public void ShrinkScene(SceneTypes type, SceneParameters? param, FaderParam? faderParam, bool sceneChange)
    {
        if (sceneStack.Contains(type))
        {
            while (CurrentSceneType != type) sceneStack.Pop();
            if (sceneChange) sceneStack.Pop();
        }
        if (type != SceneTypes.Invalid && sceneChange) PushScene(type, param, faderParam);
    }

    public void ShrinkSceneWithPop(SceneTypes type, SceneParameters? param, FaderParam? faderParam, bool sceneChange)
    {
        sceneStack.TryPop(out _);
        ShrinkScene(type, param, faderParam, sceneChange);
    }

    public void ClearSceneStack() => sceneStack.Clear();

    /// <summary>Tears the game down and starts it anew.</summary>
    public void RebootGame()
    {
        // The shared interface lives a few frames longer, and must take no taps in them.
        if (CommonUIManager.IsInstance()) CommonUIManager.Instance.FadeIn(0, null, null, showLoading: false);
        PushScene(SceneTypes.Reboot, null, null);
        Time.Scale = 1;
    }

    /// <summary>Leaves the shared scene for the target of the running change.</summary>
    public void NextScene()
    {
        if (nextScene == SceneTypes.Invalid) return;
        DisposeScene(nameof(SceneTypes.Shared));
        ReleaseArgs(nameof(SceneTypes.Shared));
        LoadSceneLevel(nextScene);
        nextScene = SceneTypes.Invalid;
    }

    /// <summary>Forgets everything. The controller is not used again.</summary>
    public void Clear()
    {
        Dispose();
        sceneNameList.Clear();
        sceneEntityList.Clear();
        ReleaseAllArgs();
        sceneStack.Clear();
        waitList.Clear();
    }

    void SceneTransit(SceneTypes type)
    {
        nextScene = type;
        Scenes.Load(nameof(SceneTypes.Shared));
    }

    void OnSceneLoaded(Vantrel.Scene scene, bool isAdditive)
    {
        SceneLoadAction?.Invoke(scene);
        // The application has the one event system.
        foreach (var root in scene.Roots)
            foreach (var events in root.GetAllBelow<EventSystem>(includeInactive: true)) events.Owner.Active = false;
    }
}
