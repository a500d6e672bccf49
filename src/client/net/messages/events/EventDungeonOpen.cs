namespace Tessary.Connect;

/// <summary>Opens a dungeon that takes a key.</summary>
[ServerAction("EVENT_DUNGEON_OPEN", "dWve5H8w", "vYcq61xvtIwZKQ4d", "Ke06xUgp9bfBS3vC", Error = "0409")]
public sealed class EventDungeonOpen(int dungeonID) : UserRequest(T_OPE_QUEST.GetOpenJson(dungeonID));
