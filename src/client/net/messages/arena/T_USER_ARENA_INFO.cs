/*
 * Maps the player's arena standing and stores it in DataManager. P_USER_ID and P_ACTIVE_TIME are
 * listed without a field, so their values are not kept.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("6RTR5uEc")]
public sealed class T_USER_ARENA_INFO()
    : RecordTable<T_USER_ARENA_INFO, UserArenaInfo>(
    Column(P_USER_ID),
    Column(P_ARENA_LEAGUE_ID, (ref r) => ref r.arena_league_id),
    Column(P_TROPHY, (ref r) => ref r.trophy),
    Column(P_ACTIVE_TIME),
    Column(P_DEF_BATTLE_TIME, (ref r) => ref r.def_battle_time),
    Column(P_SHIELD_TIME, (ref r) => ref r.shield_time),
    Column(P_ARENA_POINT, (ref r) => ref r.arena_point),
    Column(P_ARENA_BATTLE_STATE, (ref r) => ref r.arena_battle_state));

public sealed class UserArenaInfoResponse : RecordResponse<T_USER_ARENA_INFO, UserArenaInfo>
{
    /// <summary>
    /// Declares that this response does not require a row, unlike the others here that leave the
    /// default.
    /// </summary>
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.UserArenaInfo = Row;
}
