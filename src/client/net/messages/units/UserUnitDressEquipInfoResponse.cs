/*
 * Keys the dress equipment rows by UnitDressID for the stored dictionary, and sets each row's
 * saved fields from its current ones.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserUnitDressEquipInfoResponse : MapResponse<T_USER_UNIT_DRESS_EQUIP_INFO, UnitDressEquipInfo>
{
    protected override Dictionary<int, UnitDressEquipInfo> Target =>
        DataManager.Instance.UserUnit.PublicInfo.UnitDressEquipInfoList;

    protected override int Key(in UnitDressEquipInfo row) => row.UnitDressID;

    public override void ParseResponse(JsonKeyValue table)
    {
        base.ParseResponse(table);
        // By ref, so that the assignments reach the elements of Rows themselves.
        foreach (ref var row in Rows.AsSpan())
        {
            row.SavedEquipInfo = row.EquipInfo;
            row.SavedPassiveSkillInfo = row.PassiveSkillInfo;
            row.SavedMagicInfo = row.MagicInfo;
        }
    }
}
