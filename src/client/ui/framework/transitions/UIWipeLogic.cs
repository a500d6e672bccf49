/*
 * Drives elements along segments by a progress from 0, hidden, to 1, shown. WipeStart stores
 * direction, times and segments and puts the elements at their starting point; UpdateLogic then
 * turns elapsed time into a share, and ApplyStatus passes it through Progress to Move, Fade and
 * Scale. These work on two shared fields: context, which lasts until Init, and wipe, which is
 * emptied when a wipe ends. Each kind of target in use needs a segment array at least as long as
 * its target array.
 */
namespace Tessary.UI;

/// <summary>
/// Moves, fades and scales a fixed set of elements from hidden to shown or back. Its owner steps it every frame.
/// </summary>
public sealed partial class UIWipeLogic
{
    Context context;
    CallParameter wipe;
    WipeMode mode;
    float elapsed;

    public UIWipeLogic(Context context) => Init(context);

    public bool IsBusy { get; private set; }

    public int MoveTargetsCount => context.MoveTargets?.Length ?? 0;
    public int FadeTargetsCount => context.FadeTargets?.Length ?? 0;
    public int CanvasAlphaFadeTargetsCount => context.CanvasAlphaFadeTargets?.Length ?? 0;
    public int ScaleTargetsCount => context.ScaleTargets?.Length ?? 0;

    /// <summary>
    /// Hands out the array in use, not a copy, so a change to its entries reaches the wipe. The
    /// getters below do the same.
    /// </summary>
    public UIRect[]? GetMoveTargets() => context.MoveTargets;
    public CanvasGroup[]? GetFadeTargets() => context.FadeTargets;
    public UICanvasAlphaFader[]? GetCanvasAlphaFadeTargets() => context.CanvasAlphaFadeTargets;
    public Transform[]? GetScaleTargets() => context.ScaleTargets;

    public void Init(Context context)
    {
        this.context = context;
        mode = WipeMode.WipeIn;
        // A running wipe is dropped where it stands; its elements are not taken to the end.
        IsBusy = false;
    }

    public void WipeStart(WipeMode mode, float timespan, float delaytime, PositionSegment[]? movePositions,
        FadeSegment[]? fadeFactors, ScaleSegment[]? scaleFactors) =>
        WipeStart(mode, new CallParameter(timespan, delaytime, movePositions, fadeFactors, scaleFactors));

    public void WipeStart(WipeMode mode, CallParameter parameter)
    {
        this.mode = mode;
        wipe = parameter;
        elapsed = 0;
        // Reads the mode and segments set above. It runs before the elements are switched on, so
        // that hidden ones first appear at their starting point.
        ApplyStatus(0);
        SetActive(true);
        IsBusy = true;
    }

    /// <summary>True while the wipe goes on.</summary>
    public bool UpdateLogic(float deltatime)
    {
        // Covers calls after the end, too, when the segments are gone and applying them would
        // fail.
        if (!IsBusy) return false;
        if (wipe.DelayTime > 0)
        {
            var left = wipe.DelayTime;
            wipe.DelayTime = MathF.Max(left - deltatime, 0);
            if (wipe.DelayTime > 0) return true;
            deltatime = left;
        }
        elapsed += deltatime;
        // A span of zero counts as finished, which avoids the division. With a span of 0.5, 0.2
        // elapsed gives 0.4.
        var t = wipe.Timespan > 0 ? MathF.Min(elapsed / wipe.Timespan, 1) : 1;
        ApplyStatus(t);
        if (t < 1) return true;
        // The elements stay switched on after a wipe out, too; switching them off is left to the
        // owner.
        IsBusy = false;
        // Lets go of the segment arrays, so ApplyStatus must not be called for existing targets
        // until the next WipeStart.
        wipe.Clear();
        return false;
    }

    /// <summary>Jumps to the end of a running wipe.</summary>
    public void Finish()
    {
        wipe.DelayTime = 0;
        // Adding the whole span brings the share to 1, whatever has elapsed before. When no wipe
        // runs, the call returns at once.
        UpdateLogic(wipe.Timespan);
    }

    /// <summary>Alpha faders stay as they are.</summary>
    public void SetActive(bool enable)
    {
        SetActive(context.MoveTargets, enable);
        SetActive(context.ScaleTargets, enable);
        foreach (var target in context.FadeTargets ?? []) target.Owner.Active = enable;
    }

    static void SetActive(Transform[]? targets, bool enable)
    {
        foreach (var target in targets ?? []) target.Owner.Active = enable;
    }

    /// <param name="t">Share of the time span, 0 to 1.</param>
    public void ApplyStatus(float t)
    {
        if (context.MoveTargets is { Length: > 0 } moved)
            Move(moved, Progress(context.SlideInFunction, context.SlideOutFunction, t));
        if (context.CanvasAlphaFadeTargets is not null || FadeTargetsCount > 0)
            Fade(Progress(context.FadeInFunction, context.FadeOutFunction, t));
        if (context.ScaleTargets is { Length: > 0 } scaled)
            Scale(scaled, Progress(context.ScaleInFunction, context.ScaleOutFunction, t));
    }

    /// <summary>Curves may overshoot; the elements don't.</summary>
    float Progress(Easing.CurveFunction? inFunction, Easing.CurveFunction? outFunction, float t)
    {
        // The out curve runs from 1 to 0 over the same segments. A quarter into a linear wipe out
        // t is 0.25 and progress 0.75, so a segment from -100 to 0 gives -25.
        var progress = mode == WipeMode.WipeIn
            ? inFunction?.Invoke(0, 1, t) ?? t
            : outFunction?.Invoke(1, 0, t) ?? 1 - t;
        return Math.Clamp(progress, 0, 1);
    }

    void Move(UIRect[] targets, float progress)
    {
        for (var i = 0; i < targets.Length; i++)
        {
            var segment = wipe.MovePositions![i];
            var position = Vector2.Lerp(segment.start, segment.end, progress);
            if (context.PositionMode == PositionMode.AnchoredPosition) targets[i].AnchoredPosition = position;
            else targets[i].LocalPosition = new Vector3(position, 0);
        }
    }

    void Fade(float progress)
    {
        if (context.CanvasAlphaFadeTargets is { } faders)
        {
            // The false keeps a fader's canvas group closed to input until its alpha reaches 1;
            // the plain groups below get nothing but their alpha.
            for (var i = 0; i < faders.Length; i++) faders[i].SetAlpha(AlphaOf(i, progress), false);
            return;
        }
        var groups = context.FadeTargets!;
        for (var i = 0; i < groups.Length; i++) groups[i].Alpha = AlphaOf(i, progress);
    }

    float AlphaOf(int target, float progress)
    {
        var segment = wipe.FadeFactors![target];
        return segment.start + (segment.end - segment.start) * progress;
    }

    void Scale(Transform[] targets, float progress)
    {
        for (var i = 0; i < targets.Length; i++)
        {
            var segment = wipe.ScaleFactors![i];
            targets[i].LocalScale = Vector3.Lerp(segment.start, segment.end, progress);
        }
    }
}
