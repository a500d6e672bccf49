using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class GetUserInfoRequest() : UserRequest(AT_GET_USER_INFO, ATK_GET_USER_INFO, URL_GET_USER_INFO);
