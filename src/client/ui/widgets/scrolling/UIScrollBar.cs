/*
 * Runs the handle's visibility as a small state machine. Show picks the next state, Enter restarts
 * the clock for it, and OnUpdate moves the fade on until the bar is Shown or hidden. Hiding
 * switches the whole object off, and FadeIn switches it on again.
 */
namespace Tessary.UI;

/// <summary>Fades the handle of a scroll bar in when its list moves, and out after a pause.</summary>
public class UIScrollBar : Component
{
    /// <summary>
    /// FadeOutAfterFadeIn is a fade in that was told to hide: it runs to its end and then goes on
    /// to FadeOut.
    /// </summary>
    public enum State { Idle = 0, FadeIn = 1, FadeOutAfterFadeIn = 2, FadeOut = 3, Shown = 4 }

    /// <summary>Seconds that the bar stays before it fades.</summary>
    const float FadeOutDelay = 0.7f;

    [Authored("of the handle when it is fully shown")] public float alpha = 1;
    [Authored("shows itself when it appears")] public bool autoHideAtFirst = true;
    [Authored("fades while the game stands, too")] public bool unscaledTime;
    [Authored("in seconds")] public float FadeOutDuration = 1;
    [Authored("in seconds")] public float FadeInDuration = 0.3f;
    [Authored("the handle of the scroll bar without one", Optional = true)] public Image? bar;

    ScrollBar? scrollBar;
    State state;
    /// <summary>
    /// curAlpha is a share from 0 to 1; Apply multiplies it by the authored alpha for the color.
    /// </summary>
    float elapsed, curAlpha;

    /// <param name="forced">Fades in anew even when it is shown.</param>
    public void Show(bool show, bool forced)
    {
        if (show) FadeIn(forced);
        else FadeOut();
    }

    void FadeIn(bool forced)
    {
        Owner.Active = true;
        // The test for forced applies to all three states, so a forced call also restarts a fade
        // in that is under way.
        if (state is State.FadeIn or State.FadeOutAfterFadeIn or State.Shown && !forced) return;
        if (state != State.FadeOut) curAlpha = 0;
        // A bar still waiting in its pause has a share of 1 and goes straight back to Shown.
        if (FadeInDuration != 0 && curAlpha != 1) Enter(State.FadeIn, curAlpha);
        else Enter(State.Shown, 1);
    }

    void FadeOut()
    {
        if (state == State.FadeIn) state = State.FadeOutAfterFadeIn;
        else if (state == State.Shown && FadeOutDuration > 0) Enter(State.FadeOut, curAlpha);
        else if (state == State.Shown) Hide();
    }

    void Hide()
    {
        Enter(State.Idle, 0);
        Owner.Active = false;
    }

    void Enter(State next, float share)
    {
        state = next;
        elapsed = 0;
        Apply(share);
    }

    void Apply(float share)
    {
        curAlpha = share;
        if (bar != null) bar.Color = bar.Color with { A = alpha * share };
    }

    protected override void OnUpdate()
    {
        if (state is State.Idle or State.Shown) return;
        elapsed += unscaledTime ? Time.UnscaledDelta : Time.Delta;
        if (state == State.FadeOut) StepOut();
        else if (elapsed < FadeInDuration) Apply(elapsed / FadeInDuration);
        else Enter(state == State.FadeIn ? State.Shown : State.FadeOut, 1);
    }

    void StepOut()
    {
        if (elapsed <= FadeOutDelay) return;
        // The clock includes the pause. With a duration of 1, 1.2 seconds leave a share of 0.5,
        // which squared gives 0.25, so the bar fades quickly at first and gently at the end.
        var share = 1 - (elapsed - FadeOutDelay) / FadeOutDuration;
        if (share > 0) Apply(share * share);
        else Hide();
    }

    protected override void OnEnabled()
    {
        scrollBar = Get<ScrollBar>();
        // An authored image is kept; otherwise the handle's own image is used, and without either
        // the states run but color nothing.
        if (bar == null && Get<ScrollBar>() is { Handle: { } handle }) bar = handle.Owner.Get<Image>();
        if (autoHideAtFirst) Show(true, false);
    }

    /// <summary>A list that is seen whole shows no handle.</summary>
    protected override void OnLateUpdate()
    {
        if (bar != null && scrollBar != null) bar.Enabled = scrollBar.Size < 1;
    }
}
