/*
 * Grants a facility's reward once enough of its treasure boxes are open.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards the number of treasure boxes that the player has opened.</summary>
sealed class TreasureHouseReward() : RequestHandler(URL_TREASURE_HOUSE_REWARD)
{
    public override void Answer(Exchange exchange)
    {
        var (reward, texts) = exchange.Rules.Get<TreasureHouseRewardMst>(exchange.Number(P_TREASURE_HOUSE_REWARD_ID));
        var boxes = exchange.Rules.All<AreaTreasureMst>();
        var progress = exchange.Progress;
        // A box counts as open when its completion switch is on, the one that TreasureFind hands
        // to Claim. Boxes of other facilities don't count: if 10 are needed, 9 here and 5
        // elsewhere are refused.
        var opened = boxes.Count(box =>
            box.AREA_FACILITY_ID == reward.AREA_FACILITY_ID && progress.IsOn(box.SWITCH_COMPValue(boxes)));
        if (opened < reward.COLLECT_CNT) throw Refusal.NotNow;
        exchange.Claim(reward.SWITCH_NEEDValue(texts), reward.SWITCH_COMPValue(texts), reward.REWARDValue(texts));
    }
}
