using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class GetUserInfoRequest() : BaseRequest(AT_GET_USER_INFO, ATK_GET_USER_INFO, URL_GET_USER_INFO)
{
    protected override void CreateBody() => AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
}
