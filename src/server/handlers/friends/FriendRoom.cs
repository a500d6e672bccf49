/*
 * Raises the team's room for friends by whole units, refuses fewer than one unit or a total above
 * the FRIEND_EXT_CNT of the team's level, and then takes the price once per unit.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sells room for more friends.</summary>
sealed class FriendRoom() : RequestHandler(URL_FRIEND_CNT_ADD)
{
    public override void Answer(Exchange exchange)
    {
        var rules = exchange.Rules;
        var units = exchange.Number(P_CNT_EXT_UNIT);
        ref var team = ref exchange.Player.Team.Value;
        team.FriendCntAdd += units * rules.Define(DefineMstConst.DEFINE_FRIEND_CNT_ADD_UNIT);
        if (units < 1 || team.FriendCntAdd > rules.Get<TeamLvMst>(team.Lv).Row.FRIEND_EXT_CNT)
            throw Refusal.NotNow.Returning();
        exchange.Goods.Pay(rules.DefineText(DefineMstConst.DEFINE_FRIEND_CNT_ADD_COST), units);
    }
}
