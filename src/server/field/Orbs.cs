namespace Vantrel.Server.Field;

/// <summary>The keys to event dungeons. Once fewer than a full set are left, they come back, and without end.</summary>
sealed class Orbs(Player player, MasterRules rules, GameTime now)
{
    /// <summary>Who never had any gets a full set.</summary>
    public void Begin()
    {
        foreach (var rule in rules.All<OrbMst>())
            if (!player.Orbs.Has(rule.ORB_ID)) Fill(rule);
    }

    public void Fill(OrbMst rule) => Keep(rule, rule.MAX_CNT, now.Japan);

    /// <exception cref="Refusal">The player has too few.</exception>
    public void Spend(int orbId, int count)
    {
        var rule = rules.Get<OrbMst>(orbId).Row;
        var (owned, since) = Count(rule);
        if (owned < count) throw Refusal.TooFew;
        Keep(rule, owned - count, since);
    }

    /// <returns>How many there are, and since when the next one is in the making.</returns>
    public (int Owned, DateTime Since) Count(OrbMst rule)
    {
        var orb = player.Orbs[rule.ORB_ID];
        if (orb.OrbCnt >= rule.MAX_CNT || rule.AUTO_HEAL_SEC < 1) return (orb.OrbCnt, now.Japan);
        var since = GameTime.Read(orb.OrbUseDate) ?? now.Japan;
        var healed = Math.Max((int)((now.Japan - since).TotalSeconds / rule.AUTO_HEAL_SEC), 0);
        return (orb.OrbCnt + healed, since.AddSeconds((double)healed * rule.AUTO_HEAL_SEC));
    }

    void Keep(OrbMst rule, int count, DateTime since)
    {
        ref var orb = ref player.Orbs[rule.ORB_ID];
        orb.OrbCnt = count;
        orb.OrbUseDate = GameTime.Write(since);
    }
}
