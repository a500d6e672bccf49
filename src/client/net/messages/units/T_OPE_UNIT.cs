/*
 * Holds the unit operation table in both directions. OpeUnitResponse directs its rows to
 * DataManager's list, while the static methods build the bodies of the unit requests. Each of
 * those names just the columns its action needs, through Row for one outfit or Rows for a list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("ojVg6Y1a")]
public sealed class T_OPE_UNIT() : RecordTable<T_OPE_UNIT, OpeUnit>(
    Column(P_UNIT_ID, (ref r) => ref r.UnitId),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressId),
    Column(P_EQUIP_INFO, (ref r) => ref r.EquipInfo),
    Column(P_EQUIP_PASSIVE_SKILL_INFO, (ref r) => ref r.EquipPassiveSkillInfo),
    Column(P_EQUIP_MAGIC_INFO, (ref r) => ref r.EquipMagicInfo),
    Column(P_MATERIAL_TYPE, (ref r) => ref r.MaterialType),
    Column(P_MATERIAL_INFO, (ref r) => ref r.MaterialInfo))
{
    /// <summary>
    /// The materials arrive as finished text; UnitTuneRequest makes it with ItemTexts.Materials.
    /// </summary>
    public static JsonKeyValue GetJsonUnitTune(int unitDressID, string item) =>
        Row([P_UNIT_DRESS_ID, P_MATERIAL_INFO], unitDressID, item);

    /// <summary>
    /// The two cost growth columns aren't in the constructor's list, so they exist only in what is
    /// sent.
    /// </summary>
    public static JsonKeyValue GetJsonCostTune(int unitDressID, int type, int cnt) =>
        Row([P_UNIT_DRESS_ID, P_COST_GROWTH_TYPE, P_COST_GROWTH_CNT], unitDressID, type, cnt);

    /// <summary>
    /// Values in the lambda must keep the order of the column names; the same goes for the other
    /// Rows calls.
    /// </summary>
    public static JsonKeyValue GetJsonUnitEquipEdit(IEnumerable<EquipEditParam> list) =>
        Rows([P_UNIT_DRESS_ID, P_EQUIP_INFO], list, edit => [edit.unitDressId, edit.equipInfo]);

    public static JsonKeyValue GetJsonUnitSkillEdit(IEnumerable<SkillEditParam> list) =>
        Rows(
            [P_UNIT_DRESS_ID, P_EQUIP_PASSIVE_SKILL_INFO, P_EQUIP_MAGIC_INFO], list,
            edit => [edit.unitDressID, edit.passiveSkillInfo, edit.magicInfo]);

    public static JsonKeyValue GetJsonUnitDressChange(IEnumerable<(int UnitId, int DressId)> list) =>
        Rows([P_UNIT_ID, P_UNIT_DRESS_ID], list, change => [change.UnitId, change.DressId]);

    /// <summary>
    /// Dictionary keys aren't sent, so each value has to carry its own outfit id.
    /// </summary>
    public static JsonKeyValue GetJsonUnitDressCharacterChange(
        Dictionary<int, DataManager.ChangeUnitDressCharacterInfo> changes) =>
        Rows([P_UNIT_DRESS_ID, P_CHARACTER_IDX], changes.Values,
            change => [change.unitDressID, change.newCharacterIDX]);

    /// <summary>
    /// Limit break, awakening and liberation send the same single column; the action of the request
    /// is what sets them apart.
    /// </summary>
    public static JsonKeyValue GetJsonUnitDressLimitbreak(int unitDressID) => Row([P_UNIT_DRESS_ID], unitDressID);

    public static JsonKeyValue GetJsonUnitDressAwake(int unitDressID) => Row([P_UNIT_DRESS_ID], unitDressID);

    public static JsonKeyValue GetJsonUnitDressLiberation(int unitDressID) => Row([P_UNIT_DRESS_ID], unitDressID);

    public static JsonKeyValue GetJsonUnitDressAbilityPieceOpen(int unitDressID, int pieceNO) =>
        Row([P_UNIT_DRESS_ID, P_PIECE_NO], unitDressID, pieceNO);
}

public sealed class OpeUnitResponse : ListResponse<T_OPE_UNIT, OpeUnit>
{
    protected override List<OpeUnit> Target => DataManager.Instance.OpeUnitList;
}
