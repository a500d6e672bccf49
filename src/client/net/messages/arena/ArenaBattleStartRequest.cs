using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Starts the battle against the matched opponent, whom the server keeps.</summary>
public sealed class ArenaBattleStartRequest()
    : UserRequest(AT_ARENA_BATTLE_START, ATK_ARENA_BATTLE_START, URL_ARENA_BATTLE_START);
