using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Asks for a transfer id that goes with the password.</summary>
public sealed class DeviceIssueRequest(string? password)
    : BaseRequest(AT_DEVICE_ISSUE, ATK_DEVICE_ISSUE, URL_DEVICE_ISSUE)
{
    protected override void CreateBody()
    {
        AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
        AddBody(T_OPE_DEVICE.ClassName(), T_OPE_DEVICE.GetIssueJson(password));
    }
}
