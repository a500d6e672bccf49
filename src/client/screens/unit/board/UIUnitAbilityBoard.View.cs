using System.Numerics;
using Ovrane;
using Vantrel;
using static Ovrane.Easing;

namespace Tessary.UI.Unit;

/// <summary>
/// The view: dragged and flung within bounds, snapped to either end of its zoom, or led by a camera move.
/// </summary>
public sealed partial class UIUnitAbilityBoard
{
    /// <param name="MoveCurve">Null for an even pace, as the next one.</param>
    record struct CameraMoveParam(Vector2 SrcPos, Vector2 DstPos, float SrcScale, float DstScale, float Timespan,
        CurveFunction? MoveCurve, CurveFunction? ScaleCurve)
    {
        public float ElapsedTime;
    }

    const float VectorAdjuster = 3.75f, Glide = 0.9f, ForceFeedBack = 4, DetectMoveThreashold = 0.001f;
    const float PinchVelocityThreshold = 1.7f, SnapTime = 0.5f, ClosestScale = 1.2f, EdgeMargin = 2;
    /// <summary>Of the board, in one of its background.</summary>
    const float PixelsPerUnit = 100;
    const float BgCameraDistance = 10;

    [Authored("how far it can be dragged")] UIRect ViewableRegion;
    [Authored("how far it stays when it is let go")] UIRect MovableRegion;

    /// <summary>How far the board is moved, and by how much a frame.</summary>
    Vector2 curPos, curVec;
    Vector2 screenSize;
    float curScale, scaleMin, scaleMax;
    CameraMoveParam? camMP;
    /// <summary>Seconds of the running pinch, and how far its fingers have spread.</summary>
    (float Time, float Spread)? pinch;

    public bool IsBoardMoving { get; private set; }

    static InputAdapter Fingers => CommonUIManager.Instance.InputAdapter;

    public void RequestMoveCamera(Vector2 dstPos, float dstScale, float timespan, CurveFunction? moveCurve,
        CurveFunction? scaleCurve) => camMP = new(curPos, dstPos, curScale, dstScale, timespan, moveCurve, scaleCurve);

    void InitCoord()
    {
        (curPos, curVec, curScale, camMP, pinch) = (Vector2.Zero, Vector2.Zero, 0, null, null);
        UpdateBoardLogic(true);
    }

    void UpdateView(bool takesInput)
    {
        var isLed = UpdateMoveCamera();
        if (takesInput && !isLed) InputBoard();
        else curVec = Vector2.Zero;
        UpdateBoardLogic(isLed || screenSize != Owner.Rect.Rect.Size);
    }

    /// <returns>Whether one runs.</returns>
    bool UpdateMoveCamera()
    {
        if (camMP is not { } move) return false;
        move.ElapsedTime += Time.Delta;
        var t = move.Timespan > 0 ? Math.Min(move.ElapsedTime / move.Timespan, 1) : 1;
        curScale = float.Lerp(move.SrcScale, move.DstScale, move.ScaleCurve?.Invoke(0, 1, t) ?? t);
        curPos = Vector2.Lerp(move.SrcPos, move.DstPos, move.MoveCurve?.Invoke(0, 1, t) ?? t);
        camMP = t < 1 ? move : null;
        return true;
    }

    void InputBoard()
    {
        var zoom = Input.WheelDelta;
        if (Fingers.IsPinch())
            pinch = pinch is var (time, spread)
                ? (time + Time.Delta, spread + Fingers.GetPinchDistanceDelta())
                : (0, 0);
        else if (pinch is var (time, spread))
        {
            if (time > 0 && Math.Abs(spread / time) >= PinchVelocityThreshold) zoom = spread;
            pinch = null;
        }
        if (zoom != 0)
        {
            // What is in the middle stays there.
            var scale = zoom > 0 ? scaleMax : scaleMin;
            RequestMoveCamera(curPos * scale / curScale, scale, SnapTime, OutCubic, OutCubic);
        }
        curVec = Fingers.IsDrag() ? Fingers.GetTouchPointDelta() * VectorAdjuster : curVec * Glide;
    }

    void UpdateBoardLogic(bool isForce)
    {
        screenSize = Owner.Rect.Rect.Size;
        var filling = screenSize / MovableRegion.SizeDelta;
        scaleMin = Math.Max(filling.X, filling.Y);
        scaleMax = Math.Max(scaleMin, ClosestScale);
        curScale = Math.Clamp(curScale, scaleMin, scaleMax);

        var limit = (ViewableRegion.SizeDelta * curScale - screenSize) / 2 - new Vector2(EdgeMargin);
        var rest = (MovableRegion.SizeDelta * curScale - screenSize) / 2;
        var next = Vector2.Clamp(curPos + curVec, -limit, limit);
        curVec = next - curPos;
        for (var axis = 0; axis < 2 && !Fingers.IsTouch(); axis++)
        {
            var beyond = Math.Abs(next[axis]) - rest[axis];
            if (beyond <= 0) continue;
            var pull = ForceFeedBack * OutCubic(0, 1, beyond / (limit[axis] - rest[axis]));
            next[axis] += curVec[axis] = -Math.Sign(next[axis]) * pull;
        }

        IsBoardMoving = isForce || Math.Max(Math.Abs(curVec.X), Math.Abs(curVec.Y)) >= DetectMoveThreashold;
        if (!IsBoardMoving) return;
        curPos = next;
        PlaceCameras();
    }

    /// <summary>
    /// The background's sees the same part of the board, so its lines lie under the pieces at any size.
    /// </summary>
    void PlaceCameras()
    {
        if (HandleAnchor.LocalScale.X != curScale) HandleAnchor.LocalScale = new(curScale, curScale, 1);
        BoardCamera.OrthographicSize = screenSize.Y / 2;
        BoardCamera.Transform.LocalPosition = new(-curPos, BoardCamera.Transform.LocalPosition.Z);
        if (BgRootObject == null) return;
        var unit = curScale * PixelsPerUnit;
        BgCamera.OrthographicSize = screenSize.Y / 2 / unit;
        BgCamera.Transform.Position = BgRootObject.Position + new Vector3(-curPos / unit, -BgCameraDistance);
    }
}
