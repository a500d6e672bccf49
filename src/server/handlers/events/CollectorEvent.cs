using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Notes a story that the player has seen with a collector.</summary>
sealed class CollectorEvent() : RequestHandler(URL_MONS_COLLECTOR_EVENT_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        var (story, texts) =
            exchange.Rules.Get<MonsterCollectorEventMst>(exchange.Number(P_MONSTER_COLLECTOR_EVENT_ID));
        exchange.ClaimOnce(story.SWITCH_NEEDValue(texts), story.SWITCH_COMPValue(texts), story.REWARDValue(texts));
    }
}
