using System.Collections;
using Vantrel;

namespace Tessary.Scene;

/// <summary>Lays the arena's scenery below its scene.</summary>
public sealed class ArenaBg : Component, IDisposable
{
    const string SceneName = "ot_stage_011", BundleName = "bg1";

    readonly List<string> loadedScenes = [];

    static SceneController Controller => AppManager.Instance.SceneController;

    public IEnumerator Load()
    {
        var load = Controller.PushSceneByOverlap(SceneName, BundleName, SceneTypes.Arena, null, null);
        while (!load.IsDone) yield return null;
        if (Scenes.Find(SceneName) is { } scenery) Scenes.Active = scenery;
        loadedScenes.Add(SceneName);
    }

    public void Unload()
    {
        foreach (var name in loadedScenes) Controller.PopSceneByOverlap(name);
        loadedScenes.Clear();
    }

    public void Dispose() => Unload();
}
