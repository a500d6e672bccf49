using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Asks another player to be a friend.</summary>
public sealed class FriendSendRequest(int friendID)
    : UserRequest(AT_FRIEND_REQUEST, ATK_FRIEND_REQUEST, URL_FRIEND_REQUEST)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_FRIEND.ClassName(), T_OPE_FRIEND.GetJsonFriendSend(friendID));

    public override void OnKpiEvent()
    {
        Analytics.AnalyticsTrak(AdSdk.TrackList.FriendRequest, AnalyticsValue);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagFriendRequest, 1);
        Analytics.AttributionEvent(AdSdk.AttributionEventList.FriendRequest);
    }
}
