namespace Tessary.Connect;

/// <summary>
/// Takes one table of a reply into the player data store, in two steps: <see cref="ParseResponse"/> reads and checks
/// the rows of every table before the first <see cref="Receive"/> writes, so a broken reply changes nothing.
/// </summary>
public abstract class BaseResponse
{
    protected static IAnalytics Analytics => ConnectHost.Current.Analytics;

    public ReceiveMode ReceiveMode { get; init; } = ReceiveMode.Default;

    public bool IsReceiveDefault() => ReceiveMode == ReceiveMode.Default;

    public bool IsReceiveUpdate() => ReceiveMode == ReceiveMode.Update;

    public bool IsReceiveDelete() => ReceiveMode == ReceiveMode.Delete;

    /// <summary>The codes of the columns that the response knows.</summary>
    public abstract string[] Keys();

    public abstract void ParseResponse(JsonKeyValue table);

    public abstract void Receive();

    protected static void ReportChange(AdSdk.UserProfileList profile, int before, int after)
    {
        if (after != before) Analytics.AnalyticsUserProfile(profile, after);
    }
}
