/*
 * Freezes effects and cameras for a counted number of steps: Begin sets the count, Step applies it
 * and counts down, and End releases at once.
 */
using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>Under a heavy blow the picture stands still for some steps.</summary>
public sealed class HitStop(BattleCameraManager cameras)
{
    const int StepsPerLevel = 5, Longest = 20;

    int left;
    bool isShown;

    public bool IsOn => left > 0;

    public void Begin(int baseTime, int level)
    {
        // Base 10 at level 3 gives 25, cut to 20. A base below 1 leaves a running stop unchanged.
        var steps = Math.Min(baseTime + level * StepsPerLevel, Longest);
        if (baseTime >= 1 && steps > 0) left = steps;
    }

    /// <returns>This step is one of them.</returns>
    public bool Step()
    {
        Show(IsOn);
        if (isShown) left--;
        return isShown;
    }

    public void End()
    {
        left = 0;
        Show(false);
    }

    void Show(bool stop)
    {
        if (stop == isShown) return;
        isShown = stop;
        if (stop) EffectManager.Instance.HitStop();
        else EffectManager.Instance.ResumeHitStop();
        cameras.HitStop(stop);
    }
}
