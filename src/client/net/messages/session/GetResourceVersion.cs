using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class GetResourceVersion() : BaseRequest(AT_GET_RSC_VERSION, ATK_GET_RSC_VERSION, URL_GET_RSC_VERSION)
{
    protected override void CreateBody() => AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
}
