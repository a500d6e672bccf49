using static Ovrane.Easing;

namespace Tessary.UI.Unit;

/// <summary>
/// The view: dragged and flung within bounds, snapped to either end of its zoom, or led by a camera move.
/// </summary>
public sealed partial class UIUnitAbilityBoard
{
    /// <summary>How far the board is moved, by how much a frame, and how large it is.</summary>
    struct CoordWork
    {
        public Vector2 curPos, curVec;
        public float curScale;
    }

    /// <summary>When two fingers came and went, and how far they had spread by then.</summary>
    struct PinchWork
    {
        public bool isPinching;
        public double pinchStartTime, pinchEndTime;
        public float pinchStartVelocity, pinchEndVelocity;
    }

    /// <param name="moveCurve">Null for an even pace, as the next one.</param>
    record struct CameraMoveParam(Vector2 srcPos, Vector2 dstPos, float srcScale, float dstScale, float Timespan,
        CurveFunction? moveCurve, CurveFunction? scaleCurve)
    {
        public float ElapsedTime;
    }

    const float VectorAdjuster = 3.75f, Glide = 0.9f, ForceFeedBack = 4, DetectMoveThreashold = 0.001f;
    const float PinchVelocityThreshold = 1.7f, SnapTime = 0.5f, ClosestScale = 1.2f, EdgeMargin = 2;
    /// <summary>Of the board, in one of its background.</summary>
    const float PixelsPerUnit = 100;
    const float BgCameraDistance = 10;
    /// <summary>By this share the clock's works move less than its face.</summary>
    const float WorksLag = 0.15f;

    [Authored("how far it can be dragged")] UIRect ViewableRegion;
    [Authored("how far it stays when it is let go")] UIRect MovableRegion;

    CoordWork cw;
    PinchWork pw;
    CameraMoveParam camMP;
    bool isCameraMoveBusy;
    /// <summary>From a pinch until its last finger has gone: lifting that one is no tap.</summary>
    bool hasPinched;
    Vector2 viewableSize, movableSize, screenSize;
    float scaleMin, scaleMax;
    Transform? bgWorks;

    public bool IsBoardMoving { get; private set; }

    static InputAdapter Fingers => CommonUIManager.Instance.InputAdapter;

    public void RequestMoveCamera(Vector2 dstPos, float dstScale, float timespan, CurveFunction? moveCurve,
        CurveFunction? scaleCurve)
    {
        camMP = new(cw.curPos, dstPos, cw.curScale, dstScale, timespan, moveCurve, scaleCurve);
        isCameraMoveBusy = true;
    }

    /// <returns>1 for a quick spread, −1 for a quick pinch, else 0.</returns>
    static int CalcPinchVelocity(in PinchWork pw)
    {
        var seconds = pw.pinchEndTime - pw.pinchStartTime;
        var rate = seconds > 0 ? (pw.pinchEndVelocity - pw.pinchStartVelocity) / seconds : 0;
        return Math.Abs(rate) >= PinchVelocityThreshold ? Math.Sign(rate) : 0;
    }

    void InitCoord()
    {
        FitToScreen();
        cw = new() { curScale = scaleMin };
        pw = default;
        isCameraMoveBusy = false;
        UpdateBoardLogic(true);
    }

    /// <summary>From afar the movable part just fills the screen.</summary>
    void FitToScreen()
    {
        viewableSize = ViewableRegion.SizeDelta;
        movableSize = MovableRegion.SizeDelta;
        screenSize = Owner.Rect.Rect.Size;
        scaleMin = Math.Max(screenSize.X / movableSize.X, screenSize.Y / movableSize.Y);
        scaleMax = Math.Max(scaleMin, ClosestScale);
    }

    void UpdateView(bool takesInput)
    {
        var isLed = isCameraMoveBusy;
        var isResized = screenSize != Owner.Rect.Rect.Size;
        if (isResized) FitToScreen();
        hasPinched = Fingers.IsPinch() || (hasPinched && Fingers.IsTouch());
        if (isLed) UpdateMoveCamera();
        if (takesInput && !isLed) InputBoard();
        else ClearInputBoard();
        UpdateBoardLogic(isLed || isResized);
    }

