using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Asks which account a transfer id and its password stand for.</summary>
public sealed class DeviceCheckRequest(string? registerId, string? password, string? deviceId)
    : UserRequest(AT_DEVICE_CHECK, ATK_DEVICE_CHECK, URL_DEVICE_CHECK,
        T_OPE_DEVICE.GetGeneralJson(registerId, password, deviceId));
