namespace Vantrel.Server.Field;

/// <summary>The keys to event dungeons. Spent ones come back one after the other.</summary>
sealed class Orbs(Player player, MasterRules rules, GameTime now)
{
    public void Fill(OrbMst rule) => Keep(rule, rule.MAX_CNT, now.Japan);

    /// <exception cref="Refusal">The player has too few.</exception>
    public void Spend(int orbId, int count)
    {
        var rule = rules.Get<OrbMst>(orbId).Row;
        var owned = Settle(rule);
        if (owned < count) throw Refusal.TooFew;
        // A full set has nothing in the making; otherwise what is half done goes on.
        if (owned >= rule.MAX_CNT) Keep(rule, owned, now.Japan);
        player.Orbs[orbId].OrbCnt -= count;
    }

    public void Settle()
    {
        foreach (var rule in rules.All<OrbMst>()) Settle(rule);
    }

    /// <summary>Books the orbs that have come back. Who never had any gets a full set.</summary>
    /// <returns>How many there are.</returns>
    public int Settle(OrbMst rule)
    {
        if (!player.Orbs.Has(rule.ORB_ID)) Fill(rule);
        var orb = player.Orbs[rule.ORB_ID];
        if (orb.OrbCnt >= rule.MAX_CNT) return orb.OrbCnt;
        var since = GameTime.Read(orb.OrbUseDate) ?? now.Japan;
        var healed = rule.AUTO_HEAL_SEC < 1 ? 0 : (int)((now.Japan - since).TotalSeconds / rule.AUTO_HEAL_SEC);
        var owned = Math.Min(orb.OrbCnt + Math.Max(healed, 0), rule.MAX_CNT);
        Keep(rule, owned, since.AddSeconds((double)healed * rule.AUTO_HEAL_SEC));
        return owned;
    }

    void Keep(OrbMst rule, int count, DateTime since)
    {
        ref var orb = ref player.Orbs[rule.ORB_ID];
        (orb.OrbCnt, orb.OrbUseDate) = (count, GameTime.Write(since));
    }
}
