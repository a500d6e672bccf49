using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class MailListRequest() : UserRequest(AT_MAIL_LIST, ATK_MAIL_LIST, URL_MAIL_LIST);
