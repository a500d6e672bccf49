using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class NoticeUpdateTitle()
    : UserRequest(AT_NOTICE_UPDATE_TITLE, ATK_NOTICE_UPDATE_TITLE, URL_NOTICE_UPDATE_TITLE);
