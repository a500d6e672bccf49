using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells all about the player, and what goes on in the world.</summary>
sealed class GetUserInfo() : RequestHandler(URL_GET_USER_INFO)
{
    public override void Answer(Exchange exchange)
    {
        foreach (var (code, table) in exchange.World.Tables) exchange.Tell(code, table);
        foreach (var (code, table) in exchange.Player.Told) exchange.Tell(code, table);
    }
}
