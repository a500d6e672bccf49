/*
 * Turns the events that UIButton raises into sprites, animations, sounds and one callback.
 * OnUIEvent hands them to GoOnline, Press, Release and Click. Press and Release are paired through
 * IsTouching, so a second press or a release without a press does nothing. A click sets
 * isClicking, which makes OnUIEvent ignore events until OnUpdate has counted EventClickSpanTime.
 * With toggle, a click also flips isOn, which then decides the look that remains.
 */
namespace Tessary.UI;

/// <summary>
/// A button with a sprite for each side of a touch, an animation for whatever happens, and a switch if wanted.
/// </summary>
public partial class FlipButton : UIButton
{
    public delegate void ButtonAction(object? pushObject);

    /// <summary>Seconds after a click in which nothing else counts.</summary>
    const float EventClickSpanTime = 0.2f;

    static readonly Color offlineColor = Color.Gray;

    [Authored("sounds with a click; 0 is silent")] uint clickSe;
    [Authored(Optional = true)] Image? buttonImage;
    [Authored(Optional = true)] PlainText? buttonText;
    [Authored(Optional = true)] Label? buttonTextMesh;
    [Authored(Optional = true)] Sprite? touchOnSprite;
    [Authored(Optional = true)] Sprite? touchOffSprite;
    [Authored("a finger that slides on and off counts as a press")] bool isHoverTouchOn = true;
    [Authored("the image takes each sprite's own size")] bool isNativeSize;
    [Authored("clicks switch it on and off")] bool toggle;

    ButtonAction? cbButtonAction;
    object? cbPushObject;
    bool _isOn, isClicking;
    float clickingTimer;

    public bool IsOnline { get; private set; } = true;

    public bool IsTouching { get; private set; }

    public bool isOn
    {
        get => _isOn;
        set
        {
            // Setting the same value again must not restart the animations. The setter never calls
            // cbButtonAction; only Click does.
            if (_isOn == value) return;
            _isOn = value;
            ShowSprite(value ? touchOnSprite : touchOffSprite);
            StopAll();
            if (value) StartSelected();
            else startAnime(ActionType.Normal);
        }
    }

    public bool selectable
    {
        get => Interactable;
        set
        {
            if (Interactable == value) return;
            Interactable = value;
            // Asking for Normal serves both directions, because startAnime plays Disabled when the
            // button isn't interactable.
            startAnime(ActionType.Normal);
        }
    }

    /// <summary>Sets what a click does, and what it is handed.</summary>
    public virtual void Setup(ButtonAction? action, object? pushObject)
    {
        // Replaces the earlier action instead of adding to it. With null, a click still animates
        // and sounds but calls nothing.
        cbButtonAction = action;
        cbPushObject = pushObject;
        startAnime(ActionType.Normal);
    }

    /// <summary>
    /// Sets the state and the tint only. UIEventOnline, by contrast, goes through GoOnline, which
    /// plays an animation and calls OnOnline but doesn't tint.
    /// </summary>
    public void ToOnline()
    {
        IsOnline = IsTouching = true;
        Tint(Color.White);
    }

    public void ToOffline()
    {
        IsOnline = IsTouching = false;
        Tint(offlineColor);
    }

    public void SetButtonText(string text)
    {
        buttonText.IfExists?.Text = text;
        buttonTextMesh.IfExists?.Text = text;
    }

    protected virtual void OnTouchEnter() { }
    protected virtual void OnTouchExit() { }
    protected virtual void OnTouch() { }
    protected virtual void OnOnline() { }
    protected virtual void OnOffline() { }

    public override void OnUIEvent(UIEvent uiEvent)
    {
        // Holds back fades and online changes as well as pointer events.
        if (isClicking) return;
        switch (uiEvent)
        {
            case UIEventOnline or UIEventOffline:
                GoOnline(uiEvent is UIEventOnline);
                break;
            case UIEventFadeIn fade:
                StopAll();
                startAnime(ActionType.FadeIn, fade.Callback);
                break;
            case UIEventFadeOut fade:
                StopAll();
                startAnime(ActionType.FadeOut, fade.Callback);
                IsTouching = false;
                break;
            case UIEventGetItem:
                StopAll();
                // Returns to Normal only after the animation has ended.
                startAnime(ActionType.GetItem, () => startAnime(ActionType.Normal));
                break;
            case UIEventPointerDown:
                Press();
                break;
            case UIEventPointerEnter when isHoverTouchOn:
                Press();
                break;
            case UIEventPointerUp:
                // A switch keeps its look here, since the click that may follow sets it through
                // isOn. After sliding off no click is expected, so there the look stays only if
                // the switch is on.
                Release(keepsLook: toggle);
                break;
            case UIEventPointerExit when isHoverTouchOn:
                Release(keepsLook: isOn);
                break;
            case UIEventPointerClick:
                Click();
                break;
        }
    }

