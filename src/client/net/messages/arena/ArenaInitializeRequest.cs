using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>The first entry to the arena.</summary>
public sealed class ArenaInitializeRequest()
    : UserRequest(AT_ARENA_INITIALIZE, ATK_ARENA_INITIALIZE, URL_ARENA_INITIALIZE);
