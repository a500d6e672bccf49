namespace Vantrel.Animation;

/// <summary>Leads a value of a target from where it stands at the beginning to its end.</summary>
public sealed class ValueTween<TTarget, TValue> : Tween where TTarget : class
{
    readonly TTarget target;
    readonly Func<TTarget, TValue> get;
    readonly Action<TTarget, TValue> set;
    readonly Func<TValue, TValue, float, TValue> mix;
    readonly TValue end;
    TValue start = default!;
    bool knowsStart;

    /// <param name="mix">Gives the value between start and end at a share of the way.</param>
    public ValueTween(TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set,
        Func<TValue, TValue, float, TValue> mix, TValue end, float seconds)
    {
        this.target = target;
        this.get = get;
        this.set = set;
        this.mix = mix;
        this.end = end;
        Target = target;
        Length = seconds;
        Ease = Ease.OutQuad;
        Tweens.Add(this);
    }

    protected override void Begin()
    {
        if (knowsStart) return;
        start = get(target);
        knowsStart = true;
    }

    protected override void Advance(float time, bool quiet) => Show(time);

    protected internal override void Show(float time) => set(target, mix(start, end, Bend(time)));
}
