/*
 * Moves the souls of the chosen spots into the tank of their kind. For each spot, Answer works out
 * the yield, Collect takes what fits, and the rest is written back as a new starting time and
 * stolen amount.
 */
using Vantrel.Server.Field;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Collects the souls of one spot, or of all. What the tank can't take stays there.</summary>
sealed class SoulSpotHarvest() : RequestHandler(URL_SOUL_SPOT_HARVEST)
{
    const int Single = 1;

    public override void Answer(Exchange exchange)
    {
        var spots = exchange.Player.SoulSpots;
        // Asked before the loop, which would otherwise pass over an unknown spot without a word.
        if (exchange.Number(P_HARVEST_TYPE) == Single && !spots.Has(exchange.Number(P_SOUL_SPOT_ID)))
            throw Refusal.Unknown;
        // Goes through a copy, because the loop writes to the spots.
        foreach (var spot in spots.ToList())
        {
            if (exchange.Number(P_HARVEST_TYPE) == Single && spot.SoulSpotID != exchange.Number(P_SOUL_SPOT_ID))
                continue;
            var level = exchange.Rules.Get<SoulSpotLvMst>(spot.SoulSpotID, spot.Lv).Row;
            var source = new Source(level.ACCUMULATE, level.ACCUMU_SEC, level.CAPACITY);
            var amount = source.Yield(spot.LastRetrieveTime, exchange.Time, spot.StealSoul);
            var type = (SoulType)exchange.Rules.Get<SoulSpotMst>(spot.SoulSpotID).Row.SOUL_TYPE;
            // If 100 souls are ready and 30 fit, the spot has to go on holding 70.
            var (since, taken) = source.Holding(amount - Collect(exchange, type, amount), exchange.Time);
            spots.Add(spot with { LastRetrieveTime = since, StealSoul = taken });
        }
    }

    /// <returns>How much of it fits into the tank.</returns>
    static int Collect(Exchange exchange, SoulType type, int amount)
    {
        ref var souls = ref exchange.Player.Souls.Value;
        var level = type == SoulType.SoulTypeRed ? souls.RedTankLv : souls.BlueTankLv;
        // A reference to the chosen tank, so that adding to it changes the player's record.
        ref var tank = ref type == SoulType.SoulTypeRed ? ref souls.Red : ref souls.Blue;
        // With room for 1000 and 950 inside, 80 souls give 50. A tank above its limit gives 0, not
        // a loss.
        var part = Math.Clamp(exchange.Rules.Get<SoulTankLvMst>((int)type, level).Row.TANK_MAX - tank, 0, amount);
        tank += part;
        return part;
    }
}
