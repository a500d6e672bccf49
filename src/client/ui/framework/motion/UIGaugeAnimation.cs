namespace Tessary.UI.Common;

/// <summary>
/// Leads a bar through phases, one after another: each fills it from one rate to another over a time. What a long frame
/// leaves over counts for the next phase.
/// </summary>
public class UIGaugeAnimation : Component
{
    public struct PhaseSegment
    {
        /// <summary>The caller's own.</summary>
        public int phaseNo;
        public float start, end;
        /// <summary>In seconds.</summary>
        public float timespan;
        /// <summary>Even without one.</summary>
        public Easing.CurveFunction? curve;

        public readonly float RateAt(float elapsed)
        {
            var share = elapsed < timespan ? elapsed / timespan : 1;
            return curve is null ? start + (end - start) * share : curve(start, end, share);
        }
    }

    /// <param name="elapsed">Seconds since the start.</param>
    public delegate void AnimationCallback(UIGaugeAnimation sender, PhaseSegment finished, float elapsed,
        bool isFinish);

    /// <param name="elapsed">Seconds in the phase.</param>
    public delegate void FrequencyCallback(UIGaugeAnimation sender, float elapsed, float rate);

    const int Idle = -1;

    [Authored("as long as the full bar")] public UIRect GaugeBase;
    [Authored("grows from its pivot")] public UIRect GaugeBar;

    AnimationCallback? animCallback;
    FrequencyCallback? freqCallback;
    List<PhaseSegment>? psList;
    float phaseElapsedTime, elapsedTime, delayTime;
    object? myData;

    public bool IsBusy { get; private set; }

    /// <summary>−1 while nothing runs.</summary>
    public int CurrentPhaseNo { get; private set; } = Idle;

    /// <param name="animCallback">At the end of each phase; it may begin anew.</param>
    /// <param name="freqCallback">For each rate that is shown.</param>
    public void Setup(List<PhaseSegment> list, AnimationCallback? animCallback, FrequencyCallback? freqCallback)
    {
        psList = list;
        this.animCallback = animCallback;
        this.freqCallback = freqCallback;
        Stop();
    }

    /// <param name="delay">In seconds.</param>
    public void StartAnimation(float delay)
    {
        if (psList is null) return;
        CurrentPhaseNo = 0;
        phaseElapsedTime = 0;
        elapsedTime = 0;
        delayTime = delay;
        IsBusy = true;
    }

    public void Clear()
    {
        psList = null;
        animCallback = null;
        freqCallback = null;
        myData = null;
        Stop();
    }

    /// <summary>0 to 1; beyond that the bar stays empty or full.</summary>
    public void SetGaugeRate(float rate)
    {
        if (GaugeBase != null && GaugeBar != null) GaugeBar.SetSize(0, GaugeBase.Width * Math.Clamp(rate, 0, 1));
    }

    public List<PhaseSegment>? GetPhaseSegmentList() => psList;

    public object? GetData() => myData;

    public void SetData(object? data) => myData = data;

    protected override void OnUpdate()
    {
        if (IsBusy) Step(Time.Delta);
    }

    protected override void OnDestroyed() => Clear();

    void Stop()
    {
        IsBusy = false;
        CurrentPhaseNo = Idle;
        phaseElapsedTime = 0;
        elapsedTime = 0;
    }

    void Step(float seconds)
    {
        if (delayTime > 0)
        {
            delayTime -= seconds;
            if (delayTime > 0) return;
            seconds = -delayTime;
            delayTime = 0;
        }
        phaseElapsedTime += seconds;
        elapsedTime += seconds;
        if (psList is not { Count: > 0 }) Stop();
        while (IsBusy && RunPhase(psList![CurrentPhaseNo])) { }
    }

    /// <summary>True when the phase is over.</summary>
    bool RunPhase(PhaseSegment phase)
    {
        var rate = phase.RateAt(phaseElapsedTime);
        SetGaugeRate(rate);
        freqCallback?.Invoke(this, phaseElapsedTime, rate);
        if (!IsBusy || phase.timespan > phaseElapsedTime) return false;
        phaseElapsedTime -= phase.timespan;
        var elapsed = elapsedTime;
        var isFinish = ++CurrentPhaseNo >= psList!.Count;
        if (isFinish) Stop();
        animCallback?.Invoke(this, phase, elapsed, isFinish);
        return !isFinish;
    }
}
