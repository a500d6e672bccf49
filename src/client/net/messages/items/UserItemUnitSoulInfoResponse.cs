/*
 * Directs received unit soul rows to DataManager's ItemUnitSoulInfoList, keyed by ItemUnitSoulID,
 * with ItemUnitsaulNum as the profile entry.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserItemUnitSoulInfoResponse()
    : CountedMapResponse<T_USER_ITEM_UNIT_SOUL_INFO, ItemUnitSoulInfo>(AdSdk.UserProfileList.ItemUnitsaulNum)
{
    protected override Dictionary<int, ItemUnitSoulInfo> Target => DataManager.Instance.UserItem.ItemUnitSoulInfoList;

    protected override int Key(in ItemUnitSoulInfo row) => row.ItemUnitSoulID;
}
