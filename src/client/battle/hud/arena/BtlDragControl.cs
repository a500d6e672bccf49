/*
 * Turns touches into moves of the free camera during a replay. Setup stores a callback and leaves
 * control off; a drag inside the rectangle then invokes that callback, and the camera obeys once
 * StartControl has been called. OnUpdate polls the input adapter made in OnStart, and EndControl
 * stops both drag and glide.
 */
namespace Tessary.Battle.UI;

/// <summary>In a replay, a drag over its rectangle moves the camera and a pinch zooms it.</summary>
public sealed class BtlDragControl : Component
{
    const float ZoomScale = 1.5f, DragScaleX = 1.25f, DragScaleY = 2.5f;

    /// <summary>Seconds before a touch is a drag, and those that the camera glides on after it.</summary>
    const float DragDelay = 0.16f, DragDuration = 0.1f;

    InputAdapter? inputAdapter;
    Action<bool>? dragCallback;
    bool isEnabled, isDragging;
    Vector2 touchPos, tweenVector;
    float glideLeft;

    static BattleCameraManager CameraMng => BattleManager.Instance.CameraMng;

    /// <summary>The callback is asked, with false, to free the camera.</summary>
    public void Setup(Action<bool> callback) => (dragCallback, isEnabled) = (callback, false);

    public void StartControl() => isEnabled = true;

    /// <returns>It had the camera.</returns>
    public bool EndControl()
    {
        var wasEnabled = isEnabled;
        (isEnabled, isDragging, glideLeft) = (false, false, 0);
        return wasEnabled;
    }

    public bool IsEnabled() => isEnabled;

    public bool IsInRect(Vector2 screenPos) => UIBase.IsInRect(screenPos, this);

    /// <summary>
    /// Dividing by the screen size makes a drag independent of resolution: 192 pixels on a width of
    /// 1920 give 0.125.
    /// </summary>
    public static void UpdateDrag(Vector2 delta) =>
        CameraMng.MoveFreeCamera(delta * new Vector2(DragScaleX / Screen.Width, DragScaleY / Screen.Height));

    public static void UpdatePinch(float delta) => CameraMng.ZoomFreeCamera(delta * ZoomScale);

    protected override void OnStart()
    {
        inputAdapter = new();
        inputAdapter.Init();
        inputAdapter.dragDelayTime = DragDelay;
    }

    protected override void OnDestroyed() => inputAdapter?.Destory();

    protected override void OnUpdate()
    {
        if (inputAdapter is not { } input) return;
        input.OnUpdate();
        if (!isDragging && input.IsDrag())
        {
            touchPos = input.GetTouchPoint();
            if (!IsInRect(touchPos)) return;
            if (!isEnabled) dragCallback?.Invoke(false);
        }
        // isEnabled is read again because the callback may just have led to StartControl.
        if (!isEnabled || input.IsDubleTap()) return;
        isDragging = input.IsDrag();
        // The whole right-hand tuple is evaluated before anything is assigned, so the difference
        // still uses the previous touchPos.
        if (isDragging)
        {
            (tweenVector, touchPos, glideLeft) =
                (input.GetTouchPoint() - touchPos, input.GetTouchPoint(), DragDuration);
            UpdateDrag(tweenVector);
            return;
        }
        // The last movement fades out: with 0.05 s of 0.1 left, the in-quad curve gives a quarter
        // of it.
        if ((glideLeft -= Time.UnscaledDelta) > 0)
            UpdateDrag(tweenVector * Easing.InQuad(0, 1, glideLeft / DragDuration));
        if (input.IsPinch()) UpdatePinch(input.GetPinchDistanceDelta());
    }
}
