/*
 * Closes the transfer for the signed-on player first, so that the description sent back shows the
 * account as it is afterwards.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Keeps the account on its device.</summary>
sealed class DeviceInitialize() : RequestHandler(URL_DEVICE_INITIALIZE)
{
    public override void Answer(Exchange exchange)
    {
        Transfers.Close(exchange.Player);
        exchange.Tell<T_OPE_DEVICE, OpeDevice>(Transfers.Describe(exchange.Player));
    }
}
