/*
 * Maps the opponents offered by arena matching, with their league, trophies and what a win or loss
 * brings, and ties the rows to the list in DataManager. The reward and trophy columns land in
 * fields of the same record, so one row describes an opponent in full.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("8RTnIGG9")]
public sealed class T_ARENA_MATCHING_USER_INFO()
    : RecordTable<T_ARENA_MATCHING_USER_INFO, ArenaMatchingUserInfo>(
    Column(P_FRIEND_ID, (ref r) => ref r.FriendId),
    Shown(P_HANDLE_NAME, (ref r) => ref r.HandleName),
    Column(P_ARENA_LEAGUE_ID, (ref r) => ref r.ArenaLeagueId),
    Column(P_BATTLE_STATE, (ref r) => ref r.BattleState),
    Column(P_TROPHY, (ref r) => ref r.Trophy),
    Column(P_WIN_REWARD_SOUL_INFO, (ref r) => ref r.WinRewardSoulInfo),
    Column(P_STEAL_SOUL_INFO, (ref r) => ref r.StealSoulInfo),
    Column(P_STEAL_SOUL_SPOT_INFO, (ref r) => ref r.StealSoulSpotInfo),
    Column(P_WIN_TROPHY_INFO, (ref r) => ref r.WinTrophyInfo),
    Column(P_LOSE_TROPHY_INFO, (ref r) => ref r.LoseTrophyInfo));

public sealed class ArenaMatchingUserInfoResponse : ListResponse<T_ARENA_MATCHING_USER_INFO, ArenaMatchingUserInfo>
{
    /// <summary>
    /// The shared list of DataManager, not a copy made here.
    /// </summary>
    protected override List<ArenaMatchingUserInfo> Target => DataManager.Instance.ArenaMatchingUserInfoList;
}
