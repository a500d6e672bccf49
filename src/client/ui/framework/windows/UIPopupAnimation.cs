/*
 * Drives the scale of a window and the alpha of its backdrop from OnUpdate. Show and Hide both go
 * through Start, which resets the two clocks; Animate and Fade then run side by side, each with
 * its own length, and End calls back once both are done. The direction in isShowing picks
 * ShowParam or HideParam for both. A new Start replaces a running animation together with its
 * callback. Veil carries the darkness of a closed window's backdrop over to the next one that
 * opens.
 */
namespace Tessary.UI;

/// <summary>
/// Opens a window by swelling it beyond its size and back, closes it the other way round, and fades a backdrop with it.
/// </summary>
public sealed class UIPopupAnimation : Component
{
    /// <summary>Times in seconds; the ratios are shares of the duration.</summary>
    [AuthoredRecord]
    public struct PopupParam
    {
        /// <summary>
        /// The ratios split the duration, and the rest is left for growing or shrinking. With the
        /// defaults of ShowParam, a window grows until 0.58 of 0.3 seconds, holds its largest size
        /// until 0.7 and settles in the last 0.3.
        /// </summary>
        public float duration, overScale, pauseRatio, backRatio, curvePower, fadeDelay, fadeDuration;
    }

    [Authored]
    public PopupParam ShowParam = new()
    {
        duration = 0.3f, overScale = 1.05f, pauseRatio = 0.12f, backRatio = 0.3f, curvePower = 0.5f,
        fadeDuration = 0.1f,
    };

    [Authored]
    public PopupParam HideParam = new()
    {
        duration = 0.2f, overScale = 1.05f, pauseRatio = 0.3f, backRatio = 0.2f, curvePower = 2, fadeDelay = 0.1f,
        fadeDuration = 0.25f,
    };

    [Authored("the window that grows", Optional = true)]
    Transform? target;

    [Authored("fades in behind it", Optional = true)]
    Image? Backdrop;

    [Authored("the backdrop's full alpha")]
    float backDropAlpha = 0.6f;

    [Authored("switches the window off while it is closed")]
    bool controlVisible;

    [Authored("switches the backdrop off while it is clear")]
    bool controlBackDrop;

    float elapsed, fadeElapsed;
    /// <summary>How dark the window before has left the screen.</summary>
    float veiled;
    bool isAnimating, isFading, isShowing;
    Action? callback, popupCallback;
    Action<float>? updateCallback;

    public bool IsBusy => isAnimating || isFading;

    [Authored("goes by real time")]
    public bool IsUnscaledTime { get; set; }

    public void Initialize(SceneObject window, bool controlVisible)
    {
        target = window.Transform;
        this.controlVisible = controlVisible;
    }

    /// <param name="callback">Window and backdrop are there.</param>
    /// <param name="popupCallback">The window has its full size.</param>
    /// <param name="updateCallback">Every frame on the way, with its length.</param>
    public void Show(Action? callback, Action? popupCallback = null, Action<float>? updateCallback = null)
    {
        this.popupCallback = popupCallback;
        this.updateCallback = updateCallback;
        if (controlVisible && target != null) target.Owner.Active = true;
        Start(true, callback);
    }

    public void Hide(Action? callback) => Start(false, callback);

    public void SetCallback(Action? callback) => this.callback = callback;

    /// <summary>Null for a window without one.</summary>
    public void SetBackdrop(Image? image) => Backdrop = image;

    public void HideBackDrop(bool immediately)
    {
        if (Backdrop == null) return;
        if (immediately) Backdrop.Owner.Active = false;
        else StartFade();
    }

    public static void PlayPopupSe() => UISound.Play(SeId.Popup);

    protected override void OnUpdate()
    {
        if (!IsBusy) return;
        // A window that opens while the game stands must still come.
        var deltaTime = IsUnscaledTime || Time.Scale == 0 ? Time.UnscaledDelta : Time.Delta;
        if (isAnimating)
        {
            // Runs before the step, so in the last frame it still comes ahead of popupCallback.
            updateCallback?.Invoke(deltaTime);
            Animate(deltaTime);
        }
        if (isFading) Fade(deltaTime);
        // Waits for the slower of the two. With the defaults of HideParam the scale ends after 0.2
        // seconds but the fade after 0.1 + 0.25 = 0.35, and the callback comes then.
        if (!IsBusy) End();
    }

