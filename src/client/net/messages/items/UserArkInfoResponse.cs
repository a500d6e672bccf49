/*
 * Directs received ark rows to DataManager's ArkInfoList, keyed by ArkID, with UserArkNum as
 * profile entry.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserArkInfoResponse()
    : CountedMapResponse<T_USER_ARK_INFO, ArkInfo>(AdSdk.UserProfileList.UserArkNum)
{
    protected override Dictionary<int, ArkInfo> Target => DataManager.Instance.UserItem.ArkInfoList;

    protected override int Key(in ArkInfo row) => row.ArkID;
}
