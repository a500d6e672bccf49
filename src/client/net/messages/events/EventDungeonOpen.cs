using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Opens a dungeon that takes a key.</summary>
public sealed class EventDungeonOpen(int dungeonID)
    : UserRequest(AT_EVENT_DUNGEON_OPEN, ATK_EVENT_DUNGEON_OPEN, URL_EVENT_DUNGEON_OPEN,
        T_OPE_QUEST.GetOpenJson(dungeonID));
