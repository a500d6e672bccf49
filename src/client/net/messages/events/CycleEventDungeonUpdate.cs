using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CycleEventDungeonUpdate()
    : UserRequest(AT_CYCLE_EVENT_DUNGEON_UPDATE, ATK_CYCLE_EVENT_DUNGEON_UPDATE, URL_CYCLE_EVENT_DUNGEON_UPDATE);
