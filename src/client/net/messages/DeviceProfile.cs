namespace Tessary.Connect;

/// <summary>What requests tell the server about the device.</summary>
public sealed record DeviceProfile
{
    public static DeviceProfile Current { get; set; } = new();

    public int Platform { get; init; } = 2;
    public string Model { get; init; } = "";
    public string DeviceToken { get; init; } = "";
    /// <summary>From 0 for the weakest to 4; the two below follow from it.</summary>
    public int GraphicsTier { get; init; } = 4;
    public int DpiTier { get; init; } = 2;
    public int PostEffectTier { get; init; } = 3;
    public string GraphicsVendor { get; init; } = "";
    public string GraphicsVersion { get; init; } = "";
    public string GraphicsName { get; init; } = "";
}
