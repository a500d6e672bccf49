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
}
