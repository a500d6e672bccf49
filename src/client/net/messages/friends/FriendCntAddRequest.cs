using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Buys room for more friends.</summary>
public sealed class FriendCntAddRequest(int cntExtUnit)
    : UserRequest(AT_FRIEND_CNT_ADD, ATK_FRIEND_CNT_ADD, URL_FRIEND_CNT_ADD,
        T_OPE_FRIEND.GetJsonFriendCntAdd(cntExtUnit))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.ShopBuyFriend, AdSdk.UserProfileList.ExpFlagBuyFriend);
}
