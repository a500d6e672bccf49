/*
 * Sets a read flag for each listed notice that the world knows; other ids are ignored. Flags are
 * kept per CreateYear, with SwitchIndex as the place within that year.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Notes which news the player has read.</summary>
sealed class NoticeRead() : RequestHandler(URL_NOTICE_READ_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        var read = Numbers.List(exchange.Text(P_NOTICE_ID_LIST), ',');
        foreach (var notice in exchange.World.Rows<T_NOTICE_MST, NoticeMst>()
            .Where(notice => read.Contains(notice.NoticeId)))
            Flags.Set(ref exchange.Player.ReadNotices[notice.CreateYear].SwitchInfo, $"{notice.SwitchIndex}");
    }
}
