using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>The server has no debug commands.</summary>
sealed class DebugAction() : RequestHandler(URL_DEBUG_ACTION)
{
    public override void Answer(Exchange exchange) { }
}
