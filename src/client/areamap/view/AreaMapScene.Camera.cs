using Tessary.AreaMap;

namespace Tessary.Scene;

/// <summary>The camera keeps its distance from an aim on the ground, which follows the scroll view.</summary>
public sealed partial class AreaMapScene
{
    public enum ViewMode
    {
        /// <summary>Close and tilted.</summary>
        Area = 0,

        /// <summary>Far, and straight down.</summary>
        Mid = 1,
    }

    /// <param name="cameraHeight">From the aim, along the view.</param>
    /// <param name="flare">How strong the lens flare is.</param>
    readonly record struct Pose(float pitch, float cameraHeight, float flare)
    {
        public Pose Toward(Pose end, float share) => new(float.Lerp(pitch, end.pitch, share),
            float.Lerp(cameraHeight, end.cameraHeight, share), float.Lerp(flare, end.flare, share));
    }

    const float InterpTime = 0.5f, cameraDuration = 0.5f, scaleLimit = 0.5f, MidScale = 3, AimShiftPerDegree = 0.0885f;

    /// <summary>A second: the small steps of a touchpad add up, but not for ever.</summary>
    const float ScaleLossRate = 1;

    /// <summary>The close view's distance shrinks with its pitch, from 0° to 45°.</summary>
    const float FlatDistance = 4.13f, SteepDistance = 1.5f, SteepPitch = 45;

    /// <summary>Without areas, the scrolling ends this softly.</summary>
    const float FullScrollDecay = 3;

    /// <summary>Of the close view, in whole degrees from straight down.</summary>
    float viewPitch = 20;

    Rect areaRect;
    Vector2 areaDecay;

    /// <summary>From the content's position to the aim.</summary>
    Vector2 cameraOfs;

    Pose pose, startParam, endParam;

    float interpElapsed, scaleFactor, defView;
    bool IsCameraAdjust = true, interpAnim, enableWorldView;
    Vector3 cameraPos;

    public ViewMode viewMode { get; private set; }

    /// <summary>The place in the middle of the view.</summary>
    public Vector2 Aim => scrollRect.ShownPosition + cameraOfs;

    /// <summary>Nothing lies over the map, and nothing holds its camera.</summary>
    bool isWorldView => enableWorldView && conquerDialog == null && isEnableTap && IsCameraAdjust && scrollRect.Enabled
        && Pages.GetPageStackCount() == 0 && !Common.WindowManager.IsRegistered();

    public static float ViewModeToScale(ViewMode mode) => mode == ViewMode.Mid ? MidScale : 1;

    /// <summary>Puts the middle of the view there, as far as it can be scrolled.</summary>
    public void LookAt(Vector2 place) => scrollRect.SetContentPosition(CalcContentPos(place));

    public void SetViewMode(ViewMode newMode, bool forced)
    {
        if (newMode == viewMode && !forced) return;
        viewMode = newMode;
        var isClose = newMode == ViewMode.Area;
        bg.SetShrinkMode(!isClose);
        ApplyCameraPitchAndHeight(InterpTime);
        scrollRect.SetScrollScale(ViewModeToScale(newMode));
        dotRoot.Owner.Active = isClose;
        foreach (var icon in iconGroups) icon.ShowMapName(isClose);
        foreach (var facility in facilityGroups) facility.ShowMapName(isClose);
    }

    public void SetViewPitch(float pitch)
    {
        if (MathF.Floor(pitch) == viewPitch) return;
        viewPitch = MathF.Floor(pitch);
        ApplyCameraPitchAndHeight(0);
    }

    Vector2 CalcContentPos(Vector2 place) => place - cameraOfs;

    Tween GlideTo(Vector2 place, float seconds) =>
        Tweens.To(scrollRect.GetContentPos, scrollRect.SetContentPosition, CalcContentPos(place), seconds)
            .OwnedBy(this);

    /// <summary>The first area bounds the scrolling, and each that the player has reached widens it.</summary>
    void SetupScrollRect()
    {
        var areas = areaMapData.areaInfos.Where(static (area, index) => index == 0 || area.enabled).ToList();
        if (areas.Count > 0)
        {
            var min = areas.Select(static area => area.Box.Min).Aggregate(Vector2.Min);
            areaRect = new Rect(min, areas.Select(static area => area.Box.Max).Aggregate(Vector2.Max) - min);
            areaDecay = areas.Select(static area => area.Decay * AreaMapObjBase.PosScale).Aggregate(Vector2.Max);
        }
        else
        {
            areaDecay = new Vector2(FullScrollDecay);
            var size = AreaMapBg.areaSize / 2 + areaDecay;
            areaRect = new Rect(-AreaMapBg.cameraOfs - size / 2, size);
        }
        scrollRect.FitViewportSizeToCamera(mapView);
    }

