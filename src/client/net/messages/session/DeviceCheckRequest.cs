namespace Tessary.Connect;

/// <summary>Asks which account a transfer id and its password stand for.</summary>
[ServerAction("DEVICE_CHECK", "4DkbzE89", "XD2gNwoDhQnY23tD", "6jZnk57O6ScgzkAh", Error = "0916")]
public sealed class DeviceCheckRequest(string? registerId, string? password, string? deviceId)
    : UserRequest(T_OPE_DEVICE.GetGeneralJson(registerId, password, deviceId));
