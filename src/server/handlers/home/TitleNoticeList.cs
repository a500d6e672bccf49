using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>The same on the title.</summary>
sealed class TitleNoticeList() : NoticeList(URL_NOTICE_UPDATE_TITLE);
