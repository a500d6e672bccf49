/*
 * Moves a gauge from one level and experience to another. Setup cuts the way into one segment for
 * each level and shows the starting state; StartAnimation sets phase to the first segment, and
 * Advance, called on each update, draws the current one and steps on. When a segment ends,
 * EndSegment shows the new level and tells the callback, and after the last one phase returns to
 * Idle. Each authored part is optional, and what is missing is passed over.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>An outfit's level gauge, which fills level by level with what a battle has brought.</summary>
public sealed class UIUnitDressExpAnimator : Component
{
    public record struct AnimationParameter
    {
        /// <summary>Within the first level and within the last.</summary>
        public int srcExp, dstExp;
        /// <summary>
        /// Going from srcLv to dstLv inclusive; a dstLv below srcLv gives no segments at all.
        /// </summary>
        public int srcLv, dstLv, maxLv;
        /// <summary>What each level takes, from level 1 on.</summary>
        public int[] expMap;
        /// <summary>Seconds for a whole level; 0 for the usual.</summary>
        public float animationSegmentTime;
    }

    /// <summary>The gauge's way within one level; start and end from 0 to 1.</summary>
    public readonly record struct PhaseSegment(int level, bool hasLevelUp, float start, float end, float timespan);

    /// <summary>After each segment.</summary>
    public delegate void AnimationCallback(PhaseSegment phase, bool isFinish);

    /// <summary>
    /// Seconds for a whole level when the parameter gives none.
    /// </summary>
    public const float DefaultAnimationTimeUnit = 2;
    const int Idle = -1;

    [Authored(Optional = true)] public UIRect? GaugeBase;
    [Authored("its width is set", Optional = true)] public UIRect? GaugeBar;
    [Authored(Optional = true)] public Label? GainExpText;
    [Authored(Optional = true)] public Label? NextExpText;
    [Authored("lines the level up", Optional = true)] public UIHorzLayoutGroup? LayoutGroup;
    [Authored(Optional = true)] public UIRect? LevelNode;
    [Authored(Optional = true)] public UIBitmapNumber? CurLvImage;
    [Authored(Optional = true)] public UIBitmapNumber? MaxLvImage;
    [Authored(Optional = true)] public SkeletonGraphic? LevelUpArrow;
    [Authored(Optional = true)] public UIRect? LevelUpNode;
    [Authored(Optional = true)] public SkeletonGraphic? LevelUpAnime;

    readonly List<PhaseSegment> phaseList = [];
    AnimationParameter animParam;
    AnimationCallback? animCallback;
    /// <summary>
    /// gainExp is the sum over the segments; phase is an index into phaseList, or Idle.
    /// </summary>
    int gainExp, phase = Idle;
    (int Gain, int Next)? shownExp;
    float phaseElapsedTime;

    public bool IsBusy => phase != Idle;

    /// <returns>The experience gained.</returns>
    public int Setup(AnimationParameter parameter, AnimationCallback? callback)
    {
        // Drops the old segments and callback, so it has to come before the new ones are stored.
        Clear();
        animParam = parameter;
        animCallback = callback;
        gainExp = 0;
        // AddSegment reads animParam and adds to gainExp, so both are set first. From level 3 with
        // 50 to level 5 with 20, at 100 for each level, the segments run 0.5 to 1, 0 to 1 and 0 to
        // 0.2, and the gain is 50 + 100 + 20 = 170.
        for (var level = parameter.srcLv; level <= parameter.dstLv; level++) AddSegment(level);
        var whole = Requirement(parameter.srcLv);
        SetLv(Math.Min(parameter.srcLv, parameter.maxLv), parameter.maxLv);
        // At the cap ToNext is 0, and the limit keeps the text from going below zero.
        SetExp(gainExp, Math.Max(ToNext(parameter.srcLv) - parameter.srcExp, 0));
        // A level that takes nothing, or is already full, starts with an empty gauge, which also
        // avoids a division by zero.
        SetGauge(whole > parameter.srcExp ? Math.Clamp((float)parameter.srcExp / whole, 0, 1) : 0);
        LevelUpAnime.IfExists?.Owner.Active = false;
        LevelUpArrow.IfExists?.Owner.Active = false;
        return gainExp;
    }

    public void StartAnimation()
    {
        // Without segments the gauge stays idle, and the callback is not called.
        phase = phaseList.Count > 0 ? 0 : Idle;
        phaseElapsedTime = 0;
    }

    public void Show(bool enable)
    {
        GaugeBase.IfExists?.Owner.Active = enable;
        LevelNode.IfExists?.Owner.Active = enable;
        LevelUpNode.IfExists?.Owner.Active = enable;
    }

    public void Clear()
    {
        phase = Idle;
        animCallback = null;
        phaseList.Clear();
    }

    public void SetLv(int curLevel, int maxLevel)
    {
        CurLvImage.IfExists?.SetNumber(curLevel);
        MaxLvImage.IfExists?.SetNumber(maxLevel);
        LayoutGroup.IfExists?.UpdateLayout();
    }

    public void SetExp(int gainExp, int nextExp)
    {
        // Advance comes here on every frame, so the texts are built anew only when a number has
        // changed.
        if (shownExp == (gainExp, nextExp)) return;
        shownExp = (gainExp, nextExp);
        if (GainExpText != null) GainExpText.Text = $"{gainExp}";
        if (NextExpText != null) NextExpText.Text = $"Next {nextExp}";
    }

    public void SetGauge(float rate)
    {
        if (GaugeBase != null && GaugeBar != null) GaugeBar.SetSize(0, GaugeBase.Width * rate);
    }

    public void SetLvUp()
    {
        Restart(LevelUpAnime);
        Restart(LevelUpArrow);
    }

    /// <summary>What a segment leaves of the time goes into the next.</summary>
    public void Advance(float seconds)
    {
        phaseElapsedTime += seconds;
        while (IsBusy)
        {
            var segment = phaseList[phase];
            // A segment without length is done at once instead of dividing by zero.
            var progress = segment.timespan > 0 ? Math.Min(phaseElapsedTime / segment.timespan, 1) : 1;
            var rate = Easing.OutCubic(segment.start, segment.end, progress);
            SetGauge(rate);
            // What the gauge leaves open, as experience: at 0.75 of a level that takes 200, 50 are
            // left.
            SetExp(gainExp, (int)((1 - rate) * ToNext(segment.level)));
            if (progress < 1) return;
            // After 1 second in a segment of 0.9, the next one starts with 0.1 already gone, so a
            // slow frame doesn't lengthen the whole.
            phaseElapsedTime -= segment.timespan;
            EndSegment(segment);
        }
    }

    protected override void OnUpdate() => Advance(Time.Delta);

    protected override void OnDestroyed() => Clear();

    void EndSegment(PhaseSegment segment)
    {
        var level = Math.Min(segment.level + (segment.hasLevelUp ? 1 : 0), animParam.maxLv);
        var isLast = ++phase == phaseList.Count;
        if (segment.hasLevelUp)
        {
            SetLv(level, animParam.maxLv);
            SetLvUp();
        }
        // After a level up the whole new level is still to go. A last segment that stops within
        // its level takes off what is reached: 100 - 20 leaves 80.
        SetExp(gainExp, Math.Max(ToNext(level) - (isLast && !segment.hasLevelUp ? animParam.dstExp : 0), 0));
        if (isLast) phase = Idle;
        // Called last, when phase already points to the next segment or is Idle, so the callback
        // finds the state settled and may set the gauge up anew.
        animCallback?.Invoke(segment, isLast);
    }

    void AddSegment(int level)
    {
        var whole = Requirement(level);
        // A level that takes nothing still gets a segment, of no length, so that the callback
        // hears of it and the end is reported.
        if (whole < 1)
        {
            phaseList.Add(new(level, false, 0, 0, 0));
            return;
        }
        var isFirst = level == animParam.srcLv;
        var isLast = level == animParam.dstLv;
        var from = isFirst ? animParam.srcExp : 0;
        var to = isLast ? animParam.dstExp : whole;
        var unit = animParam.animationSegmentTime > 0 ? animParam.animationSegmentTime : DefaultAnimationTimeUnit;
        // Each level but the last ends in a level up; so does a single one that is filled to the
        // brim. The time follows the share: half a level at 0.9 seconds takes 0.45.
        phaseList.Add(new(level, !isLast || (isFirst && to == whole), Math.Min((float)from / whole, 1),
            Math.Min((float)to / whole, 1), unit * (to - from) / whole));
        gainExp += to - from;
    }

    /// <summary>
    /// expMap starts with level 1 at index 0. A level outside it takes 0, but the array itself must
    /// be there.
    /// </summary>
    int Requirement(int level) => animParam.expMap.ElementAtOrDefault(level - 1);

    /// <summary>At the cap there is no next level.</summary>
    int ToNext(int level) => level < animParam.maxLv ? Requirement(level) : 0;

    static void Restart(SkeletonGraphic? show)
    {
        if (show == null) return;
        // Setup has hidden it, so it is shown before it plays from the start.
        show.Owner.Active = true;
        show.Figure.Play(show.Animation!, false);
    }
}