    protected override void OnDestroyed()
    {
        callback = null;
        popupCallback = null;
        updateCallback = null;
    }

    void Start(bool show, Action? callback)
    {
        isShowing = show;
        isAnimating = true;
        elapsed = 0;
        this.callback = callback;
        SetScale(show ? 0 : 1);
        if (Backdrop == null) return;
        Backdrop.Owner.Active = true;
        // Must be set before StartFade, which uses it at once for the first alpha.
        veiled = show ? Veil.Take() : 0;
        StartFade();
    }

    void StartFade()
    {
        isFading = true;
        fadeElapsed = 0;
        // A step of no length sets the starting alpha now, so the backdrop doesn't show its old
        // one until the next update.
        Fade(0);
    }

    void End()
    {
        if (!isShowing && controlVisible && target != null) target.Owner.Active = false;
        // Taken out of the field before the call, since the callback may start another animation,
        // whose own callback must not be wiped.
        var ended = callback;
        callback = null;
        updateCallback = null;
        ended?.Invoke();
    }

    void Animate(float deltaTime)
    {
        var param = isShowing ? ShowParam : HideParam;
        elapsed += deltaTime;
        // A duration of zero gives 1, which ends the animation on its first update and avoids a
        // division by zero.
        var t = param.duration > 0 ? elapsed / param.duration : 1;
        if (t < 1)
        {
            SetScale(isShowing ? Grow(param, t) : Shrink(param, t));
            return;
        }
        isAnimating = false;
        if (!isShowing) return;
        SetScale(1);
        popupCallback?.Invoke();
    }

    /// <summary>
    /// Rises from 0 to overScale, holds, then settles at 1. With the defaults, t = 0.29 is half of
    /// the growing part: 1.05 * 0.5^0.5, about 0.74.
    /// </summary>
    static float Grow(in PopupParam param, float t)
    {
        var rest = 1 - param.backRatio;
        if (t < rest - param.pauseRatio)
            return param.overScale * MathF.Pow(t / (rest - param.pauseRatio), param.curvePower);
        return t < rest ? param.overScale : Turn(param.overScale, 1, (t - rest) / param.backRatio, param.curvePower);
    }

    /// <summary>
    /// Swells from 1 to overScale, holds, then falls towards 0. With the defaults, t = 0.1 gives
    /// 1.0375, and t = 0.75 gives 1.05 * 0.5^2, about 0.26.
    /// </summary>
    static float Shrink(in PopupParam param, float t)
    {
        var rest = param.backRatio + param.pauseRatio;
        if (t < param.backRatio) return Turn(1, param.overScale, t / param.backRatio, param.curvePower);
        return t < rest ? param.overScale : param.overScale * MathF.Pow(1 - (t - rest) / (1 - rest), param.curvePower);
    }

    /// <summary>
    /// Gives from at share 0 and to at share 1. A power above 1 moves fast at first and slows down;
    /// one below 1 does the reverse.
    /// </summary>
    static float Turn(float from, float to, float share, float power) =>
        from + (to - from) * (1 - MathF.Pow(1 - share, power));

    void SetScale(float scale) => target.IfExists?.LocalScale = new Vector3(scale);

    void Fade(float deltaTime)
    {
        if (Backdrop == null)
        {
            isFading = false;
            return;
        }
        var param = isShowing ? ShowParam : HideParam;
        fadeElapsed += deltaTime;
        var share = fadeElapsed < param.fadeDelay ? 0
            : param.fadeDuration > 0 ? MathF.Min((fadeElapsed - param.fadeDelay) / param.fadeDuration, 1) : 1;
        isFading = share < 1;
        // A backdrop that stays to the end goes on as a veil, unless another window dims the screen already.
        if (!isShowing && !isFading && param.fadeDuration == 0
            && !CommonUIManager.Instance.WindowManager.IsRegistered()) Veil.Leave(Backdrop, Transform.Parent);
        var alpha = isShowing ? share : 1 - share;
        // While opening, the veil gives way as the backdrop comes. With veiled and backDropAlpha
        // both 0.6, half way is 0.3 + 0.3, so the screen stays evenly dark between two windows.
        Backdrop.Color = Backdrop.Color.WithAlpha(backDropAlpha * alpha + veiled * (1 - share));
        if (controlBackDrop) Backdrop.Owner.Active = alpha > 0;
    }
}
