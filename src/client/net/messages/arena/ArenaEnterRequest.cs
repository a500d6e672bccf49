using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArenaEnterRequest() : UserRequest(AT_ARENA_ENTER, ATK_ARENA_ENTER, URL_ARENA_ENTER);
