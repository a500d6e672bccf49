using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells whose account it is that a device would take over.</summary>
sealed class DeviceCheck() : RequestHandler(URL_DEVICE_CHECK)
{
    public override void Answer(Exchange exchange)
    {
        var account = Transfers.Find(exchange, exchange.Ask<T_OPE_DEVICE, OpeDevice>());
        exchange.Tell<T_OPE_DEVICE, OpeDevice>(Transfers.Describe(account));
    }
}
