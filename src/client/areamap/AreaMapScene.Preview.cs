/*
 * Films the battle stage of the chosen dungeon into the picture of the quest list. The wish lives
 * in previewDungeonId: OnPreview sets it, OrderPreviewMapUnload clears it, and the coroutines
 * compare it with the dungeon they are working on. A single loop, guarded by isPreviewRunning,
 * loads a stage, shows it, waits until it is no longer wanted and takes it down before it turns to
 * the next. So stages never overlap, however fast the player switches.
 */
using Vantrel.Rig;

namespace Tessary.Scene;

/// <summary>A camera travels over the dungeon's battle stage, for the picture in its list of quests.</summary>
public sealed partial class AreaMapScene
{
    const string PreviewGroup = "preview_map";
    const float PreviewDelay = 0.7f, PreviewFade = 1;
    const int PreviewHeight = 256;

    [Authored("off, with its camera")] RigDirector mapPreviewCamera;
    [Authored] UIDynamicRenderTexture renderMap;

    /// <summary>The dungeon whose stage is wanted; 0 for none.</summary>
    int previewDungeonId;

    bool isPreviewRunning;
    SceneObject? playableObject;

    /// <summary>Switches off a loaded scene's cameras, and its lights unless told to ignore them.</summary>
    public static void HideBgObjects(Vantrel.Scene scene, bool ignoreLight)
    {
        // The whole object that carries the camera or light goes off, and with it whatever else
        // hangs on it.
        foreach (var root in scene.Roots)
        {
            foreach (var camera in root.GetAllBelow<Camera>()) camera.Owner.Active = false;
            if (ignoreLight) continue;
            foreach (var light in root.GetAllBelow<Light>()) light.Owner.Active = false;
        }
    }

    void OnPreview()
    {
        previewDungeonId = selectedIconGroup.Id;
        // A loop that is already running notices the new id by itself.
        if (!isPreviewRunning) StartRoutine(UpdatePreviewMap());
    }

    void OrderPreviewMapUnload() => previewDungeonId = 0;

    /// <summary>A stage that is loading has to arrive before it can go, and the next one come.</summary>
    IEnumerator UpdatePreviewMap()
    {
        isPreviewRunning = true;
        while (previewDungeonId != 0)
        {
            yield return Wait.Seconds(PreviewDelay);
            // The id is read after the delay, so quick changes cost no loading: going from dungeon
            // 5 to 8 during the wait loads only 8. If the wish was withdrawn meanwhile, the loop
            // ends.
            if (previewDungeonId != 0 && Active) yield return Preview(previewDungeonId);
        }
        isPreviewRunning = false;
    }

    IEnumerator Preview(int dungeonId)
    {
        var scenes = AppManager.Instance.SceneController;
        var groups = AppManager.Instance.ResourceGroupManager;
        var stage = MasterUtil.GetBattleBgMst(MasterUtil.GetDungeonMst(dungeonId).BATTLE_BG_ID);
        // Without both files there is nothing to film. The wait keeps the outer loop from trying
        // the same dungeon again after each delay.
        if (!MasterUtil.GetResourceFile(stage.RESOURCE_ID, out var previewMapName, out var stageArchive)
            || !MasterUtil.GetResourceFile(stage.DETAIL_CAMERA_RESOURCE_ID, out var camName, out var camArchive))
        {
            while (previewDungeonId == dungeonId) yield return null;
            yield break;
        }
        groups.Add(PreviewGroup, camArchive!, camName, typeof(SceneObject));
        // Started before the stage and awaited after it, so that both load side by side.
        var assetOperation = groups.LoadGroupAsync(PreviewGroup);
        yield return scenes.PushSceneByOverlap(previewMapName, stageArchive, SceneTypes.AreaMap, null, null);
        yield return assetOperation;
        // The wish may have changed during loading. Then nothing is shown, but the stage still
        // goes through the unloading below.
        if (previewDungeonId == dungeonId && Scenes.Find(previewMapName) is { } loaded
            && assetOperation?.GetAsset<SceneObject>(camArchive!, camName) is { Exists: true } rig)
            PreviewMapOnLoad(loaded, rig);
        while (previewDungeonId == dungeonId) yield return null;
        PreviewMapUnload(previewMapName);
    }

    void PreviewMapOnLoad(Vantrel.Scene stage, SceneObject rig)
    {
        HideBgObjects(stage, ignoreLight: false);
        SwitchOffVignettes();
        var picture = questSelectPage.RenderMap();
        mapPreviewCamera.Owner.Active = true;
        playableObject = rig.Copy(Transform);
        if (playableObject.Get<Director>() is { } playableDirector)
        {
            // The rig's camera track has no camera of this scene until it is bound here, which has
            // to happen before the playback starts.
            playableDirector.Outputs.FirstOrDefault(static output => output.Track is CameraTrack)?.Binding =
                mapPreviewCamera;
            playableDirector.Play();
        }
        var frame = picture.Owner.Rect;
        // At most 256 high, and less on a smaller screen. The frame gives the proportions: 300 by
        // 150 makes a ratio of 2.
        picture.Texture = renderMap.Create("BattleMap", Math.Min(PreviewHeight, Screen.Height),
            frame.Width / frame.Height, pot: false, low: false);
        renderMap.AttachRenderTex(mapPreviewCamera.Get<Camera>()!);
        // Starts invisible, so the stage fades in.
        picture.Color = Color.White with { A = 0 };
        picture.FadeTo(1, PreviewFade);
    }

    /// <summary>Dark corners don't suit so small a picture. Profiles are shared, so each volume gets its own.</summary>
    static void SwitchOffVignettes()
    {
        // Looks through the volumes that are found, not just those of the stage. FindAll makes a
        // new list, so the shared profile keeps its vignette.
        foreach (var volume in SceneObject.FindComponents<PostVolume>())
            if (volume.Profile is { Exists: true } shared && shared.Find<Vignette>() != null)
                volume.Profile = new() { Effects = shared.Effects.FindAll(static effect => effect is not Vignette) };
    }

    void PreviewMapUnload(string previewMapName)
    {
        PreviewMapUnloadAssets();
        // The overlapping scene is popped only while this one is active; the assets are dropped
        // either way.
        if (Active) AppManager.Instance.SceneController.PopSceneByOverlap(previewMapName);
    }

    /// <summary>
    /// Runs on disposal too, perhaps with no preview ever made. The group is removed in any case,
    /// and the rest is skipped without a rig.
    /// </summary>
    void PreviewMapUnloadAssets()
    {
        AppManager.Instance.ResourceGroupManager.RemoveGroup(PreviewGroup);
        if (playableObject == null) return;
        Destroy(playableObject);
        renderMap.DetachRenderTex();
        mapPreviewCamera.Owner.Active = false;
    }
}
