using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CreateUserRequest() : BaseRequest(AT_CREATE_USER, ATK_CREATE_USER, URL_CREATE_USER)
{
    protected override void CreateBody() => AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
}
