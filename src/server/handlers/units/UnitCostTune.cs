/*
 * Raises one of an outfit's two cost limits by the number of steps asked for, and takes payment
 * for exactly those steps. The current limit is the outfit's base cost plus its stored growth; the
 * ceiling is a general limit plus what the ability board grants.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Raises how much magic or how many skills an outfit can take along.</summary>
sealed class UnitCostTune() : RequestHandler(URL_UNIT_COST_TUNE)
{
    const int Magic = 1;

    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        var kind = exchange.Number(P_COST_GROWTH_TYPE);
        var count = exchange.Number(P_COST_GROWTH_CNT);
        if (!exchange.Player.Dresses.Has(dressId) || count < 1) throw Refusal.Unknown;
        var (rule, texts) = exchange.Rules.Get<UnitDressMst>(dressId);
        ref var dress = ref exchange.Player.Dresses[dressId];
        // A reference into the outfit, so the addition at the end changes the stored growth
        // itself. A kind other than Magic counts as skill.
        ref var growth = ref kind == Magic ? ref dress.CostGrowthMagic : ref dress.CostGrowthSkill;
        var now = growth + (kind == Magic ? rule.MAGIC_COST : rule.SKILL_COST);
        var highest = exchange.Rules.Define(DefineMstConst.DEFINE_SKILL_COST_LIMIT)
            + new AbilityBoard(exchange.Player, exchange.Rules, dressId).Grants(kind == Magic
                ? AbilityPieceType.AbilityPieceTypeMagicCostLb
                : AbilityPieceType.AbilityPieceTypePassiveSkillCostLb).Sum();
        // Compared with the room that is left, as adding a huge count to the current cost could
        // overflow. That also keeps the sum below within range.
        if (count > highest - now) throw Refusal.NotNow;

        // A step is priced by the cost it starts from. Going from 10 up by 3 adds the rows for 10,
        // 11 and 12, and not the one for 13.
        var souls = exchange.Rules.All<UnitDressCostTuneMst>()
            .Sum(step => step.COST >= now && step.COST < now + count ? step.NEED_ABILITY_PIECE_NUM : 0);
        foreach (var item in Goods.Read(rule.COST_UP_INFOValue(texts)))
            exchange.Goods.Pay(item.type, item.itemID, souls);
        growth += count;
    }
}
