/*
 * Puts units into the outfits named with them, row by row, so the last row for a unit counts. An
 * outfit must be owned, and its rule row must name that same unit, or the request is refused.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Dresses units in outfits of theirs.</summary>
sealed class UnitDressChange() : RequestHandler(URL_UNIT_DRESS_CHANGE)
{
    public override void Answer(Exchange exchange)
    {
        foreach (var change in exchange.AskAll<T_OPE_UNIT, OpeUnit>())
        {
            var unitId = Numbers.Parse(change.UnitId);
            var dressId = Numbers.Parse(change.UnitDressId);
            if (!exchange.Player.Dresses.Has(dressId)
                || exchange.Rules.Get<UnitDressMst>(dressId).Row.UNIT_ID != unitId)
                throw Refusal.Unknown;
            exchange.Player.Units[unitId].UnitDressID = dressId;
        }
    }
}
