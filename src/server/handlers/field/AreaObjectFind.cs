/*
 * Claims the reward of a map object, handing its switches to Claim along with a cost, which other
 * claims leave out.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards something found on the map.</summary>
sealed class AreaObjectFind() : RequestHandler(URL_AREA_OBJECT_FIND)
{
    public override void Answer(Exchange exchange)
    {
        var (found, texts) = exchange.Rules.Get<AreaObjectMst>(exchange.Number(P_AREA_OBJECT_ID));
        exchange.Claim(found.SWITCH_NEEDValue(texts), found.SWITCH_COMPValue(texts), found.REWARDValue(texts),
            found.COSTValue(texts));
    }
}
