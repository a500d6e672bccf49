/*
 * Looks up the account that the request describes, moves it to this session's device and signs the
 * session on as its player, so that later requests act for that account.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Takes an account over to the device that asks.</summary>
sealed class DeviceRegister() : RequestHandler(URL_DEVICE_REGISTER)
{
    public override void Answer(Exchange exchange)
    {
        var account = exchange.Touch(Transfers.Find(exchange, exchange.Ask<T_OPE_DEVICE, OpeDevice>()));
        Transfers.Move(account, exchange.Session.DeviceId);
        exchange.Session.PlayerId = account.Id;
        exchange.Tell<T_OPE_DEVICE, OpeDevice>(Transfers.Describe(account));
    }
}
