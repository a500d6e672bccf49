/*
 * Maps the opponent's units, with their levels, equipment and ark, and ties the rows to the list
 * in DataManager. A row describes one unit in a deck, so deck number and ark are columns of the
 * unit row too.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("7ZOZVp8O")]
public sealed class T_ARENA_ENEMY_INFO()
    : RecordTable<T_ARENA_ENEMY_INFO, ArenaEnemyInfo>(
    Column(P_DECK_NO, (ref r) => ref r.DeckNo),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressId),
    Column(P_UNIT_DRESS_LV, (ref r) => ref r.UnitDressLv),
    Column(P_LIMITBREAK_LV, (ref r) => ref r.LimitbreakLv),
    Column(P_AWAKE_LV, (ref r) => ref r.AwakeLv),
    Column(P_ABILITY_PIECE_INFO, (ref r) => ref r.AbilityPieceInfo),
    Column(P_EQUIP_INFO, (ref r) => ref r.EquipInfo),
    Column(P_PASSIVE_SKILL_INFO, (ref r) => ref r.PassiveSkillInfo),
    Column(P_MAGIC_INFO, (ref r) => ref r.MagicInfo),
    Column(P_ARK_ID, (ref r) => ref r.ArkId),
    Column(P_ARK_LV, (ref r) => ref r.ArkLv),
    Column(P_OPPONENT_USER_ID, (ref r) => ref r.UserID));

public sealed class ArenaEnemyInfoResponse : ListResponse<T_ARENA_ENEMY_INFO, ArenaEnemyInfo>
{
    /// <summary>
    /// Hands out the list itself, so changes made through it show in DataManager.
    /// </summary>
    protected override List<ArenaEnemyInfo> Target => DataManager.Instance.ArenaEnemyInfoList;
}
