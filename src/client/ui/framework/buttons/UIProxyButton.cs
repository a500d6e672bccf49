namespace Tessary.UI.Base;

/// <summary>
/// Turns what a finger does on its object into clicks, long presses and drags, and tells them to one callback. Only the
/// first finger counts, and only one button is pressed at a time.
/// </summary>
public partial class UIProxyButton : Component
{
    /// <summary>
    /// Answering true refuses a press, keeps one whose finger has left, or ends the handling of a drag.
    /// </summary>
    public delegate bool ProxyButtonCallback(EventType e, UIProxyButton bn, PointerEvent? eventData);

    protected enum PointerState { Idle = 0, Down = 1, Drag = 2, Up = 3, Click = 4, LongPress = 5 }

    public enum AnimState { Default = 0, Disabled = 1, Highlighted = 2, Pressed = 3, Released = 4 }

    const float UnselectableAlpha = 0.3f;

    /// <summary>Seconds from a release to a press that still continues a run of clicks.</summary>
    public static float MultiClickInterval = 0.4f;

    /// <summary>A press held this long ends the run.</summary>
    public static float MaxHoverInterval = 0.3f;

    [Authored("tells long presses")] public bool UseLongPress;
    [Authored("gets the drags; the nearest handler above without one", Optional = true)] public Component? dragOwner;
    [Authored("plays the clips of the states", Optional = true)] public UIAnimation? animation;
    [Authored("tells drags")] public bool useDrag;
    [Authored("clicks switch it on and off")] protected bool toggled;
    [Authored("show their second sprite while it is on", Optional = true)]
    protected ChangeSpriteImage[] toggledChangeSprites = [];
    [Authored("clicks wherever the finger lifts")] public bool forceClick;
    [Authored("sounds with a click")] public SeId se;
    [Authored("sounds an error when it can't be pressed")] public bool PlayUnSelectableSe;
    [Authored("dimmed when it can't be pressed", Optional = true)] public Image? scaleTargetButton;
    [Authored("dimmed when it can't be pressed; shows the button's text", Optional = true)] public Label? grayscaleText;
    [Authored("shown in place of dimming", Optional = true)] public Sprite? disabledSprite;
    [Authored("where a release clicks; the own rectangle without one", Optional = true)] public UIRect? customTouchArea;

    public ProxyButtonCallback? callback;

    bool selectable = true, _isOn;
    Sprite? enabledSprite;

    static float Now => (float)Time.Real;

    public bool isPressed => pointerState != PointerState.Idle;

    public bool isClicked => pointerState == PointerState.Click;

    /// <summary>Seconds since the press began, 0 without one.</summary>
    public float pressElapsed => isPressed ? Now - pressTime : 0;

    /// <summary>In local units.</summary>
    public Vector2 pointerDownPos { get; protected set; }
    public Vector2 pointerPos { get; protected set; }

    /// <summary>In seconds of real time.</summary>
    public float pressTime { get; protected set; }
    public float firstPressTime { get; protected set; }

    /// <summary>Presses of the running run of clicks.</summary>
    public int clickCount { get; private set; }

    public bool isOn
    {
        get => _isOn;
        set
        {
            if (_isOn != value) SetIsOn(value);
        }
    }

    public void SetIsOn(bool value)
    {
        _isOn = value;
        ApplyToggleState();
    }

    public void SetClickCallback(Action action) => callback = (e, _, _) =>
    {
        if (e == EventType.Click) action();
        return false;
    };

    /// <summary>A tap takes one step; a hold goes on taking them while the button can be pressed.</summary>
    public void SetStepCallback(Action step)
    {
        UseLongPress = repeatsLongPress = true;
        callback = (e, _, _) =>
        {
            if (e is EventType.Click or EventType.LongPress) step();
            return false;
        };
    }

    public bool IsSelectable()
    {
        if (!selectable || IsInputTaken) return false;
        var group = Owner.GetAbove<CanvasGroup>();
        return group == null || group.Interactable;
    }

    /// <param name="isGrayButton">Dims what can't be pressed.</param>
    public void SetSelectable(bool selectable, bool isGrayButton)
    {
        this.selectable = selectable;
        if (!selectable && !isGrayButton) return;
        // Round buttons have no grey twin.
        if (disabledSprite != null && scaleTargetButton is { Exists: true, Type: ImageType.Sliced } plate)
        {
            SwapSprite(plate);
            return;
        }
        var alpha = selectable ? 1 : UnselectableAlpha;
        if (scaleTargetButton != null) scaleTargetButton.Color = scaleTargetButton.Color with { A = alpha };
        if (grayscaleText != null) grayscaleText.Color = grayscaleText.Color with { A = alpha };
    }

    void SwapSprite(Image plate)
    {
        if (plate.Sprite != disabledSprite) enabledSprite = plate.Sprite;
        plate.Sprite = selectable ? enabledSprite : disabledSprite;
    }

    /// <summary>Leaves the look.</summary>
    public void SetSelectable0(bool selectable) => this.selectable = selectable;

    public void SetText(string text) => grayscaleText.IfExists?.Text = text;

    protected virtual void ApplyToggleState()
    {
        foreach (var sprite in toggledChangeSprites)
            sprite.IfExists?.SetImageSprite(_isOn ? 1 : 0);
        var isLit = _isOn && toggledChangeSprites.Length == 0;
        PlayAnimation(isLit ? AnimState.Highlighted : AnimState.Released, 0.01f);
    }

    public static string? AnimStateToString(AnimState state) => state switch
    {
        AnimState.Default => "Default",
        AnimState.Disabled => "Disabled",
        AnimState.Highlighted => "Highlighted",
        AnimState.Pressed => "Pressed",
        AnimState.Released => "Released",
        _ => null,
    };

    public void PlayAnimation(AnimState state, float delay) => PlayAnimation(AnimStateToString(state), delay);

    public void PlayAnimation(string? state, float delay)
    {
        if (!string.IsNullOrEmpty(state) && animation != null) animation.PlayDelayed(state, delay);
    }

    protected virtual void OnClick() => PlaySE();

    protected virtual void OnLongPress() => Tell(EventType.LongPress, new PointerEvent());

    protected virtual void OnUp() { }

    protected virtual void PlaySE() => UISound.Play(se);

    /// <summary>A fault in what the button does must not leave it pressed.</summary>
    bool Tell(EventType type, PointerEvent? e)
    {
        try
        {
            return callback != null && callback(type, this, e);
        }
        catch (Exception fault)
        {
            Log.Error($"{type} of {Owner.Path}", fault);
            return false;
        }
    }

    protected override void OnEnabled()
    {
        if (animation == null || animation.CurrentAnimation is not ("Released" or "Pressed")) return;
        animation.Stop();
        PlayAnimation(AnimState.Default, 0);
    }

    protected override void OnDisabled() => ReleaseInputNow();

    protected override void OnDestroyed() => callback = null;
}
