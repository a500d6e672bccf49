using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Asks for a transfer id that goes with the password.</summary>
public sealed class DeviceIssueRequest(string? password)
    : UserRequest(AT_DEVICE_ISSUE, ATK_DEVICE_ISSUE, URL_DEVICE_ISSUE, T_OPE_DEVICE.GetIssueJson(password));
