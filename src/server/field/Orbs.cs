using System.Globalization;
using Tessary.Constants;
using Tessary.Master;
using Vantrel.Server.Players;
using Vantrel.Server.Protocol;
using Vantrel.Server.Rules;

namespace Vantrel.Server.Field;

/// <summary>The keys to event dungeons. Spent ones come back one after the other.</summary>
sealed class Orbs(Player player, MasterRules rules, GameTime now)
{
    public void FillAll()
    {
        foreach (var rule in rules.All<OrbMst>()) Keep(rule, rule.MAX_CNT, now.Japan);
    }

    public void Fill(OrbMst rule) => Keep(rule, rule.MAX_CNT, now.Japan);

    /// <exception cref="Refusal">The player has too few.</exception>
    public void Spend(int orbId, int count)
    {
        var rule = rules.Get<OrbMst>(orbId).Row;
        var orb = player.Orbs[orbId];
        var since = DateTime.TryParseExact(orb.OrbUseDate, UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture,
            DateTimeStyles.None, out var date)
            ? date
            : now.Japan;
        var healed = rule.AUTO_HEAL_SEC < 1 ? 0 : (int)((now.Japan - since).TotalSeconds / rule.AUTO_HEAL_SEC);
        var owned = Math.Min(orb.OrbCnt + healed, Math.Max(rule.MAX_CNT, orb.OrbCnt));
        if (owned < count) throw Refusal.TooFew;
        // A full set has nothing in the making; otherwise what is half done goes on.
        Keep(rule, owned - count, owned >= rule.MAX_CNT ? now.Japan : since.AddSeconds(healed * rule.AUTO_HEAL_SEC));
    }

    void Keep(OrbMst rule, int count, DateTime since)
    {
        ref var orb = ref player.Orbs[rule.ORB_ID];
        (orb.OrbCnt, orb.OrbUseDate) =
            (count, since.ToString(UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture));
    }
}