    void GoOnline(bool online)
    {
        StopAll();
        startAnime(online ? ActionType.Online : ActionType.Offline);
        IsOnline = online;
        if (online)
        {
            OnOnline();
            return;
        }
        // Called while IsTouching still has its old value, so an override can tell whether a touch
        // was cut short.
        OnOffline();
        IsTouching = false;
    }

    void Press()
    {
        // With isHoverTouchOn both the enter and the down event lead here; IsTouching lets only
        // the first of them act.
        if (!IsOnline || !IsInteractable || IsTouching) return;
        IsTouching = true;
        StopAll();
        ShowSprite(touchOnSprite);
        startAnime(ActionType.Highlight);
        OnTouchEnter();
    }

    void Release(bool keepsLook)
    {
        // Likewise, of an up and an exit event only the first one ends the touch.
        if (!IsOnline || !IsInteractable || !IsTouching) return;
        IsTouching = false;
        if (!keepsLook)
        {
            ShowSprite(touchOffSprite);
            StopAll();
            startAnime(ActionType.Normal);
        }
        // Called even if the look is kept, so each OnTouchEnter can be matched by an exit.
        OnTouchExit();
    }

    void Click()
    {
        if (!IsOnline || !IsInteractable) return;
        // First, so that a fault in the action doesn't leave the guard out.
        isClicking = true;
        IsTouching = false;
        clickingTimer = 0;
        // A switch calls its action before the animations, so that they follow whatever isOn the
        // action leaves. A plain button starts them first and then calls its action.
        if (toggle)
        {
            var before = isOn;
            isOn = !isOn;
            cbButtonAction?.Invoke(cbPushObject);
            // The action may refuse the change by setting isOn back. Example: before is false, the
            // click makes isOn true, the action sets it to false, and the two are equal again, so
            // no sound plays.
            if (isOn != before) PlaySe();
        }
        // Also stops what the isOn setter has just started, so that the click animation comes
        // first.
        StopAll();
        // Without a click animation its follow-up runs at once, so the button still ends in
        // Selected or Normal.
        if (!startAnime(ActionType.Click, OnEndClickAnime)) OnEndClickAnime();
        startAnime(ActionType.Flash, () => startAnime(ActionType.FlashRestore));
        if (!toggle)
        {
            PlaySe();
            cbButtonAction?.Invoke(cbPushObject);
        }
        OnTouchExit();
    }

    void PlaySe()
    {
        if (clickSe != 0) GameSound.PlaySe(clickSe, 0);
    }

    void ShowSprite(Sprite? sprite)
    {
        // A missing sprite leaves the present one in place, so a button without touch sprites
        // keeps its authored image.
        if (buttonImage == null || sprite == null) return;
        buttonImage.Sprite = sprite;
        if (isNativeSize) buttonImage.SetNativeSize();
    }

    void Tint(Color color)
    {
        buttonImage.IfExists?.Color = color;
        buttonText.IfExists?.Color = color;
        buttonTextMesh.IfExists?.Color = color;
    }

    /// <summary>In real time, so that buttons also answer while the game stands.</summary>
    protected override void OnUpdate()
    {
        // Limits a step to two frames at the target rate. At 60 that is 2 / 60 = 0.033 seconds, so
        // a stall of 0.5 seconds moves the timer and animation by only 0.033. Max keeps the
        // divisor at 1 or more if the rate is 0 or negative.
        var seconds = MathF.Min(Time.UnscaledDelta, 2f / Math.Max(Time.TargetFrameRate, 1));
        // The click guard counts only interactable time. If the action disables the button, the
        // guard stays until it's enabled again and the rest of the time has passed.
        if (IsInteractable)
        {
            if (isClicking && (clickingTimer += seconds) >= EventClickSpanTime)
            {
                isClicking = false;
                clickingTimer = 0;
            }
            if (IsTouching) OnTouch();
        }
        // Outside the condition, so that the Disabled animation moves as well.
        anime.IfExists?.update(seconds);
    }
}
