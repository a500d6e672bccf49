/*
 * Maps another player's profile and lead unit to FreindLeadUnitInfo. The plain and _DEL codes
 * stand on the table itself, while the other six stand on the response classes that read it. Those
 * built on FriendLeadUnitResponse use FriendID as the key of their dictionaries, or to delete an
 * entry, so that column decides where a row lands. P_USER_ID has no field and is not kept;
 * HandleName and IntroMsg go through Shown instead of Column.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>What other players show of themselves. Eight codes carry this table, each to a place of its own.</summary>
[Wire("A8ghxq1S"), Wire("P7AiY3LS", "_DEL")]
public sealed class T_FRIEND_LEAD_UNIT_INFO()
    : RecordTable<T_FRIEND_LEAD_UNIT_INFO, FreindLeadUnitInfo>(
    Column(P_USER_ID),
    Shown(P_HANDLE_NAME, (ref r) => ref r.HandleName),
    Column(P_FRIEND_ID, (ref r) => ref r.FriendID),
    Column(P_TEAM_LV, (ref r) => ref r.TeamLv),
    Column(P_LAST_ACCESS_DATE, (ref r) => ref r.LastAccessDate),
    Shown(P_INTRO_MSG, (ref r) => ref r.IntroMsg),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressID),
    Column(P_UNIT_DRESS_LV, (ref r) => ref r.UnitDressLV),
    Column(P_LIMITBREAK_LV, (ref r) => ref r.LimitbreakLV),
    Column(P_AWAKE_LV, (ref r) => ref r.AwakeLV),
    Column(P_ABILITY_PIECE_OPEN_INFO, (ref r) => ref r.AbilityPieceOpenInfo),
    Column(P_ABILITY_PIECE_INFO, (ref r) => ref r.AbilityPieceInfo),
    Column(P_ARK_ID, (ref r) => ref r.ArkID),
    Column(P_ARK_LV, (ref r) => ref r.ArkLV),
    Column(P_EQUIP_INFO, (ref r) => ref r.EquipInfo),
    Column(P_SKILL_INFO, (ref r) => ref r.SkillInfo),
    Column(P_PASSIVE_INFO, (ref r) => ref r.PassiveInfo),
    Column(P_ARENA_LEAGUE_ID, (ref r) => ref r.ArenaLeagueID),
    Column(P_TROPHY, (ref r) => ref r.Trohpy),
    Column(P_ARENA_RANKING, (ref r) => ref r.ArenaRanking),
    Column(P_GIFT_INFO, (ref r) => ref r.GiftInfo),
    Column(P_FRIEND_CNT, (ref r) => ref r.FriendCnt),
    Column(P_FRIEND_CNT_ADD, (ref r) => ref r.FriendCntAdd),
    Column(P_ARCHIVE_INFO, (ref r) => ref r.ArchiveInfo),
    Column(P_FAVORITE, (ref r) => ref r.IsFavorite));

/// <summary>
/// A search yields one row, which replaces the last result and is not merged into a dictionary.
/// </summary>
[Wire("QU7urEqX", "_SEARCH")]
public sealed class FriendLeadUnitSearchInfoResponce : RecordResponse<T_FRIEND_LEAD_UNIT_INFO, FreindLeadUnitInfo>
{
    public override void Receive() => DataManager.Instance.FriendLeadUnitInfoSearchList = Row;
}
