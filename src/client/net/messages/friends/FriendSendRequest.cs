/*
 * Sends the friend id to the server and, in OnKpiEvent, reports the request to the analytics.
 */
namespace Tessary.Connect;

/// <summary>Asks another player to be a friend.</summary>
[ServerAction("FRIEND_REQUEST", "eaXMY79g", "Pzx1J5s9hjkpsj4w", "aNR3Oz3KSEgEjQjF", Error = "0701")]
public sealed class FriendSendRequest(int friendID) : UserRequest(T_OPE_FRIEND.GetJsonFriendSend(friendID))
{
    /// <summary>
    /// Reported twice over: as a feat with its profile flag, and as an attribution event.
    /// </summary>
    public override void OnKpiEvent()
    {
        ReportFeat(AdSdk.TrackList.FriendRequest, AdSdk.UserProfileList.ExpFlagFriendRequest);
        Analytics.AttributionEvent(AdSdk.AttributionEventList.FriendRequest);
    }
}
