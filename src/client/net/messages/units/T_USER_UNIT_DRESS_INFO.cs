/*
 * Reads the growth state of the user's outfits, such as level, stats and opened ability pieces,
 * and directs it to a dictionary keyed by outfit id.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// Stat columns ending in INFO go to shorter field names, as P_HP_INFO to Hp. The user id has no
/// field, so it isn't kept.
/// </summary>
[Wire("aC446a4i"), Wire("3DmPvMr1", "_UPDATE")]
public sealed class T_USER_UNIT_DRESS_INFO()
    : RecordTable<T_USER_UNIT_DRESS_INFO, UnitDressInfo>(
    Column(P_USER_ID),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressID),
    Column(P_LV, (ref r) => ref r.Lv),
    Column(P_LIMITBREAK_LV, (ref r) => ref r.LimitbreakLv),
    Column(P_AWAKE_LV, (ref r) => ref r.AwakeLv),
    Column(P_EXP, (ref r) => ref r.Exp),
    Column(P_HP_INFO, (ref r) => ref r.Hp),
    Column(P_MP_INFO, (ref r) => ref r.Mp),
    Column(P_ATK_INFO, (ref r) => ref r.Atk),
    Column(P_DEF_INFO, (ref r) => ref r.Def),
    Column(P_MATK_INFO, (ref r) => ref r.Matk),
    Column(P_MDEF_INFO, (ref r) => ref r.Mdef),
    Column(P_LEAVE_TYPE, (ref r) => ref r.LeaveType),
    Column(P_ABILITY_PIECE_OPEN_INFO, (ref r) => ref r.AbilityPieceOpenInfo),
    Column(P_ABILITY_PIECE_INFO, (ref r) => ref r.AbilityPieceInfo),
    Column(P_COST_GROWTH_MAGIC, (ref r) => ref r.CostGrowthMagic),
    Column(P_COST_GROWTH_SKILL, (ref r) => ref r.CostGrowthSkill));

public sealed class UserUnitDressInfoResponse : MapResponse<T_USER_UNIT_DRESS_INFO, UnitDressInfo>
{
    protected override Dictionary<int, UnitDressInfo> Target =>
        DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList;

    /// <summary>
    /// The outfit id is the same key that UserUnitDressEquipInfoResponse uses, so both dictionaries
    /// can be looked up with one id.
    /// </summary>
    protected override int Key(in UnitDressInfo row) => row.UnitDressID;
}
