/*
 * Sends cntExtUnit as the request's single value and, in OnKpiEvent, reports the purchase as a
 * feat with its profile flag.
 */
namespace Tessary.Connect;

/// <summary>Buys room for more friends.</summary>
[ServerAction("FRIEND_CNT_ADD", "mMoVv76h", "UjQVSIgDcVgk2u9T", "nIBsBcIK4L84MoaF")]
public sealed class FriendCntAddRequest(int cntExtUnit) : UserRequest(T_OPE_FRIEND.GetJsonFriendCntAdd(cntExtUnit))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.ShopBuyFriend, AdSdk.UserProfileList.ExpFlagBuyFriend);
}
