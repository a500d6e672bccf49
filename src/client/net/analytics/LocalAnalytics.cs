using Vantrel.Platform;

namespace Tessary;

/// <summary>
/// Stands for both services: it sends nothing anywhere, and keeps what it is told in a file on this machine.
/// </summary>
sealed class LocalAnalytics : IAnalyticsSdk, IAttributionSdk
{
    const string FileName = "analytics.log";
    const long MaxSize = 1 << 20;

    readonly string path = Path.Combine(Folders.Persistent, FileName);

    /// <summary>Begins a new file when the old one has grown too long.</summary>
    public LocalAnalytics() => Try(() =>
    {
        Directory.CreateDirectory(Folders.Persistent);
        if (new FileInfo(path) is { Exists: true, Length: > MaxSize }) File.Delete(path);
    });

    public Attribution? Attribution => null;

    public void SetUserId(string id) => Write($"user {id}");
    public void Track(string name, string? properties) => Write($"event {name} {properties}");
    public void TrackPurchase(string product, double amount, string currency) =>
        Write($"purchase {product} {amount} {currency}");
    public void SetProfile(string key, int value) => Write($"profile {key} = {value}");
    public void SetProfile(string key, string value) => Write($"profile {key} = {value}");
    public void Track(AdSdk.AttributionEventList index) => Write($"attribution {index}");
    public void TrackRevenue(AdSdk.AttributionEventList index, double amount, string currency) =>
        Write($"attribution {index} {amount} {currency}");

    void Write(FormattableString what)
    {
        var line = FormattableString.Invariant(what).ReplaceLineEndings(" ").TrimEnd();
        var time = Clock.UtcNow.ToString(UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture);
        Try(() => File.AppendAllText(path, $"{time} {line}\n"));
    }

    /// <summary>The game goes on without its log.</summary>
    static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Once($"{FileName} can't be written: {fault.Message}");
        }
    }
}
