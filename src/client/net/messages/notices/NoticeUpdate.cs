using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class NoticeUpdate() : UserRequest(AT_NOTICE_UPDATE, ATK_NOTICE_UPDATE, URL_NOTICE_UPDATE);
