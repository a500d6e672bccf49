namespace Vantrel.Animation;

/// <summary>
/// Tweens, pauses and calls one after the other or side by side. Steps may be added while it plays. An ease bends the
/// time of the whole.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Item> steps = [];
    int last = -1;

    readonly record struct Item(float Start, Tween Tween)
    {
        public float End => Start + Tween.TotalLength;
    }

    public Sequence() => Tweens.Add(this);

    /// <summary>Behind everything that is there.</summary>
    public Sequence Append(Tween tween) => Add(tween, Length, steps.Count);

    public Sequence Append(Action call) => Append(ToTween(call));

    public Sequence AppendPause(float seconds) => Append(new Interval(seconds));

    /// <summary>Beginning together with the step added last.</summary>
    public Sequence Join(Tween tween) => Add(tween, last < 0 ? 0 : steps[last].Start, last + 1);

    /// <summary>Before everything that is there.</summary>
    public Sequence Prepend(Tween tween)
    {
        var length = tween.TotalLength;
        for (var i = 0; i < steps.Count; i++) steps[i] = steps[i] with { Start = steps[i].Start + length };
        Length += length;
        return Add(tween, 0, 0);
    }

    static Interval ToTween(Action call)
    {
        var tween = new Interval(0);
        tween.Completed += call;
        return tween;
    }

    Sequence Add(Tween tween, float start, int index)
    {
        tween.Parent = this;
        var step = new Item(start, tween);
        steps.Insert(index, step);
        last = index;
        Length = Math.Max(Length, step.End);
        return this;
    }

    protected override void Advance(float time, bool quiet)
    {
        var bent = Bend(time) * Length;
        for (var i = 0; i < steps.Count && !IsOver; i++)
        {
            var step = steps[i];
            if (step.Start > bent) continue;
            if (step.Tween.IsOrphaned) step.Tween.Kill();
            if (bent >= step.End) step.Tween.MoveToEnd(quiet);
            else step.Tween.MoveTo(bent - step.Start, quiet);
        }
    }

    protected internal override void Show(float time)
    {
        // Backwards, so that an earlier step has the last word on what later ones change too.
        var bent = Bend(time) * Length;
        for (var i = steps.Count - 1; i >= 0; i--)
            if (steps[i].End > bent || steps[i].Start >= bent) steps[i].Tween.ShowWithin(bent - steps[i].Start);
    }

    protected override void StartPass() => RewindSteps();

    internal override void Rewind()
    {
        base.Rewind();
        RewindSteps();
    }

    void RewindSteps()
    {
        for (var i = steps.Count - 1; i >= 0; i--) steps[i].Tween.Rewind();
    }
}
