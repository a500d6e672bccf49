/*
 * Gives the session a player under the name asked for, either an unused one made earlier or a new
 * one. A new player is equipped, tied to the session and then welcomed by friends, mailbox and
 * shop.
 */
using Vantrel.Server.Home;
using Vantrel.Server.Shops;
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Makes a player of a name.</summary>
sealed class CreateUser() : RequestHandler(URL_CREATE_USER)
{
    public override void Answer(Exchange exchange)
    {
        var name = exchange.Caller.HandleName;
        PlayerTexts.CheckName(name, exchange.Rules);
        // Who never got the answer asks again, and is the same player.
        var former = exchange.Players.All.FirstOrDefault(player => !player.Quests.Any()
            && player.Account.Value.DeviceID == exchange.Session.DeviceId && player.Account.Value.HandleName == name);
        if (former is not null)
        {
            exchange.Session.PlayerId = former.Id;
            exchange.Tell<T_USER_INFO, UserInfo>(former.Account.Value);
            return;
        }
        var player = exchange.Touch(exchange.Players.Create());
        var account = player.Account.Value;
        account.HandleName = name;
        account.DeviceID = exchange.Session.DeviceId;
        account.LoginStatus = UserInfo.LoginStatusTypes.LoginOK;
        NewPlayer.Equip(player, exchange.Rules, exchange.Time);
        // Set before the welcomes, which get only the exchange and not the player.
        exchange.Session.PlayerId = player.Id;
        new Friends(exchange).Welcome();
        Mailbox.Welcome(exchange);
        ShopList.Welcome(exchange);
        // Without lessons, the player starts with them passed and their features open.
        if (exchange.World.GivesLessons) return;
        Lessons.Pass(player, exchange.Rules, exchange.Time);
        Lessons.OpenFeatures(player, exchange.Rules);
    }
}
