using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArenaMatchingRequest() : UserRequest(AT_ARENA_MATCHING, ATK_ARENA_MATCHING, URL_ARENA_MATCHING);
