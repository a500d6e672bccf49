namespace Vantrel.Server.Field;

/// <summary>What a place of the map yields over time.</summary>
/// <param name="Amount">Added in each period of <paramref name="Seconds"/>, up to <paramref name="Capacity"/>.</param>
readonly record struct Source(int Amount, int Seconds, int Capacity)
{
    public int Yield(DateTime lastHarvest, GameTime now, int stolen = 0)
    {
        if (Seconds < 1) return 0;
        var periods = (long)(now.Instant - lastHarvest).TotalSeconds / Seconds;
        return (int)Math.Clamp(periods * Amount - stolen, 0, Capacity);
    }

    /// <summary>Since when, and less how much, the place yields that amount now.</summary>
    public (DateTime LastHarvest, int Stolen) Holding(int amount, GameTime now)
    {
        if (amount < 1 || Amount < 1) return (now.Instant, 0);
        var periods = (amount + Amount - 1) / Amount;
        return (now.Instant.AddSeconds(-(double)periods * Seconds), periods * Amount - amount);
    }
}
