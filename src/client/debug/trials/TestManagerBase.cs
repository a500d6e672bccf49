using Tessary.Scene;

namespace Tessary;

/// <summary>
/// A battle's stage for trials outside of battles. It lies over the running scene, without its lights.
/// </summary>
public sealed class TestStage
{
    string loadingStageName = "";
    Vantrel.Scene? currentScene;

    public bool IsLoadingBg { get; private set; }

    static SceneController Controller => AppManager.Instance.SceneController;

    /// <summary>Nothing happens for an empty name.</summary>
    public IEnumerator LoadStage(string stageName, string bundleName, SceneTypes parent)
    {
        if (stageName.Length == 0) yield break;
        loadingStageName = stageName;
        IsLoadingBg = true;
        yield return Controller.PushSceneByOverlap(stageName, bundleName, parent, null, null);
        IsLoadingBg = false;
        if (Controller.GetSceneByName(stageName) is not { } stage) yield break;
        Scenes.Active = stage;
        InitBg(stage);
    }

    /// <summary>Unless it has gone with the scene below it.</summary>
    public void Unload()
    {
        if (currentScene is not null && AppManager.Instance != null
            && Controller.GetSceneByName(loadingStageName) == currentScene)
            Controller.PopSceneByOverlap(loadingStageName);
        currentScene = null;
    }

    void InitBg(Vantrel.Scene stage)
    {
        currentScene = stage;
        foreach (var root in stage.Roots)
            foreach (var light in root.GetAllBelow<Light>(includeInactive: true)) light.Owner.Active = false;
    }
}

/// <summary>Base of the trials that show something on a stage.</summary>
public abstract class TestManagerBase : Component
{
    [Authored("empty for no stage", Optional = true)] string bgName = "";
    [Authored] string bgBundleName = "stages";

    protected readonly MiniStateMachines msm = new();
    readonly TestStage stage = new();

    public bool IsReady { get; private set; }

    /// <summary>The trial's own set-up.</summary>
    protected abstract IEnumerator OnLoadedBg();

    protected override void OnStart() => StartRoutine(Begin());

    protected override void OnUpdate()
    {
        if (IsReady) msm.Update();
    }

    protected override void OnDestroyed() => stage.Unload();

    IEnumerator Begin()
    {
        AppManager.Create().SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        yield return stage.LoadStage(bgName, bgBundleName, SceneTypes.Test);
        yield return OnLoadedBg();
        IsReady = true;
    }
}

/// <summary>Base of the developers' scenes that stand on a stage.</summary>
public abstract class EffectTestManager : DebugScene
{
    [Authored] string stageName;
    [Authored] string stageArchive = "stages";

    readonly TestStage stage = new();

    protected override IEnumerator Prepare() => stage.LoadStage(stageName, stageArchive, GetSceneType());

    protected override void OnDispose() => stage.Unload();
}

/// <summary>A bare stage to try presentations on.</summary>
public sealed class BreakManager : EffectTestManager
{
    public override SceneTypes GetSceneType() => SceneTypes.BreakTest;
}
