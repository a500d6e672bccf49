using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArenaGetBattleLogListRequest()
    : UserRequest(AT_ARENA_GET_BATTLE_LOG_LIST, ATK_ARENA_GET_BATTLE_LOG_LIST, URL_ARENA_GET_BATTLE_LOG_LIST);
