/*
 * Directs received material rows to DataManager's ItemMaterialInfoList, keyed by ItemMaterialID,
 * with ItemMaterialNum as the profile entry for the base.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserItemMaterialInfoResponse()
    : CountedMapResponse<T_USER_ITEM_MATERIAL_INFO, ItemMaterialInfo>(AdSdk.UserProfileList.ItemMaterialNum)
{
    protected override Dictionary<int, ItemMaterialInfo> Target => DataManager.Instance.UserItem.ItemMaterialInfoList;

    protected override int Key(in ItemMaterialInfo row) => row.ItemMaterialID;
}
