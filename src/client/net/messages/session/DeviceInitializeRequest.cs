using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Gives a transfer id back.</summary>
public sealed class DeviceInitializeRequest(string? registerId, string? deviceId)
    : UserRequest(AT_DEVICE_INITIALIZE, ATK_DEVICE_INITIALIZE, URL_DEVICE_INITIALIZE,
        T_OPE_DEVICE.GetInitializeJson(registerId, deviceId));
