/*
 * Runs the movement with which a page comes and goes, on one UITransition made on demand. A Setup
 * method hands over the targets and keeps the page's callback, a Start method begins the wipe and
 * switches the blocker on, and the page's OnUpdate advances it in unscaled time. Setup has to come
 * first: it registers TransitionFinished, which switches the blocker off again.
 */
namespace Tessary.UI.Common;

public abstract partial class UISingletonPageBase<T>
{
    /// <summary>Seconds that pages take to come and go.</summary>
    public const float DefaultTransitionTimespan = 0.35f;

    /// <summary>
    /// Null until GetTransition is first called and again after ClearTransition, so readers must
    /// allow for null.
    /// </summary>
    protected UITransition? transition;
    /// <summary>
    /// Stays after a wipe has ended, so one Setup serves both opening and closing; the next Setup
    /// replaces it.
    /// </summary>
    protected UITransition.EndCallback? transitionEndCallback;

    /// <summary>A hidden page stands still and keeps nobody waiting.</summary>
    public virtual bool IsTransitionBusy() => IsActiveAndEnabled && transition is { IsBusy: true };

    public UITransition GetTransition() => transition ??= new UITransition();

    public void ClearTransition()
    {
        transition?.Clear();
        // The next GetTransition makes a new object without targets, so a Setup is needed again
        // before a Start.
        transition = null;
        transitionEndCallback = null;
    }

    public void SetupTransitionFade(CanvasGroup[] fadeTargets, UITransition.EndCallback? callback)
    {
        // TransitionFinished is registered in place of the callback, so that the blocker is dealt
        // with before the page hears of the end.
        GetTransition().SetupFade(fadeTargets, TransitionFinished);
        transitionEndCallback = callback;
    }

    public void SetupTransitionFade(UICanvasAlphaFader[] fadeTargets, UITransition.EndCallback? callback)
    {
        GetTransition().SetupFade(fadeTargets, TransitionFinished);
        transitionEndCallback = callback;
    }

    public virtual void SetupTransition(
        UIRect[]? moveTargets, CanvasGroup[]? fadeTargets, Transform[]? scaleTargets,
        UITransition.EndCallback? callback)
    {
        GetTransition().Setup(moveTargets, fadeTargets, scaleTargets, TransitionFinished);
        transitionEndCallback = callback;
    }

    public virtual void SetupTransition(UIRect[]? moveTargets, UICanvasAlphaFader[]? fadeTargets,
        Transform[]? scaleTargets,
        UITransition.EndCallback? callback)
    {
        GetTransition().Setup(moveTargets, fadeTargets, scaleTargets, TransitionFinished);
        transitionEndCallback = callback;
    }

    public virtual void SetupTransition(UIWipeLogic wipeLogic, UITransition.EndCallback? callback)
    {
        GetTransition().Setup(wipeLogic, TransitionFinished);
        transitionEndCallback = callback;
    }

    public void StartTransitionFade(bool isWipeOut, float timespan = DefaultTransitionTimespan)
    {
        GetTransition().StartFade(isWipeOut, timespan, 0);
        SetActiveLocalBlocker(true);
    }

    public virtual void StartTransition(bool isWipeOut, float timespan, float delaytime,
        UIWipeLogic.PositionSegment[]? movePositions, UIWipeLogic.FadeSegment[]? fadeFactors,
        UIWipeLogic.ScaleSegment[]? scaleFactors)
    {
        GetTransition().Start(isWipeOut, timespan, delaytime, movePositions, fadeFactors, scaleFactors);
        SetActiveLocalBlocker(true);
    }

    public virtual void StartTransition(bool isWipeOut, UIWipeLogic.CallParameter parameter)
    {
        GetTransition().Start(isWipeOut, parameter);
        SetActiveLocalBlocker(true);
    }

    /// <param name="status">The wipe that has ended.</param>
    protected virtual void TransitionFinished(UITransition.Status status)
    {
        // Comes before the callback, which may start another wipe; in the reverse order this would
        // switch off the blocker that the new wipe had just switched on.
        SetActiveLocalBlocker(false);
        transitionEndCallback?.Invoke(status);
    }
}
