namespace Tessary.Connect;

/// <param name="battleState">2 for a battle won, 3 for one lost.</param>
/// <param name="remaining">The player's units still standing.</param>
[ServerAction("ARENA_BATTLE_END", "YUpPM0k4", "GiUi7GZJvb8hJbSA", "40Xb6cnWSAHA8Ejt", Error = "0604")]
public sealed class ArenaBattleEndRequest(
    int battleState, int remaining, int remainingEnemy, List<T_ARENA_BATTLE_UNIT_INFO.UnitInfo>? unitInfos)
    : UserRequest(T_ARENA_BATTLE_RESULT.GetJson(battleState, remaining, remainingEnemy),
        unitInfos is null ? null : T_ARENA_BATTLE_UNIT_INFO.Write(unitInfos));
