using Vantrel.Server.Field;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Collects the souls of one spot, or of all. What the tank can't take is lost.</summary>
sealed class SoulSpotHarvest() : RequestHandler(URL_SOUL_SPOT_HARVEST)
{
    const int Single = 1;

    public override void Answer(Exchange exchange)
    {
        var spots = exchange.Player.SoulSpots;
        if (exchange.Number(P_HARVEST_TYPE) == Single && !spots.Has(exchange.Number(P_SOUL_SPOT_ID)))
            throw Refusal.Unknown;
        foreach (var spot in spots.ToList())
        {
            if (exchange.Number(P_HARVEST_TYPE) == Single && spot.SoulSpotID != exchange.Number(P_SOUL_SPOT_ID))
                continue;
            var level = exchange.Rules.Get<SoulSpotLvMst>(spot.SoulSpotID, spot.Lv).Row;
            var amount = new Source(level.ACCUMULATE, level.ACCUMU_SEC, level.CAPACITY).Yield(
                spot.LastRetrieveTime, exchange.Time, spot.StealSoul);
            Collect(exchange, (SoulType)exchange.Rules.Get<SoulSpotMst>(spot.SoulSpotID).Row.SOUL_TYPE, amount);
            spots.Add(spot with { LastRetrieveTime = exchange.Time.Instant, StealSoul = 0 });
        }
    }

    static void Collect(Exchange exchange, SoulType type, int amount)
    {
        ref var souls = ref exchange.Player.Souls.Value;
        if (type == SoulType.SoulTypeRed)
            souls.Red = Math.Max(souls.Red, Math.Min(souls.Red + amount, Tank(exchange, type, souls.RedTankLv)));
        else souls.Blue = Math.Max(souls.Blue, Math.Min(souls.Blue + amount, Tank(exchange, type, souls.BlueTankLv)));
    }

    static int Tank(Exchange exchange, SoulType type, int level) =>
        exchange.Rules.Get<SoulTankLvMst>((int)type, level).Row.TANK_MAX;
}
