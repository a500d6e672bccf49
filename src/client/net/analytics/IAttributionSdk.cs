namespace Tessary;

/// <summary>A service that tells which advertisement brought a player.</summary>
public interface IAttributionSdk
{
    /// <summary>Null as long as it isn't known.</summary>
    Attribution? Attribution { get; }

    void Track(AdSdk.AttributionEventList index);
    void TrackRevenue(AdSdk.AttributionEventList index, double amount, string currency);
}
