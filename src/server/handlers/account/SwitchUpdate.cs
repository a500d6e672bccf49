using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Takes over the switches that the player has reached in the game.</summary>
sealed class SwitchUpdate() : RequestHandler(URL_UPDATE_SWITCH_INFO)
{
    public override void Answer(Exchange exchange)
    {
        exchange.Progress.TurnOn(exchange.Text(P_OPEN_SWITCH_INFO));
    }
}
