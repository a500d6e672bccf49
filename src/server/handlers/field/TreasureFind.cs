/*
 * Claims the content of a treasure box on the map.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Opens a treasure box of the map.</summary>
sealed class TreasureFind() : RequestHandler(URL_TREASURE_FIND)
{
    public override void Answer(Exchange exchange)
    {
        var (box, texts) = exchange.Rules.Get<AreaTreasureMst>(exchange.Number(P_AREA_TREASURE_ID));
        // The box has two conditions: this switch is asked for here, the other one goes to Claim.
        exchange.Progress.Need(box.UNLOCK_SWITCHValue(texts));
        exchange.Claim(box.SWITCH_NEEDValue(texts), box.SWITCH_COMPValue(texts), box.REWARDValue(texts));
    }
}
