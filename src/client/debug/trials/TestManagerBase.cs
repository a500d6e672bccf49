using System.Collections;
using Tessary.Scene;
using Vantrel;
using Vantrel.Rendering;

namespace Tessary;

/// <summary>A battle's stage for trials outside of battles.</summary>
static class TestStage
{
    /// <summary>Lays it over the running scene, without its own lights. Nothing happens for an empty name.</summary>
    public static IEnumerator Load(string stageName, string bundleName, SceneTypes parent)
    {
        if (stageName.Length == 0) yield break;
        var scenes = AppManager.Instance.SceneController;
        yield return scenes.PushSceneByOverlap(stageName, bundleName, parent, null, null);
        if (scenes.GetSceneByName(stageName) is not { } stage) yield break;
        Scenes.Active = stage;
        foreach (var root in stage.Roots)
            foreach (var light in root.GetAllBelow<Light>(includeInactive: true)) light.Owner.Active = false;
    }
}

/// <summary>Base of the trials that show something on a stage.</summary>
public abstract class TestManagerBase : Component
{
    [Authored("empty for no stage", Optional = true)] string bgName = "";
    [Authored] string bgBundleName = "stages";

    public bool IsReady { get; private set; }

    /// <summary>The trial's own set-up.</summary>
    protected abstract IEnumerator OnLoadedBg();

    protected override void OnStart() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        AppManager.Create().SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        yield return TestStage.Load(bgName, bgBundleName, SceneTypes.Test);
        yield return OnLoadedBg();
        IsReady = true;
    }
}

/// <summary>A bare stage to try presentations on.</summary>
public sealed class BreakManager : DebugScene
{
    [Authored] string stageName, stageArchive;

    public override SceneTypes GetSceneType() => SceneTypes.BreakTest;

    protected override IEnumerator Prepare() => TestStage.Load(stageName, stageArchive, SceneTypes.BreakTest);
}
