namespace Tessary.Connect;

/// <summary>Takes the account over to this device.</summary>
[ServerAction("DEVICE_REGISTER", "GF1RBI6L", "W0LRWq5D01VHKgss", "RqdaEESPT9qldEM3", Error = "0910")]
public sealed class DeviceRegisterRequest(string? registerId, string? password, string? deviceId)
    : UserRequest(T_OPE_DEVICE.GetGeneralJson(registerId, password, deviceId));