    void UpdateMoveCamera()
    {
        camMP.ElapsedTime += Time.Delta;
        var t = camMP.Timespan > 0 ? Math.Min(camMP.ElapsedTime / camMP.Timespan, 1) : 1;
        cw.curScale = float.Lerp(camMP.srcScale, camMP.dstScale, camMP.scaleCurve?.Invoke(0, 1, t) ?? t);
        cw.curPos = Vector2.Lerp(camMP.srcPos, camMP.dstPos, camMP.moveCurve?.Invoke(0, 1, t) ?? t);
        isCameraMoveBusy = t < 1;
    }

    /// <summary>The zoom never follows the fingers. A mouse has its wheel in their place.</summary>
    void InputBoard()
    {
        var zoom = Math.Sign(Input.WheelDelta);
        if (Fingers.IsPinch())
        {
            var delta = Fingers.GetPinchDistanceDelta();
            if (!pw.isPinching)
                pw = new() { isPinching = true, pinchStartTime = Time.Real, pinchStartVelocity = delta };
            pw.pinchEndVelocity += delta;
        }
        else if (pw.isPinching)
        {
            pw.isPinching = false;
            pw.pinchEndTime = Time.Real;
            zoom = CalcPinchVelocity(pw);
        }
        if (zoom != 0) RequestMoveCamera(cw.curPos, zoom > 0 ? scaleMax : scaleMin, SnapTime, null, OutCubic);
        cw.curVec = Fingers.IsDrag() ? Fingers.GetTouchPointDelta() * VectorAdjuster : cw.curVec * Glide;
    }

    void ClearInputBoard() => cw.curVec = Vector2.Zero;

    void UpdateBoardLogic(bool isForce)
    {
        cw.curScale = Math.Clamp(cw.curScale, scaleMin, scaleMax);
        var limit = (viewableSize * cw.curScale - screenSize) / 2 - new Vector2(EdgeMargin);
        var rest = (movableSize * cw.curScale - screenSize) / 2;
        var next = Vector2.Clamp(cw.curPos + cw.curVec, -limit, limit);
        cw.curVec = next - cw.curPos;
        for (var axis = 0; axis < 2 && !Fingers.IsTouch(); axis++)
        {
            var beyond = Math.Abs(next[axis]) - rest[axis];
            if (beyond <= 0 || limit[axis] <= rest[axis]) continue;
            var pull = ForceFeedBack * OutCubic(0, 1, beyond / (limit[axis] - rest[axis]));
            next[axis] += cw.curVec[axis] = -Math.Sign(next[axis]) * pull;
        }

        IsBoardMoving = isForce || Math.Max(Math.Abs(cw.curVec.X), Math.Abs(cw.curVec.Y)) >= DetectMoveThreashold;
        if (!IsBoardMoving) return;
        cw.curPos = next;
        PlaceCameras();
    }

    /// <summary>
    /// The background's sees the same part of the board, so its lines lie under the pieces at any size.
    /// </summary>
    void PlaceCameras()
    {
        if (HandleAnchor.LocalScale.X != cw.curScale) HandleAnchor.LocalScale = new(cw.curScale, cw.curScale, 1);
        BoardCamera.OrthographicSize = screenSize.Y / 2;
        BoardCamera.Transform.LocalPosition = new(-cw.curPos, BoardCamera.Transform.LocalPosition.Z);
        if (BgRootObject == null) return;
        var unit = cw.curScale * PixelsPerUnit;
        BgCamera.OrthographicSize = screenSize.Y / 2 / unit;
        BgCamera.Transform.Position = BgRootObject.Position + new Vector3(-cw.curPos / unit, -BgCameraDistance);
        bgWorks.IfExists?.LocalPosition = new(-cw.curPos / unit * WorksLag, 0);
    }
}
