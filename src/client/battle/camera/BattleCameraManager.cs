using Vantrel.Effects;
using Vantrel.Rig;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Battle;

/// <summary>
/// Decides where a battle is seen from. Each new view takes the next camera of a ring, and the rig blends over to it;
/// openings and scripts lead a manual camera instead. The cameras that draw all hang on the rig.
/// </summary>
public sealed partial class BattleCameraManager : Component
{
    /// <summary>An enemy's zoom rate that leaves the camera where it is.</summary>
    public const int BaseCameraRate = 100;

    /// <summary>Height by width of the screen that everything is laid out for.</summary>
    const float BaseAspect = 16 / 9f;

    /// <summary>What the commands take at the bottom, in widths of the screen.</summary>
    const float PanelHeight = 0.56666666f;

    const float BaseFov = 70, FovGrowth = 0.83907f, TallScreenBias = -0.08f;

    /// <summary>The kind of view that was set last.</summary>
    public enum CameraMode
    {
        None = 0,
        Anim = 1,
        Idle = 2,
        Operation = 3,
        Select = 4,
        Timeline = 5,
        Break = 6,
        Between = 7,
        Access = 8,
        Fixed = 9,
        Free = 10,
    }

    [Authored("between the rig and the cameras")] public Transform ShakeTrans;
    [Authored("shown in place of all that shakes")] public Transform FinishTrans;
    [Authored("one for each layer of units, from the back")] public Camera[] MainCameras = [];
    [Authored] public Camera BgCamera;
    [Authored] public Camera EnvEffectCamera;
    [Authored] public Camera WorldUICamera;
    [Authored] public CameraSetting cameraSetting;
    [Authored] RigDirector director;
    [Authored("named MainVCam1, MainVCam2 …")] VirtualCamera[] virtualCameras = [];
    [Authored("in battles with skill cameras")] CameraLimitSetting enabledUnitCameraLimit;
    [Authored] CameraLimitSetting disabledUnitCameraLimit;

    public bool Paused;

    /// <summary>A forced camera or a boss's is showing.</summary>
    public bool IsEnemySkillCamera;

    public bool BossCameraMode, EnableUnitSkillCamera;

    /// <summary>Backs away from large enemies.</summary>
    public float ZoomRatio = 1;

    public Vector3 StageLimitMin, StageLimitMax;

    readonly StateMachineDelegator state = new();
    ICameraManagerHost manager;
    Camera[] allCameras = [];
    bool finishCamera, hitStop, showCamera = true, showCameraByUI = true;
    float screenOfsBias, usualFov;

    /// <summary>−1 while the manual camera shows.</summary>
    int mainVcamIndex;

    public BattleCameraManager()
    {
        wishes = new(this);
        flight = new(this);
    }

    public CameraShakes Shakes { get; } = new();

    internal FightFrame Frame { get; } = new();

    /// <summary>Of the last update.</summary>
    public float DeltaTime { get; private set; }

    public CameraMode lastCameraMode { get; set; }

    public void Init(ICameraManagerHost host)
    {
        manager = host;
        allCameras = [BgCamera, EnvEffectCamera, .. MainCameras];
        wishes.Clear();
        foreach (var vcam in virtualCameras) vcam.Init(this);
        cinemaTarget.Init(this);
        mainVcamIndex = 0;
        ZoomRatio = 1;
        BossCameraMode = false;
        SetFinishCamera(false);
        ResetBlendSetting();
        InitializeViewport();
        StageCameraLength = anime.FindClip(StageClipName) is { } clip ? clip.Length : 0;
        EnemyCameraLength = 0;
    }

    public void Dispose()
    {
        foreach (var vcam in virtualCameras) vcam.Dispose();
    }

    /// <summary>Once in each frame that has a battle step, before the steps.</summary>
    public void UpdateMe(float deltaTime)
    {
        if (Paused) return;
        Shakes.UpdateMe(ShakeTrans);
        DeltaTime = deltaTime;
        Frame.Pass(deltaTime);
        state.UpdateMe();
    }

    public void HitStop(bool stop) => hitStop = stop;

