namespace Tessary.Connect;

/// <summary>Gives a transfer id back.</summary>
[ServerAction("DEVICE_INITIALIZE", "k3fQZ7MH", "R90vf0ewxfvEeiAy", "ZQwqDoMxl3MpSH2J", Error = "0911")]
public sealed class DeviceInitializeRequest(string? registerId, string? deviceId)
    : UserRequest(T_OPE_DEVICE.GetInitializeJson(registerId, deviceId));
