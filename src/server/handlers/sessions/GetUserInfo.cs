/*
 * Brings the player up to date and then tells the player's tables, along with the gacha tables
 * from the rules. The steps that can change the player run before the loop at the end, so that the
 * answer carries their results. A new step of that kind belongs before the loop too.
 */
using Vantrel.Server.Quests;
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using GachaDetailMst = Tessary.Master.GachaDetailMst;
using GachaMst = Tessary.Master.GachaMst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells all about the player, and what is open in the world.</summary>
sealed class GetUserInfo() : RequestHandler(URL_GET_USER_INFO)
{
    public override void Answer(Exchange exchange)
    {
        var rules = exchange.Rules;
        new LostContent(exchange.Player, rules).LayDown();
        NewPlayer.CatchUp(exchange.Player, rules);
        EarlierClock.Arrive(exchange);
        ShopList.RenewStocks(exchange);
        Calendar.Turn(exchange);
        exchange.Tell(T_GACHA_MST.ClassName(), rules.ToTable<T_GACHA_MST, GachaMst>(rules.All<GachaMst>()));
        exchange.Tell(
            T_GACHA_DETAIL_MST.ClassName(),
            rules.ToTable<T_GACHA_DETAIL_MST, GachaDetailMst>(rules.All<GachaDetailMst>()));
        foreach (var (code, table) in exchange.Player.Told) exchange.Tell(code, table);
    }
}
