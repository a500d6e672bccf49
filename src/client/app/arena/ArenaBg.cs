/*
 * Loads one fixed scenery scene from its archive over the arena and makes it the active scene.
 * Load notes the name when the scene has come, and Unload, which Dispose also calls, pops what was
 * noted.
 */
namespace Tessary.Scene;

/// <summary>Lays the arena's scenery below its scene.</summary>
public sealed class ArenaBg : Component, IDisposable
{
    readonly record struct StreamingInfo(string SceneName, string BundleName);

    static readonly StreamingInfo streamingInfo = new("ot_stage_011", "bg1");

    readonly List<string> loadedScenes = [];

    static SceneController Controller => AppManager.Instance.SceneController;

    public IEnumerator Load()
    {
        var (name, archive) = streamingInfo;
        var load = Controller.PushSceneByOverlap(name, archive, SceneTypes.Arena, null, null);
        while (!load.IsDone) yield return null;
        // If no scene of that name is found, the active scene stays as it was.
        if (Scenes.Find(name) is { } scenery) Scenes.Active = scenery;
        loadedScenes.Add(name);
    }

    public void Unload()
    {
        foreach (var name in loadedScenes) Controller.PopSceneByOverlap(name);
        // Emptied so that a Dispose after an Unload pops nothing twice.
        loadedScenes.Clear();
    }

    public void Dispose() => Unload();
}
