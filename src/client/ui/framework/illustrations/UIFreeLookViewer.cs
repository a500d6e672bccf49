/*
 * Turns touches and the mouse wheel into the axis speeds and field of view of an orbit camera.
 * Setup makes the input adapter and leaves the picture off; Start, which also runs with the
 * component's own start, turns it on and lets UpdateLogic work. Each frame UpdateLogic checks the
 * double tap, then drag, then zoom, and reports a change through the callback. A flag remembers
 * whether the view is still the default one, so a double tap there does nothing.
 */
using Vantrel.Rig;

namespace Tessary.UI.Common;

/// <summary>
/// Lets the player look at a model from all sides: a drag turns around it, a pinch zooms, a double tap leads back. The
/// owner calls <see cref="UpdateLogic"/> every frame.
/// </summary>
public class UIFreeLookViewer : Component
{
    const float DefaultAxisX = -90, DefaultAxisY = 0.5f, DefaultFOV = 30;
    const float DragEndDuration = 0.1f, WheelStep = 0.1f;
    const float AutoRotateSpeed = 0.05f;

    [Authored("circles around the model")] OrbitCamera flCamera;
    [Authored("shows it")] Camera cameraObj;
    [Authored("degrees of view for each unit of a pinch")] public float pinchSpeed = 30;
    [Authored("in degrees")] public float fovMin = 10, fovMax = 45;

    InputAdapter? inputAdapter;
    Tween? releaseTween;
    Action? operateCallback;
    bool isDraging, isStart, isCameraDefault;

    /// <param name="operateCallback">The player has changed the view.</param>
    public void Setup(Action? operateCallback)
    {
        this.operateCallback = operateCallback;
        inputAdapter = new InputAdapter();
        inputAdapter.Init();
        isDraging = isStart = isCameraDefault = false;
        cameraObj.Enabled = false;
        flCamera.Enabled = true;
    }

    public void Start()
    {
        isStart = true;
        cameraObj.Enabled = true;
    }

    /// <summary>
    /// Ends by resetting the view, which also zeroes the turning speed, so StartAutoRotate has to
    /// come after this call.
    /// </summary>
    public void SetTarget(SceneObject target)
    {
        flCamera.LookAt = flCamera.Follow = target.Transform;
        SetDefaultView();
    }

    public void SetDefaultView()
    {
        Input = Vector2.Zero;
        flCamera.Horizontal.Value = DefaultAxisX;
        flCamera.Vertical.Value = DefaultAxisY;
        foreach (var orbit in flCamera.Orbits) orbit.FieldOfView = DefaultFOV;
        isCameraDefault = true;
    }

    /// <summary>Until the player turns it.</summary>
    public void StartAutoRotate() => flCamera.Horizontal.Input = AutoRotateSpeed;

    public void UpdateLogic()
    {
        if (!isStart || inputAdapter is not { } touches) return;
        touches.OnUpdate();
        if (!isCameraDefault && touches.IsDubleTap())
        {
            SetDefaultView();
            operateCallback?.Invoke();
            // The frame that resets the view handles neither drag nor zoom, which would move it
            // off the default again.
            return;
        }
        // A drag sets a speed rather than an angle, negated so that the camera circles against the
        // finger. The first frame without a drag starts the slowdown, once, because Release clears
        // isDraging.
        if (touches.IsDrag()) Turn(-touches.GetTouchPointDelta());
        else if (isDraging) Release();
        // The wheel adds to the pinch: a delta of 1 gives 0.1, which at a pinchSpeed of 30 narrows
        // the view by 3 degrees. The full name is needed because the property Input hides the
        // class here.
        var pinch = (touches.IsPinch() ? touches.GetPinchDistanceDelta() : 0) + Vantrel.Input.WheelDelta * WheelStep;
        if (pinch != 0) Zoom(pinch * pinchSpeed);
        if (touches.IsDrag() || pinch != 0) operateCallback?.Invoke();
    }

    protected override void OnStart() => Start();

    protected override void OnDestroyed() => releaseTween?.Kill();

    /// <summary>How fast the view turns, sideways and upwards.</summary>
    Vector2 Input
    {
        get => new(flCamera.Horizontal.Input, flCamera.Vertical.Input);
        set
        {
            flCamera.Horizontal.Input = value.X;
            flCamera.Vertical.Input = value.Y;
        }
    }

    void Turn(Vector2 input)
    {
        // A slowdown still running from the last drag would keep writing Input and fight the new
        // speed.
        releaseTween?.Kill();
        releaseTween = null;
        Input = input;
        isDraging = true;
        isCameraDefault = false;
    }

    void Release()
    {
        isDraging = false;
        releaseTween = Tweens.To(() => Input, value => Input = value, Vector2.Zero, DragEndDuration).OwnedBy(this);
    }

    void Zoom(float degrees)
    {
        // Positive degrees narrow the view and so enlarge the model. From 30, a zoom of 25 stops
        // at the fovMin of 10. Math.Clamp throws if fovMin is above fovMax.
        foreach (var orbit in flCamera.Orbits)
            orbit.FieldOfView = Math.Clamp(orbit.FieldOfView - degrees, fovMin, fovMax);
        isCameraDefault = false;
    }
}
