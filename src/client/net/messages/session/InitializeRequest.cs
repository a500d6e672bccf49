using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class InitializeRequest() : BaseRequest(AT_INITIALIZE, ATK_INITIALIZE, URL_INITIALIZE)
{
    protected override void CreateBody() => AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
}
