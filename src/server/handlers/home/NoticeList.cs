using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells the news. Nobody needs to have signed on for them.</summary>
class NoticeList(string path) : RequestHandler(path)
{
    NoticeList() : this(URL_NOTICE_UPDATE) { }

    public override void Answer(Exchange exchange) =>
        exchange.Tell<T_NOTICE_MST, NoticeMst>(exchange.World.Rows<T_NOTICE_MST, NoticeMst>());
}
