using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells whether there is something new to download.</summary>
sealed class ResourceVersion() : RequestHandler(URL_GET_RSC_VERSION)
{
    public override void Answer(Exchange exchange)
    {
        exchange.Tell<T_UNIFIED_VERSION_INFO, UnifiedVersionInfo>(exchange.World.Versions);
    }
}
