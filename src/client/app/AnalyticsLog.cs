/*
 * Stands in for an analytics service by writing each call to the log. The integer profile values
 * for UserHomeCharaName and WorldmapClearStory are also kept, so that they can be read back; both
 * properties are 0 until such a value comes.
 */
using Vantrel;

namespace Tessary;

/// <summary>Sends nothing anywhere: it tells the log.</summary>
sealed class AnalyticsLog : IAnalytics
{
    public int HomeUnitId { get; private set; }
    public int LatestQuestId { get; private set; }

    public void AnalyticsSetID(string id) => Log.Info($"player {id}");

    /// <summary>
    /// A null list is taken as an empty one; the join then gives nothing, and TrimEnd removes the
    /// space left after the event.
    /// </summary>
    public void AnalyticsTrak(AdSdk.TrackList trackList, List<string>? value) =>
        Log.Info($"{trackList} {string.Join(", ", value ?? [])}".TrimEnd());

    public void AnalyticsUserProfile(AdSdk.UserProfileList userProfileList, int value)
    {
        if (userProfileList == AdSdk.UserProfileList.UserHomeCharaName) HomeUnitId = value;
        if (userProfileList == AdSdk.UserProfileList.WorldmapClearStory) LatestQuestId = value;
        Log.Info($"{userProfileList} = {value}");
    }

    public void AnalyticsUserProfile(AdSdk.UserProfileList userProfileList, string value) => Log.Info($"{userProfileList} = {value}");

    public void AnalyticsUserProfileGacha(int detailId) => Log.Info($"gacha {detailId}");

    public void AttributionEvent(AdSdk.AttributionEventList index) => Log.Info($"{index}");
}
