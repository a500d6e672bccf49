namespace Tessary.Battle.Unit;

/// <summary>
/// The hits and heals that reach a unit in a row. Those within so many steps of each other count as one volley, and
/// their numbers line up.
/// </summary>
public sealed class HitCounts
{
    const int HitWindow = 24, HealWindow = 30;
    const int MostHeals = 10, HealsAfterMost = 4;

    int hitFrame, hitDelay, healFrame, comboFrame;

    /// <summary>Of the volley.</summary>
    public int Hits { get; private set; }

    public int Heals { get; private set; }

    /// <summary>The hits that it has taken without getting away.</summary>
    public int Combo { get; private set; }

    /// <summary>Counts a hit of the volley and gives the delay of its number.</summary>
    public int AddHit(bool resetDelay, out int hitCount, int baseDelay)
    {
        hitCount = Hits++;
        hitFrame = 0;
        return hitDelay = resetDelay ? baseDelay : baseDelay + hitDelay;
    }

    public int AddHeal() => ++Heals;

    public void KeepHeals() => healFrame = 0;

    public void Step()
    {
        if (Hits > 0 && ++hitFrame > HitWindow) Hits = hitFrame = hitDelay = 0;
        if (Heals > MostHeals) Heals = HealsAfterMost;
        if (Heals > 0 && ++healFrame > HealWindow) Heals = healFrame = 0;
    }

    public void AddToCombo() => Combo++;

    public void KeepCombo() => comboFrame = 0;

    public void StepCombo()
    {
        if (Combo > 0 && ++comboFrame > BattleConstants.ComboFrames) EndCombo();
    }

    public void EndCombo() => Combo = 0;
}
