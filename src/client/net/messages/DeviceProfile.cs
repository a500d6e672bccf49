namespace Tessary.Connect;

/// <summary>What requests tell the server about the device.</summary>
public sealed record DeviceProfile
{
    public static DeviceProfile Current { get; set; } = new();

    public int Platform { get; init; } = 2;
    public string Model { get; init; } = "";
    public string DeviceId { get; init; } = "";
    public string DeviceToken { get; init; } = "";
    public int GraphicsTier { get; init; } = 4;
    public string GraphicsVendor { get; init; } = "";
    public string GraphicsVersion { get; init; } = "";
    public string GraphicsName { get; init; } = "";
}
