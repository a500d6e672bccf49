/*
 * Asks the server for the battle logs; it passes no body.
 */
namespace Tessary.Connect;

[ServerAction("ARENA_GET_BATTLE_LOG_LIST", "xC38Mpja", "ojWLclxOemDXRj9T", "tZhmoxtwcE1QPeP1", Error = "0610")]
public sealed class ArenaGetBattleLogListRequest : UserRequest;
