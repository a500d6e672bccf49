/*
 * Maps the wire columns of the player's materials to ItemMaterialInfo, and points the response at
 * the dictionary for them, keyed by ItemMaterialID. The counting base is given ItemMaterialNum as
 * the profile entry.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// Possession and TotalPossession are separate columns, and P_USER_ID names no field to go to.
/// </summary>
[Wire("faFnR0gg"), Wire("egY08lCL", "_UPDATE")]
public sealed class T_USER_ITEM_MATERIAL_INFO()
    : RecordTable<T_USER_ITEM_MATERIAL_INFO, ItemMaterialInfo>(
    Column(P_USER_ID),
    Column(P_ITEM_MATERIAL_ID, (ref r) => ref r.ItemMaterialID),
    Column(P_POSSESSION, (ref r) => ref r.Possession),
    Column(P_TOTAL_POSSESSION, (ref r) => ref r.TotalPossession),
    Column(P_NEW_RECORD, (ref r) => ref r.NewRecord));

public sealed class UserItemMaterialInfoResponse()
    : CountedMapResponse<T_USER_ITEM_MATERIAL_INFO, ItemMaterialInfo>(AdSdk.UserProfileList.ItemMaterialNum)
{
    protected override Dictionary<int, ItemMaterialInfo> Target => DataManager.Instance.UserItem.ItemMaterialInfoList;

    protected override int Key(in ItemMaterialInfo row) => row.ItemMaterialID;
}
