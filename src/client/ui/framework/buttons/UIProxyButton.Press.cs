/*
 * Follows one press of the first finger from down to up. OnPointerDown starts it in state Down and
 * takes the input from other buttons; OnUpdate may turn it into LongPress, and a drag into Drag.
 * OnPointerUp then ends it as a click from Down or as a hold from the other states, while
 * OnPointerExit and ResetState can cut it short. Ending a press must also give up the input, or
 * other buttons stay blocked.
 */
namespace Tessary.UI.Base;

public partial class UIProxyButton : IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    const float RepeatInterval = 0.08f;

    protected PointerState pointerState;
    protected bool skipClick, shouldBeCheckLongPress;
    bool repeatsLongPress;
    float lastUpTime, lastRepeatTime;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Finger > 0 || !IsSelectable() || Owner.GetAbove<UIScrollRectEx>() is { WasCaught: true }) return;
        skipClick = false;
        pointerState = PointerState.Down;
        pressTime = Now;
        pointerDownPos = pointerPos = UIBase.ScreenPosToLocal(Owner.Rect, e.Position);
        // With the interval of 0.4, a release at 1.0 and a press at 1.3 make a run of two; a press
        // at 1.5 starts a new run at 1.
        if (clickCount > 0 && pressTime - lastUpTime <= MultiClickInterval) clickCount++;
        else
        {
            firstPressTime = pressTime;
            clickCount = 1;
        }
        if (Tell(EventType.Down, e))
        {
            pointerState = PointerState.Idle;
            return;
        }
        shouldBeCheckLongPress = UseLongPress;
        if (!toggled || !_isOn || toggledChangeSprites.Length > 0) PlayAnimation(AnimState.Pressed, 0);
        TakeInput();
    }

    protected override void OnUpdate()
    {
        // The first report comes about 0.4 seconds after the press; with repeats on, others follow
        // at about 0.48, 0.56 and so on, as frames allow.
        if (repeatsLongPress && selectable && pointerState == PointerState.LongPress
            && Now - lastRepeatTime >= RepeatInterval)
        {
            lastRepeatTime = Now;
            OnLongPress();
        }
        if (!shouldBeCheckLongPress || !isPressed || Now - pressTime < TouchEventDelegator.LongPressDuration) return;
        shouldBeCheckLongPress = false;
        if (pointerState != PointerState.Down) return;
        pointerState = PointerState.LongPress;
        lastRepeatTime = Now;
        OnLongPress();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Finger > 0) return;
        if (!IsSelectable())
        {
            // The exit that follows ends the press.
            if (PlayUnSelectableSe) UISound.Play(SeId.Error);
            return;
        }
        if (!isPressed) return;
        lastUpTime = Now;
        shouldBeCheckLongPress = false;
        if (pointerState == PointerState.Down) EndPress(e);
        else EndHold(e);
        pointerState = PointerState.Idle;
        ReleaseInput();
        // A press of 0.3 seconds or more ends the run: with lastUpTime at 0 the next press lies
        // outside the interval.
        if (lastUpTime - pressTime >= MaxHoverInterval) lastUpTime = 0;
    }

    void EndPress(PointerEvent e)
    {
        if (!skipClick && (forceClick || IsInTouchArea(e))) Click(e);
        if (toggled) ApplyToggleState();
        else PlayAnimation(AnimState.Released, 0.01f);
    }

    bool IsInTouchArea(PointerEvent e) =>
        UIBase.IsInRect(e.Position, customTouchArea != null ? customTouchArea : Owner.Rect);

    void Click(PointerEvent e)
    {
        // Switched first, so the callback already reads the new isOn.
        if (toggled) SetIsOn(!_isOn);
        if (callback != null)
        {
            pointerState = PointerState.Click;
            Tell(EventType.Click, e);
        }
        OnClick();
    }

    void EndHold(PointerEvent e)
    {
        if (pointerState == PointerState.LongPress) OnUp();
        if (callback != null)
        {
            // isClicked therefore reads true in the callback after a long press and false after a
            // drag.
            pointerState = pointerState == PointerState.Drag ? PointerState.Up : PointerState.Click;
            Tell(EventType.Up, e);
        }
        PlayAnimation(AnimState.Released, 0.01f);
    }

    /// <summary>Clicks come with the release; this keeps them from what lies above.</summary>
    public void OnPointerClick(PointerEvent e) { }

    public virtual void OnPointerEnter(PointerEvent e) { }

    public virtual void OnPointerExit(PointerEvent e)
    {
        if (e.Finger > 0) return;
        shouldBeCheckLongPress = false;
        // Set even if the press is kept, so a finger that leaves and then lifts doesn't click, not
        // even with forceClick.
        skipClick = true;
        if (!isPressed) return;
        var isKept = IsSelectable() && Tell(EventType.Exit, e);
        if (!isKept)
        {
            pointerState = PointerState.Idle;
            PlayAnimation(AnimState.Default, 0);
            ReleaseInput();
        }
        // Nobody can keep a press whose finger is gone.
        else if (!ReferenceEquals(e.Pressed, Owner)) ResetState();
    }

    /// <summary>Takes a press back.</summary>
    public void ResetState()
    {
        clickCount = 0;
        // Told before Idle, so the callback can still read isPressed and pressElapsed; clickCount
        // is already 0.
        if (isPressed) Tell(EventType.Reset, null);
        pointerState = PointerState.Idle;
        PlayAnimation(AnimState.Default, 0);
        ReleaseInputNow();
    }
}
