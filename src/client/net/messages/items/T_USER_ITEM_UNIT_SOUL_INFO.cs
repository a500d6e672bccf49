/*
 * Maps the wire columns of the player's unit souls to ItemUnitSoulInfo, and points the response at
 * the dictionary for them, keyed by ItemUnitSoulID. The counting base is given ItemUnitsaulNum as
 * the profile entry.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// P_USER_ID names no field here.
/// </summary>
[Wire("W7YE1yIi"), Wire("V9XVnIpl", "_UPDATE")]
public sealed class T_USER_ITEM_UNIT_SOUL_INFO()
    : RecordTable<T_USER_ITEM_UNIT_SOUL_INFO, ItemUnitSoulInfo>(
    Column(P_USER_ID),
    Column(P_ITEM_UNIT_SOUL_ID, (ref r) => ref r.ItemUnitSoulID),
    Column(P_POSSESSION, (ref r) => ref r.Possession),
    Column(P_TOTAL_POSSESSION, (ref r) => ref r.TotalPossession));

public sealed class UserItemUnitSoulInfoResponse()
    : CountedMapResponse<T_USER_ITEM_UNIT_SOUL_INFO, ItemUnitSoulInfo>(AdSdk.UserProfileList.ItemUnitsaulNum)
{
    protected override Dictionary<int, ItemUnitSoulInfo> Target => DataManager.Instance.UserItem.ItemUnitSoulInfoList;

    protected override int Key(in ItemUnitSoulInfo row) => row.ItemUnitSoulID;
}
