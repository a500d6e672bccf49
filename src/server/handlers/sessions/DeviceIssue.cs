using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sets the password with which another device may take the account over.</summary>
sealed class DeviceIssue() : RequestHandler(URL_DEVICE_ISSUE)
{
    public override void Answer(Exchange exchange)
    {
        Transfers.Open(exchange.Player, exchange.Text(P_REGISTER_PASSWORD));
        exchange.Tell<T_OPE_DEVICE, OpeDevice>(Transfers.Describe(exchange.Player));
    }
}
