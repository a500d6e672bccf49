using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Takes the account over to this device.</summary>
public sealed class DeviceRegisterRequest(string? registerId, string? password, string? deviceId)
    : UserRequest(AT_DEVICE_REGISTER, ATK_DEVICE_REGISTER, URL_DEVICE_REGISTER,
        T_OPE_DEVICE.GetGeneralJson(registerId, password, deviceId));
