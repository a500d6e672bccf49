using Tessary.Data;
using Vantrel.Server.Players;
using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Makes a player of a name.</summary>
sealed class CreateUser() : RequestHandler(URL_CREATE_USER)
{
    public override void Answer(Exchange exchange)
    {
        var name = exchange.Caller.HandleName;
        HandleName.Check(name, exchange.Rules);
        var player = exchange.Touch(exchange.Players.Create());
        var account = player.Account.Value;
        account.HandleName = name;
        account.DeviceID = exchange.Session.DeviceId;
        account.LoginStatus = UserInfo.LoginStatusTypes.LoginOK;
        NewPlayer.Equip(player, exchange.Rules, exchange.Time);
        exchange.Session.PlayerId = player.Id;
    }
}
