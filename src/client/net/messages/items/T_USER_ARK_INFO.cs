/*
 * Maps the player's arks to ArkInfo and files them in ArkInfoList by ArkID, under a plain and an
 * _UPDATE code.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("sfKAPgO0"), Wire("xJl3StrS", "_UPDATE")]
public sealed class T_USER_ARK_INFO() : RecordTable<T_USER_ARK_INFO, ArkInfo>(
    Column(P_USER_ID),
    Column(P_ARK_ID, (ref r) => ref r.ArkID),
    Column(P_LV, (ref r) => ref r.Lv),
    Column(P_PURITY, (ref r) => ref r.Purity),
    Column(P_CREATEDATE, (ref r) => ref r.CreateDate),
    Column(P_NEW_RECORD, (ref r) => ref r.NewRecord));

/// <summary>
/// The base class reports the number of arks before and after as UserArkNum.
/// </summary>
public sealed class UserArkInfoResponse()
    : CountedMapResponse<T_USER_ARK_INFO, ArkInfo>(AdSdk.UserProfileList.UserArkNum)
{
    protected override Dictionary<int, ArkInfo> Target => DataManager.Instance.UserItem.ArkInfoList;

    protected override int Key(in ArkInfo row) => row.ArkID;
}
