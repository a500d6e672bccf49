namespace Tessary.Common;

/// <summary>Runs the cover's range up to 1 or down to 0 over time. A new fade silently replaces the old.</summary>
public class Fade : Component
{
    [Authored("how far the cover shows at first, 0 to 1")]
    float cutoutRange;

    IFade? fade;
    bool terminate;
    bool unscaledTime;
    double endTime;

    public float CutoutRange => cutoutRange;

    /// <param name="time">Seconds from nothing to full cover; a fade that starts half-way takes half of them.</param>
    public Routine FadeIn(float time, Action? action = null) => StartFade(1f, time, action);

    public Routine FadeOut(float time, Action? action = null) => StartFade(0f, time, action);

    public void FadeInInstant(Action? action)
    {
        StopRoutines();
        SetRange(1f);
        action?.Invoke();
    }

    /// <summary>The running fade ends at its next step.</summary>
    public void Terminate() => terminate = true;

    /// <summary>The running fade, or else the next one, goes by real time.</summary>
    public void Unscaledtime()
    {
        var before = GetProgressTime();
        unscaledTime = true;
        endTime += GetProgressTime() - before;
    }

    /// <summary>Seconds on the clock that the fade goes by.</summary>
    public double GetProgressTime() => unscaledTime ? Time.Real : Time.Now;

    protected override void OnStart() => SetRange(cutoutRange);

    Routine StartFade(float target, float time, Action? action)
    {
        StopRoutines();
        terminate = false;
        return StartRoutine(Steps(target, time, action));
    }

    IEnumerator Steps(float target, float time, Action? action)
    {
        endTime = GetProgressTime() + time * MathF.Abs(target - cutoutRange);
        while (time > 0f && !terminate && GetProgressTime() <= endTime)
        {
            var left = (float)(endTime - GetProgressTime()) / time;
            SetRange(MathF.Abs(target - left));
            yield return Wait.EndOfFrame;
        }
        SetRange(target);
        unscaledTime = false;
        action?.Invoke();
    }

    void SetRange(float range)
    {
        cutoutRange = range;
        fade ??= Get<IFade>();
        fade?.Range = range;
    }
}

/// <summary>Shows a cover as far as the range tells: 0 not at all, 1 fully.</summary>
public interface IFade
{
    float Range { get; set; }
}
