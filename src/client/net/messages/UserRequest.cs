namespace Tessary.Connect;

/// <summary>A request that begins with who asks: the player and the device.</summary>
/// <param name="operation">What is asked for, fixed here whenever it is sent. What is null is left out.</param>
public abstract class UserRequest(params JsonKeyValue?[] operation) : BaseRequest
{
    protected sealed override void CreateBody()
    {
        AddBody(T_USER_INFO.GetJson());
        foreach (var table in operation)
            if (table is not null) AddBody(table);
    }

    /// <summary>Reports the event, and that the player has come to know what it is about.</summary>
    protected void ReportFeat(AdSdk.TrackList track, AdSdk.UserProfileList flag)
    {
        Analytics.AnalyticsTrak(track, AnalyticsValue);
        Analytics.AnalyticsUserProfile(flag, 1);
    }

    /// <summary>Reports the event with the id of what it is about, in place of what the sender gave along.</summary>
    protected void TrackId(AdSdk.TrackList track, int id)
    {
        SetAnalyticsValue([id.ToString(CultureInfo.InvariantCulture)]);
        Analytics.AnalyticsTrak(track, AnalyticsValue);
    }
}
