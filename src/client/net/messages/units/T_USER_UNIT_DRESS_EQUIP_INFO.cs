/*
 * Reads what each outfit has equipped and keeps it in a dictionary under the outfit id.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("OHsJHS6q"), Wire("qaGCiSV8", "_UPDATE")]
public sealed class T_USER_UNIT_DRESS_EQUIP_INFO()
    : RecordTable<T_USER_UNIT_DRESS_EQUIP_INFO, UnitDressEquipInfo>(
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressID),
    Column(P_EQUIP_INFO, (ref r) => ref r.EquipInfo),
    Column(P_PASSIVE_SKILL_INFO, (ref r) => ref r.PassiveSkillInfo),
    Column(P_MAGIC_INFO, (ref r) => ref r.MagicInfo));

public sealed class UserUnitDressEquipInfoResponse : MapResponse<T_USER_UNIT_DRESS_EQUIP_INFO, UnitDressEquipInfo>
{
    protected override Dictionary<int, UnitDressEquipInfo> Target =>
        DataManager.Instance.UserUnit.PublicInfo.UnitDressEquipInfoList;

    /// <summary>
    /// One entry per outfit, so equipment, passive skills and magic of an outfit share a record.
    /// </summary>
    protected override int Key(in UnitDressEquipInfo row) => row.UnitDressID;

    /// <summary>
    /// The base step runs inside Skills.Receive, itself inside Equipment.Receive, so both wrap the
    /// change to the dictionary.
    /// </summary>
    public override void Receive() =>
        DataManager.Instance.Equipment.Receive(() => DataManager.Instance.Skills.Receive(base.Receive));
}
