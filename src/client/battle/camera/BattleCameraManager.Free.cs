/*
 * Lets a viewer drag and zoom the camera within limits drawn from the stage. SetFreeCamera takes
 * over the current view and sets the Free mode, without which the other entry points do nothing.
 * Each drag or zoom then goes through MoveFreeCamera, which works out the wanted aim and body,
 * eases the kept ones towards them and hands the result to the main camera.
 */
namespace Tessary.Battle;

/// <summary>Whoever watches a replay may move the camera over the stage.</summary>
public sealed partial class BattleCameraManager
{
    const float freeZoomMin = 0.5f, freeZoomMax = 1.5f;
    const float freeAimNearY = 2, freeAimFarY = 0.5f, freeBodyOfsNearY = 0, freeBodyOfsFarY = 8;

    /// <summary>The camera eases out of the view that it had; after this much of a way it obeys exactly.</summary>
    const float freeMaxMilage = 80;

    const float ZoomMilage = 7, FreeMarginX = 1, FreeMarginBack = 13;

    static readonly Vector3 FreeBodyOfs = new(0, 2, -15);

    /// <summary>Where over the stage it aims, 0 to 1.</summary>
    Vector2 normalizedPosition;

    Vector3 freeBodyPos, freeBodyOfs, freeAimPos;
    float freeMilage, freeZoom = 1;

    public float FreeLimitMinX() => StageLimitMin.X - FreeMarginX;

    public float FreeLimitMaxX() => StageLimitMax.X + FreeMarginX;

    public float FreeLimitMinZ() => StageLimitMin.Z;

    public float FreeLimitMaxZ() => StageLimitMax.Z - FreeMarginBack;

    /// <summary>
    /// Raising inLastAttack with lockedPuid 0 keeps skill timelines that have a puid from taking
    /// the view. The old view is read first, as the easing starts from it, and the mode is set
    /// before the move, which would otherwise return at once.
    /// </summary>
    public void SetFreeCamera()
    {
        (freeMilage, freeZoom, inLastAttack, lockedPuid) = (0, 1, true, 0);
        (_, freeAimPos, freeBodyPos) = ReadCamera();
        // Nothing moves by itself meanwhile.
        state.Transition(null);
        useSkillCamera = false;
        CalcNormalizedPosition(freeBodyPos);
        GetMainVcam().SetFreeParam();
        lastCameraMode = CameraMode.Free;
        MoveFreeCamera(Vector2.Zero);
    }

    public void MoveFreeCamera(Vector2 screenDelta)
    {
        if (lastCameraMode != CameraMode.Free) return;
        // The drag is subtracted, so the aim goes against it, and a wider zoom covers more ground
        // for the same drag.
        normalizedPosition = Vector2.Clamp(normalizedPosition - screenDelta * freeZoom, Vector2.Zero, Vector2.One);
        var far = BoxStep(freeZoomMin, freeZoomMax, freeZoom);
        var aim = new Vector3(
            float.Lerp(FreeLimitMinX(), FreeLimitMaxX(), normalizedPosition.X),
            float.Lerp(freeAimNearY, freeAimFarY, far),
            float.Lerp(FreeLimitMinZ(), FreeLimitMaxZ(), normalizedPosition.Y));
        var body = aim + FreeBodyOfs + Vector3.UnitY * float.Lerp(freeBodyOfsNearY, freeBodyOfsFarY, far);
        // The gap still left counts as way, so calls without a drag also bring the camera closer.
        // From 20 away the first call follows by 20 / 80, a quarter, leaving 15.
        if (freeMilage < freeMaxMilage) freeMilage += Vector3.Distance(freeBodyPos, body);
        var follow = Math.Min(freeMilage / freeMaxMilage, 1);
        freeAimPos = Vector3.Lerp(freeAimPos, aim, follow);
        freeBodyPos = Vector3.Lerp(freeBodyPos, body, follow);
        freeBodyOfs = freeBodyPos - freeAimPos;
        ApplyFreePosition();
    }

    public void ZoomFreeCamera(float delta)
    {
        if (lastCameraMode != CameraMode.Free) return;
        freeZoom = Math.Clamp(freeZoom - delta, freeZoomMin, freeZoomMax);
        if (freeMilage < freeMaxMilage) freeMilage += Math.Abs(delta) * ZoomMilage;
        MoveFreeCamera(Vector2.Zero);
    }

    public void ResetFreeCamera(bool resetCamera)
    {
        if (lastCameraMode != CameraMode.Free) return;
        inLastAttack = false;
        if (resetCamera) ResetCamera();
    }

    /// <summary>
    /// The kept body is that of zoom 1; zoom scales only the offset shown.
    /// </summary>
    void ApplyFreePosition() => GetMainVcam().SetFreePosition(freeAimPos + freeBodyOfs * freeZoom, freeAimPos);

    /// <summary>
    /// Takes the aim to be 15 ahead of the body in Z; outside the limits it starts at the edge.
    /// </summary>
    void CalcNormalizedPosition(Vector3 bodyPos) => normalizedPosition = new(
        BoxStep(FreeLimitMinX(), FreeLimitMaxX(), bodyPos.X),
        BoxStep(FreeLimitMinZ(), FreeLimitMaxZ(), bodyPos.Z - FreeBodyOfs.Z));
}