    /// <summary>The stage takes what the commands leave; a taller screen sees more.</summary>
    public void InitializeViewport()
    {
        var aspect = Math.Max((float)Screen.Height / Screen.Width, BaseAspect);
        var y = PanelHeight / aspect;
        screenOfsBias = aspect - BaseAspect > 1e-6f ? TallScreenBias * aspect / BaseAspect : 0;
        usualFov = BaseFov * MathF.Pow(aspect * (1 - y) / BaseAspect, FovGrowth);
        SetFov(usualFov);
        foreach (var camera in allCameras) SetViewport(camera, y, 1 - y);
        SetViewport(WorldUICamera, y, 1 - y);
        // The rig measures places by a camera on its object; they are meant for the whole screen's shape.
        if (director.Get<Camera>() is { } lens) lens.Aspect = Screen.Aspect;
    }

    public void SetFov(float fov)
    {
        foreach (var camera in allCameras) camera.FieldOfView = fov;
        foreach (var vcam in virtualCameras) vcam.SetFov(fov);
        WorldUICamera.FieldOfView = VirtualAnimeCamera.FieldOfView = fov;
    }

    public static void SetViewport(Camera camera, float y, float height) =>
        camera.Viewport = new Rect(camera.Viewport.XMin, y, camera.Viewport.Width, height);

    public void ShowCamera(bool show)
    {
        showCamera = show;
        ApplyShow();
    }

    public void ShowCameraByUI(bool show)
    {
        showCameraByUI = show;
        ApplyShow();
    }

    /// <param name="useLayer">The highest layer that something is drawn on.</param>
    public void UpdateUseCamera(int useLayer)
    {
        for (var i = 0; i < MainCameras.Length; i++)
            MainCameras[i].Owner.Active = showCamera && showCameraByUI && useLayer >= i + BattleLayers.Unit;
    }

    public Camera GetMainCamera() => MainCameras[0];

    public Camera[] GetMainCameras() => MainCameras;

    public Camera GetBgCamera() => BgCamera;

    public CameraSetting.Setting GetCameraSetting(string? label) => cameraSetting.GetSetting(label);

    public CameraLimitSetting GetUnitCameraLimit() =>
        EnableUnitSkillCamera ? enabledUnitCameraLimit : disabledUnitCameraLimit;

    public CameraLimitSetting GetUnitCameraDefaultLimit() => disabledUnitCameraLimit;

    /// <summary>Where the aim point stands, from the top.</summary>
    public float GetScreenY() => (finishCamera ? 0.5f : cameraSetting.screenY) + screenOfsBias;

    /// <summary>The result's picture leaves no room for the panel.</summary>
    public bool FillsScreen => FinishTrans.Owner.Active;

    public void SetFinishCamera(bool active)
    {
        inLastAttack = false;
        finishCamera = active;
        ShakeTrans.Owner.Active = !active;
        FinishTrans.Owner.Active = active;
    }

    protected override void OnUpdate()
    {
        UpdateZoom(Time.Delta);
    }

    void ApplyShow()
    {
        UpdateUseCamera(BattleLayers.Unit);
        BgCamera.Owner.Active = EnvEffectCamera.Owner.Active = WorldUICamera.Owner.Active = showCamera
            && showCameraByUI;
        if (CommonUIManager.InstanceOrNull != null) CommonUIManager.Instance.BgScreen.EnableCamera = true;
    }

    /// <summary>A locked view: the stack stands still.</summary>
    void StateIdle(Signal signal)
    {
        if (signal == Signal.Execute) UpdateMainVcam();
    }

    void StateMain(Signal signal)
    {
        if (signal == Signal.Enter) useSkillCamera = false;
        if (signal != Signal.Execute) return;
        if (!hitStop) UpdateTimelineStack();
        var isFree = !hitStop && !inLastAttack && !useSkillCamera;
        if (isFree && lastCameraMode != CameraMode.Idle && resetTimer > 0 && --resetTimer == 0) ResetCamera();
        UpdateMainVcam();
        Shakes.StepTimelines();
    }

    void UpdateMainVcam()
    {
        if (mainVcamIndex >= 0) GetMainVcam().UpdateMe(DeltaTime, true, hitStop);
    }
}
