/*
 * Brings a battle stage into a story as its background and steers the cameras on it. LoadModel
 * either borrows a scene that is already loaded or loads one additively; once IsLoading is false,
 * InitCamera prepares it, and UnLoadModel gives it back or unloads it. The follow controller at
 * the end is separate and only remembers a doll's id and the command in charge.
 */
using Tessary.Battle;
using Tessary.Resources;

namespace Ovrane.Pelam;

/// <summary>A story's 3D background, which is one of the battles' stages, and the cameras that look at it.</summary>
public sealed class PelamGraphics3dBgModelController : Component
{
    [Authored("carries the cameras")] Transform mapCameraObj;
    [Authored("clears the picture")] Camera bgCamera;
    [Authored] PostLayer envEffectLayer;
    [Authored] Camera[] cameraList;

    AssetBundleLoadLevelBaseOperation? loadSceneOperation;
    float cameraFov = PelamConstants.CameraFovDefault;
    /// <summary>
    /// Set only for a stage that was already loaded; loadSceneOperation is set only for one loaded
    /// here. At most one of them is present, and that decides how UnLoadModel ends the stage.
    /// </summary>
    BorrowedStage? borrowed;

    /// <summary>0 for none.</summary>
    public int NowBg3dId { get; private set; }

    /// <summary>How often a stage was asked for.</summary>
    public int StageCount { get; private set; }

    public string? LoadSceneName { get; private set; }
    /// <summary>
    /// Also false with no stage or a borrowed one, as neither has an operation.
    /// </summary>
    public bool IsLoading => loadSceneOperation is { IsDone: false };

    /// <summary>
    /// Looked up by name at each use, so no reference to an unloaded scene is held.
    /// </summary>
    Vantrel.Scene? Stage => LoadSceneName is null ? null : Scenes.Find(LoadSceneName);

    /// <summary>In place of the present one, unless it is the same; false when there is no such stage.</summary>
    public bool LoadModel(PelamMaster3DModel? model)
    {
        // Counts requests that fail or repeat the present stage as well.
        StageCount++;
        if (model is { id: > 0 } && model.id == NowBg3dId) return true;
        // Comes before the checks, so a failed request leaves no stage instead of the former one.
        UnLoadModel();
        if (model is not { id: > 0, idName.Length: > 0 }) return false;
        if (!MasterUtil.GetResourceFile(MasterUtil.GetBattleBgMst(model.mstId).RESOURCE_ID, out var scene,
            out var bundle))
            return false;
        NowBg3dId = model.id;
        LoadSceneName = scene;
        // Stage searches by LoadSceneName, which must be set by now. A scene found already is
        // borrowed, not loaded a second time.
        if (Stage is { } battles) borrowed = new(battles);
        else loadSceneOperation = AssetBundleManager.LoadLevelAsync(bundle ?? "", scene, isAdditive: true);
        return true;
    }

    /// <param name="envEffect">With the stage's own weather.</param>
    public void InitCamera(bool envEffect)
    {
        // Does nothing without a stage, so a call made too early has to be repeated.
        if (Stage is not { } stage) return;
        var post = AppManager.Instance.PostProcessController;
        EnableEnvEffectPPS(true);
        // When the scene was loaded, the setting found no layer at work.
        envEffectLayer.Enabled = DataManager.Instance.GraphicSetting.GetBoolValue(ConfigGraphicType.EnablePostEffect);
        post.SettingPostEffectProfile(stage, PostProcessTypes.Adv);
        post.SettingObjectLayer(stage, PelamConstants.ObjectLayer);
        post.ActiveEnvEffect(stage, envEffect);
        BgUtils.HideBgObjects(stage);
        BgUtils.ShowBg(stage);
    }

    public void UnLoadModel()
    {
        borrowed?.Dispose();
        // Only a scene loaded here is unloaded; a borrowed one stays, with its state put back. The
        // name must still be set at this point.
        if (loadSceneOperation is not null) Scenes.Unload(LoadSceneName!);
        loadSceneOperation?.Dispose();
        NowBg3dId = 0;
        LoadSceneName = null;
        borrowed = null;
        loadSceneOperation = null;
    }

    public void ShowBg(bool show)
    {
        if (Stage is { } stage) AppManager.Battles.ShowBackground(stage, show);
    }

    public IReadOnlyList<Camera> GetCameras() => cameraList;
    /// <summary>
    /// The mask has one bit per layer: bit 25 lets the weather's layer through, and 0 lets none.
    /// </summary>
    public void EnableEnvEffectPPS(bool enable) =>
        envEffectLayer.VolumeMask = enable ? 1 << PelamConstants.EnvEffectLayer : 0;
    public void SetCameraBackgroundColor(Color color) => bgCamera.ClearColor = color;
    public Transform GetBgCamera() => mapCameraObj;

    public void SetBgCamera(Vector3 pos, Vector3 rot)
    {
        mapCameraObj.LocalPosition = pos;
        mapCameraObj.LocalAngles = rot;
    }

    /// <summary>
    /// The value before scaling, which differs from the cameras' FieldOfView when the scale isn't
    /// 1.
    /// </summary>
    public float GetBgCameraFov() => cameraFov;

    /// <param name="fov">0 keeps the present one.</param>
    public void SetBgCameraFov(float fov)
    {
        // Kept unscaled, so repeated calls don't multiply the scale. After 70, a call with 0
        // applies 70 again with the scale of that moment.
        if (fov > 0) cameraFov = fov;
        foreach (var camera in cameraList) camera.FieldOfView = cameraFov * CameraFovAdjuster.GetFOVScaleVH();
    }

    public void PlayAnimation(string objName, string animName, float animSpeed)
    {
        // Takes the first animator of that name, inactive objects included; without a stage or a
        // match nothing plays.
        var animator = Stage?.Roots.SelectMany(static root => root.GetAllBelow<Animator>(includeInactive: true))
            .FirstOrDefault(animator => animator.Name == objName);
        if (animator == null) return;
        animator.Enabled = true;
        animator.Speed = animSpeed;
        animator.SetTrigger(animName);
    }

    /// <summary>
    /// Gives the cameras the scaled default before any scenario sets a value.
    /// </summary>
    protected override void OnStart() => SetBgCameraFov(cameraFov);
}

/// <summary>Knows which doll the camera follows, and at whose word.</summary>
public sealed class PelamGraphicsCammeraController
{
    PelamCommandEventBase? leader;
    /// <summary>
    /// 0 for none.
    /// </summary>
    int followId;

    public bool IsFollow => followId != 0;

    public void ResetFollow()
    {
        followId = 0;
        leader = null;
    }

    public void SetFollow(int objectId, PelamCommandEventBase command)
    {
        // The latest command takes over, so IsLedBy turns false for the one before it, which can
        // tell that the camera is no longer its own.
        followId = objectId;
        leader = command;
    }

    /// <summary>
    /// The test of IsFollow keeps an id of 0 from matching when nothing is followed.
    /// </summary>
    public bool IsStillFollow(int objectId) => IsFollow && followId == objectId;
    public bool IsLedBy(PelamCommandEventBase command) => leader == command;
}
