/*
 * Tallies the dictionary's keys into three counts by the EQUIP_TYPE of their master data; the
 * values are not read.
 */
using Tessary.Data;

namespace Tessary.Util;

public static partial class ItemUtil
{
    /// <summary>How many different pieces of equipment there are of each sort.</summary>
    public static void GetItemEqiupNum(
        Dictionary<int, ItemEquipInfo> equipment, out int weaponNum, out int armorNum, out int accNum)
    {
        weaponNum = armorNum = accNum = 0;
        foreach (var itemId in equipment.Keys)
        {
            // A type outside these ranges, such as 18, counts nowhere, so the sum may be below
            // equipment.Count.
            switch (MasterUtil.GetItemEquipMst(itemId).EQUIP_TYPE)
            {
                case >= 10 and <= 17: weaponNum++; break;
                case >= 20 and <= 22: armorNum++; break;
                case 30: accNum++; break;
            }
        }
    }
}
