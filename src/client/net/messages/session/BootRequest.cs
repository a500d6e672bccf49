using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class BootRequest() : BaseRequest(AT_BOOT, ATK_BOOT, URL_BOOT)
{
    protected override void CreateBody() => AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
}
