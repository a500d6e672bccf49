using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Notes a story that the player has seen with the band.</summary>
sealed class MusicEvent() : RequestHandler(URL_MUSIC_EVENT_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        var (story, texts) = exchange.Rules.Get<MusicEventMst>(exchange.Number(P_MUSIC_EVENT_ID));
        exchange.ClaimOnce(story.SWITCH_NEEDValue(texts), story.SWITCH_COMPValue(texts), story.REWARDValue(texts));
    }
}
