namespace Vantrel.Animation;

/// <summary>Time that passes; what follows hangs on its end.</summary>
sealed class Interval : Tween
{
    public Interval(float seconds) => Length = seconds;

    protected override void Advance(float time, bool quiet) { }

    protected internal override void Show(float time) { }
}
