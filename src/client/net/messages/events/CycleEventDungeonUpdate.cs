/*
 * Asks the server for the event dungeon update; it passes no body.
 */
namespace Tessary.Connect;

[ServerAction("CYCLE_EVENT_DUNGEON_UPDATE", "V01Ujd2H", "z0f6Uvna6oHcmUie", "oqEOZSwTogFVI6VQ", Error = "0108")]
public sealed class CycleEventDungeonUpdate : UserRequest;
