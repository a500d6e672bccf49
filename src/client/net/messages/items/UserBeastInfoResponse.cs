/*
 * Directs received beast rows to DataManager's BeastInfoList, keyed by BeastID; the profile entry
 * for them is ItemSummonsStoneNum.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserBeastInfoResponse()
    : CountedMapResponse<T_USER_BEAST_INFO, BeastInfo>(AdSdk.UserProfileList.ItemSummonsStoneNum)
{
    protected override Dictionary<int, BeastInfo> Target => DataManager.Instance.UserItem.BeastInfoList;

    protected override int Key(in BeastInfo row) => row.BeastID;
}
