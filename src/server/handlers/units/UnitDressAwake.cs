/*
 * Lifts an owned outfit from its awakening level to the one named by the rule row for that level,
 * once the price is paid, and turns on the switch that goes with it.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Awakens an outfit for souls of its unit.</summary>
sealed class UnitDressAwake() : RequestHandler(URL_UNIT_DRESS_AWAKE)
{
    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        var (level, texts) = exchange.Rules.Get<UnitDressAwakeMst>(dressId,
            exchange.Player.Dresses.Owned(dressId).AwakeLv);
        // A row that leads no higher marks the end: at level 5, a next level of 5 or 0 is refused.
        if (level.NEXT_LV <= level.AWAKE_LV) throw Refusal.NotNow;
        exchange.Goods.Pay(level.CATALYSTValue(texts));
        exchange.Player.Dresses[dressId].AwakeLv = level.NEXT_LV;
        exchange.Progress.TurnOn(level.SWITCH_COMPValue(texts));
    }
}
