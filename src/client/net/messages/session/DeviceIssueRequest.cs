namespace Tessary.Connect;

/// <summary>Asks for a transfer id that goes with the password.</summary>
[ServerAction("DEVICE_ISSUE", "9rkiLNa7", "sLiRd4jgy1lYs19L", "R1oIk55EnEHZIS0U", Error = "0909")]
public sealed class DeviceIssueRequest(string? password) : UserRequest(T_OPE_DEVICE.GetIssueJson(password));
