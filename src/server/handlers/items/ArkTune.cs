/*
 * Spends one kind of material to raise an ark's purity, as long as the ark is owned and below
 * MAX_PURITY.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Makes an ark purer. The purest ones give something in return.</summary>
sealed class ArkTune() : RequestHandler(URL_ARK_TUNE)
{
    public override void Answer(Exchange exchange)
    {
        var arkId = exchange.Number(P_ARK_ID);
        var rule = exchange.Rules.Get<ArkMst>(arkId).Row;
        if (!exchange.Player.Arks.Has(arkId) || exchange.Player.Arks[arkId].Purity >= rule.MAX_PURITY)
            throw Refusal.NotNow;
        var offered = exchange.Text(P_MATERIAL_INFO);
        var etherion = exchange.Rules.Define(DefineMstConst.DEFINE_ARK_TUNE_ITEM_INFO);
        // Exactly one entry is accepted, with a positive amount and the item id from the define;
        // what PayMaterials returns then sets the gain.
        if (Goods.Read(offered).ToList() is not [{ amount: > 0 } item] || item.itemID != etherion)
            throw Refusal.Unknown;
        exchange.Goods.Purify(arkId, exchange.Goods.PayMaterials(offered));
    }
}
