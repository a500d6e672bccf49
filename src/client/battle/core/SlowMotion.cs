namespace Tessary.Battle;

/// <summary>After a standstill, each of a number of steps lasts longer. A few more lead back to full speed.</summary>
public sealed class SlowMotion
{
    enum Phase { None, Begin, Freeze, Slow, EaseOut }

    /// <summary>In steps at full speed.</summary>
    const int StepLength = 5;

    const int EaseOutSteps = 8;
    const float EaseOutRate = 0.6f;

    /// <summary>Frames of exactly the time that is waited for must not fall short of it by rounding.</summary>
    const float Tolerance = 1e-6f;

    Phase phase;
    int stepsLeft;
    float standstill, waited;

    public bool IsOn => phase != Phase.None;

    /// <summary>It takes effect with the next frame.</summary>
    public bool IsNew => phase == Phase.Begin;

    /// <param name="standstill">In seconds, before the slow steps.</param>
    public void Begin(int steps, float standstill)
    {
        phase = Phase.Begin;
        stepsLeft = steps;
        this.standstill = standstill;
        waited = 0;
    }

    /// <param name="time">Of this frame.</param>
    public bool IsStepDue(float time)
    {
        if (IsNew)
        {
            phase = Phase.Freeze;
            return false;
        }
        waited += time;
        var wait = phase switch
        {
            Phase.Freeze => standstill,
            Phase.Slow => BattleConstants.Fps * StepLength,
            _ => BattleConstants.Fps * stepsLeft * EaseOutRate,
        };
        if (waited < wait - Tolerance) return false;
        waited = 0;
        if (phase == Phase.Freeze) phase = Phase.Slow;
        else if (--stepsLeft <= 0)
        {
            phase = phase == Phase.Slow ? Phase.EaseOut : Phase.None;
            stepsLeft = phase == Phase.EaseOut ? EaseOutSteps : 0;
        }
        return true;
    }
}
