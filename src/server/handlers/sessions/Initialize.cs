using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>
/// Signs the device's player on. An account that has moved to another device stays closed to this one.
/// </summary>
sealed class Initialize() : RequestHandler(URL_INITIALIZE)
{
    public override void Answer(Exchange exchange)
    {
        var caller = exchange.Caller;
        var id = Numbers.Parse(caller.UserID);
        // A new player would take the id's place on the device, and the old one be lost for good.
        if (exchange.Players.IsDamaged(id)) throw Refusal.DamagedIn(exchange.Players.Folder);
        var player = exchange.Players.Find(id);
        exchange.Session.PlayerId = 0;
        if (player is null) caller.LoginStatus = UserInfo.LoginStatusTypes.CreateNew;
        else if (player.Account.Value.DeviceID != exchange.Session.DeviceId)
            caller.LoginStatus = UserInfo.LoginStatusTypes.NotSupport;
        else
        {
            if (exchange.Players.TakeSetBack(player.Id)) throw Refusal.SetBack;
            exchange.Session.PlayerId = player.Id;
            Transfers.Arrive(exchange.Player);
            caller = player.Account.Value;
        }
        exchange.Tell<T_USER_INFO, UserInfo>(caller);
    }
}
