/*
 * Wraps a UIWipeLogic in a status that tells whether a screen is coming, shown, going or gone.
 * Setup hands in the elements and the callback, Start or StartFade begins a wipe, and UpdateLogic
 * steps it until End settles the status and calls back. Setup must come before Start, and again
 * after Clear. The callback stays registered after a wipe, so it hears of later ones too, until
 * Setup or Clear replaces it.
 */
namespace Tessary.UI;

/// <summary>
/// The way of a screen's elements into sight and out of it, with its status. Its owner steps it every frame.
/// </summary>
public class UITransition
{
    public enum Status
    {
        Init = 0,
        WipeIn = 1,
        Active = 2,
        WipeOut = 3,
        Disabled = 4,
    }

    /// <param name="status">The wipe that has ended.</param>
    public delegate void EndCallback(Status status);

    EndCallback? endCallback;
    UIWipeLogic? wipeLogic;

    public Status CurrentStatus { get; private set; }

    public bool IsBusy => CurrentStatus is Status.WipeIn or Status.WipeOut;
    public bool IsVisible => CurrentStatus is Status.WipeIn or Status.Active;
    /// <summary>
    /// A wipe out counts as invisible from its first moment, while the elements are still on their
    /// way. In Init both this and IsVisible are false.
    /// </summary>
    public bool IsInvisible => CurrentStatus is Status.WipeOut or Status.Disabled;

    /// <summary>
    /// Drops a running wipe where it stands, without telling the callback; Active and Disabled are
    /// kept.
    /// </summary>
    public virtual void Clear()
    {
        endCallback = null;
        wipeLogic = null;
        // Nothing ends a wipe that was taken away.
        if (IsBusy) CurrentStatus = Status.Init;
    }

    public virtual void UpdateLogic(float deltaTime)
    {
        // Somebody may have finished the wipe behind its back.
        if (IsBusy && wipeLogic?.UpdateLogic(deltaTime) != true) End();
    }

    void End()
    {
        var ended = CurrentStatus;
        CurrentStatus = ended == Status.WipeIn ? Status.Active : Status.Disabled;
        // Comes after the status change, so a callback that reads CurrentStatus finds Active or
        // Disabled and learns from its argument which wipe led there.
        endCallback?.Invoke(ended);
    }

    public virtual void Setup(UIRect[]? moveTargets, CanvasGroup[]? fadeTargets, Transform[]? scaleTargets,
        EndCallback? endCallback) =>
        Setup(new UIWipeLogic(new()
        {
            MoveTargets = moveTargets, FadeTargets = fadeTargets, ScaleTargets = scaleTargets,
        }),
            endCallback);

    public virtual void Setup(UIRect[]? moveTargets, UICanvasAlphaFader[]? fadeTargets, Transform[]? scaleTargets,
        EndCallback? endCallback) =>
        Setup(new UIWipeLogic(new()
        {
            MoveTargets = moveTargets, CanvasAlphaFadeTargets = fadeTargets, ScaleTargets = scaleTargets,
        }),
            endCallback);

    /// <summary>A wipe that is under way ends first.</summary>
    public virtual void Setup(UIWipeLogic wipeLogic, EndCallback? endCallback)
    {
        // The old elements reach their end and the old callback is told before either field is
        // replaced.
        if (IsBusy)
        {
            this.wipeLogic?.Finish();
            End();
        }
        this.wipeLogic = wipeLogic;
        this.endCallback = endCallback;
    }

    public virtual void SetupFade(CanvasGroup[] fadeTargets, EndCallback? endCallback) =>
        Setup(null, fadeTargets, null, endCallback);

    public virtual void SetupFade(UICanvasAlphaFader[] fadeTargets, EndCallback? endCallback) =>
        Setup(null, fadeTargets, null, endCallback);

    public virtual void Start(bool isWipeOut, float timespan, float delaytime,
        UIWipeLogic.PositionSegment[]? movePositions,
        UIWipeLogic.FadeSegment[]? fadeFactors, UIWipeLogic.ScaleSegment[]? scaleFactors) =>
        Start(isWipeOut, new UIWipeLogic.CallParameter(timespan, delaytime, movePositions, fadeFactors, scaleFactors));

    /// <summary>A running wipe begins anew in this direction.</summary>
    public virtual void Start(bool isWipeOut, UIWipeLogic.CallParameter parameter)
    {
        // Checked before the status changes, so a failed call leaves it as it was.
        var logic = wipeLogic ?? throw new InvalidOperationException("The transition has no elements yet.");
        // A wipe cut off by a new start is not reported to the callback.
        CurrentStatus = isWipeOut ? Status.WipeOut : Status.WipeIn;
        logic.WipeStart(isWipeOut ? UIWipeLogic.WipeMode.WipeOut : UIWipeLogic.WipeMode.WipeIn, parameter);
    }

    /// <summary>Every fade target between nothing and full.</summary>
    public virtual void StartFade(bool isWipeOut, float timespan, float delaytime)
    {
        // Alpha faders are counted first because UIWipeLogic.Fade prefers them to canvas groups.
        var count = wipeLogic is null ? 0
            : wipeLogic.CanvasAlphaFadeTargetsCount > 0
                ? wipeLogic.CanvasAlphaFadeTargetsCount
                : wipeLogic.FadeTargetsCount;
        var segments = new UIWipeLogic.FadeSegment[count];
        // The segments are 0 to 1 in both directions, as the wipe logic runs them backwards for a
        // wipe out. Position and scale segments are passed as null, so the logic must hold no move
        // or scale targets here.
        Array.Fill(segments, new UIWipeLogic.FadeSegment(0, 1));
        Start(isWipeOut, timespan, delaytime, null, segments, null);
    }
}
