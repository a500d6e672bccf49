using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Asks another player to be a friend.</summary>
public sealed class FriendSendRequest(int friendID)
    : UserRequest(AT_FRIEND_REQUEST, ATK_FRIEND_REQUEST, URL_FRIEND_REQUEST, T_OPE_FRIEND.GetJsonFriendSend(friendID))
{
    public override void OnKpiEvent()
    {
        ReportFeat(AdSdk.TrackList.FriendRequest, AdSdk.UserProfileList.ExpFlagFriendRequest);
        Analytics.AttributionEvent(AdSdk.AttributionEventList.FriendRequest);
    }
}
