/*
 * Takes in the player's equipment rows and tells the analytics how the stock changed. The table
 * maps each wire column to a field of ItemEquipInfo, and the response names the dictionary and its
 * key. Receive wraps the base's work in two counts of that same dictionary and reports each sort's
 * count before and after.
 */
using Tessary.Master;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("cJvKCM3g"), Wire("lOnPK0MT", "_UPDATE")]
public sealed class T_USER_ITEM_EQUIP_INFO()
    : RecordTable<T_USER_ITEM_EQUIP_INFO, ItemEquipInfo>(
    Column(P_USER_ID),
    Column(P_ITEM_EQUIP_ID, (ref r) => ref r.ItemEquipID),
    Column(P_POSSESSION, (ref r) => ref r.Possession),
    Column(P_NEW_RECORD, (ref r) => ref r.NewRecord));

public sealed class UserItemEquipInfoResponse : MapResponse<T_USER_ITEM_EQUIP_INFO, ItemEquipInfo>
{
    protected override Dictionary<int, ItemEquipInfo> Target => DataManager.Instance.UserItem.ItemEquipInfoList;

    protected override int Key(in ItemEquipInfo row) => row.ItemEquipID;

    /// <summary>The analytics hear how many there are of each sort, once the master can tell.</summary>
    public override void Receive()
    {
        if (!MasterManager.Instance.IsInitialized)
        {
            base.Receive();
            return;
        }
        // This count has to come before base.Receive: both counts read Target, so taken later the
        // old numbers would equal the new ones.
        ItemUtil.GetItemEqiupNum(Target, out var weapons, out var armors, out var accessories);
        base.Receive();
        ItemUtil.GetItemEqiupNum(Target, out var weaponNum, out var armorNum, out var accNum);
        ReportChange(AdSdk.UserProfileList.ItemWeaponNum, weapons, weaponNum);
        ReportChange(AdSdk.UserProfileList.ItemArmorNum, armors, armorNum);
        ReportChange(AdSdk.UserProfileList.ItemAccessoryNum, accessories, accNum);
    }
}
