namespace Tessary;

/// <summary>Where the game reports what players do.</summary>
public interface IAnalytics
{
    /// <summary>The values last reported for the home unit and the latest story quest; 0 before.</summary>
    int HomeUnitId { get; }
    int LatestQuestId { get; }

    /// <summary>Whom the following reports are about.</summary>
    void AnalyticsSetID(string id);

    void AnalyticsTrak(AdSdk.TrackList trackList, List<string>? value);
    void AnalyticsUserProfile(AdSdk.UserProfileList userProfileList, int value);
    void AnalyticsUserProfile(AdSdk.UserProfileList userProfileList, string value);
    void AnalyticsUserProfileGacha(int detailId);
    void AttributionEvent(AdSdk.AttributionEventList index);
}
