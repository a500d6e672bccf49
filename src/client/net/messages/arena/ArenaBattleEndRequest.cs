using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <param name="battleState">2 for a battle won, 3 for one lost.</param>
/// <param name="remaining">The player's units still standing.</param>
public sealed class ArenaBattleEndRequest(
    int battleState, int remaining, int remainingEnemy, List<T_ARENA_BATTLE_UNIT_INFO.UnitInfo>? unitInfos)
    : UserRequest(AT_ARENA_BATTLE_END, ATK_ARENA_BATTLE_END, URL_ARENA_BATTLE_END,
        T_ARENA_BATTLE_RESULT.GetJson(battleState, remaining, remainingEnemy),
        unitInfos is null ? null : T_ARENA_BATTLE_UNIT_INFO.Write(unitInfos));
