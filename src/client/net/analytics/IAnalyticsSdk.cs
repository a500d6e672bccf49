namespace Tessary;

/// <summary>A service that counts what players do.</summary>
public interface IAnalyticsSdk
{
    void SetUserId(string id);

    /// <param name="properties">A list in braces; null for none.</param>
    void Track(string name, string? properties);

    void TrackPurchase(string product, double amount, string currency);
    void SetProfile(string key, int value);
    void SetProfile(string key, string value);
}