    /// <param name="interpTime">0 for at once.</param>
    void ApplyCameraPitchAndHeight(float interpTime)
    {
        var steepness = Math.Clamp(viewPitch / SteepPitch, 0, 1);
        var distance = float.Lerp(FlatDistance, SteepDistance, steepness) * ViewModeToScale(viewMode);
        startParam = pose;
        endParam = viewMode == ViewMode.Area ? new(viewPitch, distance, 1) : new(0, distance, 0);
        interpAnim = interpTime > 0;
        interpElapsed = 0;
        if (!interpAnim) ApplyHeight(1);
    }

    void UpdateInterpHeight()
    {
        interpElapsed += Time.Delta;
        interpAnim = interpElapsed < InterpTime;
        ApplyHeight(Ease.OutCubic.Bend(Math.Min(interpElapsed / InterpTime, 1)));
    }

    void ApplyHeight(float share)
    {
        pose = startParam.Toward(endParam, share);
        var pitch = pose.pitch;
        SetCameraOfs(pitch);
        mapView.Transform.LocalAngles = AnglesAt(pitch);
        // The range depends on the camera's height, and the camera's place on the range.
        AdjustMapCamera();
        scrollRect.CalcFrustum(mapView, pitch, areaRect, areaDecay);
        AdjustMapCamera();
        UpdateIconAngle(pitch);
        SetLensflareLevel(pose.flare);
    }

    void SetCameraOfs(float pitch) => cameraOfs = areaRect.Center - new Vector2(0, AimShiftPerDegree * pitch);

    /// <summary>They face the camera.</summary>
    void UpdateIconAngle(float pitch)
    {
        foreach (var icon in iconGroups) icon.Transform.LocalAngles = new Vector3(-pitch, 0, 0);
        foreach (var facility in facilityGroups) facility.Transform.LocalAngles = new Vector3(-pitch, 0, 0);
    }

    static Vector3 AnglesAt(float pitch) => new(90 - pitch, 0, 0);

    void AdjustMapCamera()
    {
        var camera = mapView.Transform;
        if (IsCameraAdjust) camera.Position = new Vector3(Aim.X, 0, Aim.Y) - camera.Forward * pose.cameraHeight;
    }

    /// <summary>Spread fingers and the wheel turned up bring the map close; a double tap changes the view.</summary>
    void UpdateViewMode()
    {
        var input = Common.InputAdapter;
        var turned = input.IsPinch() ? input.GetPinchDistanceDelta() : Input.WheelDelta;
        scaleFactor = turned != 0 || input.IsPinch() ? scaleFactor + turned
            : MathF.CopySign(Math.Max(Math.Abs(scaleFactor) - ScaleLossRate * Time.UnscaledDelta, 0), scaleFactor);
        var isTurned = Math.Abs(scaleFactor) > scaleLimit;
        var wanted = isTurned ? scaleFactor > 0 ? ViewMode.Area : ViewMode.Mid
            : input.IsPinch() || !input.IsDubleTap() || IsCovered ? viewMode
            : viewMode == ViewMode.Area ? ViewMode.Mid : ViewMode.Area;
        if (isTurned) scaleFactor = 0;
        if (wanted != viewMode && isWorldView) SetViewMode(wanted, forced: false);
    }

    /// <summary>Takes the camera from the finger and closes in on a thing, also from the far view.</summary>
    Sequence ZoomOn(Component thing, float fieldOfView)
    {
        HoldTouches(true);
        if (interpAnim) ApplyCameraPitchAndHeight(0);
        var camera = mapView.Transform;
        IsCameraAdjust = false;
        defView = mapView.FieldOfView;
        cameraPos = camera.Position;
        var look = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(AnglesAt(viewPitch)));
        var place = thing.Transform.ToWorld(thing.Get<Collider>()!.Center)
            - look * pose.cameraHeight / ViewModeToScale(viewMode);
        return new Sequence().OwnedBy(this)
            .Append(mapView.FieldOfViewTo(fieldOfView, cameraDuration).With(Ease.OutQuint))
            .Join(camera.MoveWorldTo(place, cameraDuration).With(Ease.OutQuint))
            .Join(Tilt(pose.pitch, viewPitch).With(Ease.OutQuint));
    }

    Sequence CameraBack() => new Sequence().OwnedBy(this)
        .Append(mapView.FieldOfViewTo(defView, cameraDuration))
        .Join(mapView.Transform.MoveWorldTo(cameraPos, cameraDuration))
        .Join(Tilt(viewPitch, pose.pitch))
        .Append(() => IsCameraAdjust = true);

    Tween Tilt(float from, float to) =>
        Tweens.To(() => from, pitch => mapView.Transform.LocalAngles = AnglesAt(pitch), to, cameraDuration);
}
