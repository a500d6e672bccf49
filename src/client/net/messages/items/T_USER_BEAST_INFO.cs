/*
 * Maps the player's beasts to BeastInfo and files them in BeastInfoList by BeastID.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("WMvWsa7s"), Wire("70JS9gdh", "_UPDATE")]
public sealed class T_USER_BEAST_INFO() : RecordTable<T_USER_BEAST_INFO, BeastInfo>(
    Column(P_USER_ID),
    Column(P_BEAST_ID, (ref r) => ref r.BeastID),
    Column(P_LV, (ref r) => ref r.Lv));

/// <summary>
/// The base class reports the number of beasts before and after as ItemSummonsStoneNum.
/// </summary>
public sealed class UserBeastInfoResponse()
    : CountedMapResponse<T_USER_BEAST_INFO, BeastInfo>(AdSdk.UserProfileList.ItemSummonsStoneNum)
{
    protected override Dictionary<int, BeastInfo> Target => DataManager.Instance.UserItem.BeastInfoList;

    protected override int Key(in BeastInfo row) => row.BeastID;
}
