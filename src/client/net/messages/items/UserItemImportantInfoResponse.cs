/*
 * Directs received rows of important items to DataManager's ItemImportantInfoList, keyed by
 * ItemImportantID, with ItemImportantNum as the profile entry.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserItemImportantInfoResponse()
    : CountedMapResponse<T_USER_ITEM_IMPORTANT_INFO, ItemImportantInfo>(AdSdk.UserProfileList.ItemImportantNum)
{
    protected override Dictionary<int, ItemImportantInfo> Target => DataManager.Instance.UserItem.ItemImportantInfoList;

    protected override int Key(in ItemImportantInfo row) => row.ItemImportantID;
}
