/*
 * Pays the picked materials and gives the experience they are worth to one owned outfit. The tests
 * come before the payment, so a refused request costs nothing.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Turns materials into experience.</summary>
sealed class UnitTune() : RequestHandler(URL_UNIT_TUNE)
{
    const int MaterialTypeExp = 20;

    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        var dress = exchange.Player.Dresses.Owned(dressId);
        // At the highest level for its present limit break, an outfit is turned away before
        // materials are spent on it.
        if (dress.Lv >= exchange.Rules.Get<UnitDressLimitbreakMst>(dressId, dress.LimitbreakLv).Row.MAX_LV)
            throw Refusal.NotNow;
        var picked = exchange.Text(P_MATERIAL_INFO);
        // One item of another material type refuses the whole pick.
        foreach (var item in Goods.Read(picked))
            if (exchange.Rules.Get<ItemMaterialMst>(item.itemID).Row.MATERIAL_TYPE != MaterialTypeExp)
                throw Refusal.Unknown;
        var experience = exchange.Goods.PayMaterials(picked);
        new Growth(exchange.Player, exchange.Rules).AddExperience(dressId, experience);
    }
}
