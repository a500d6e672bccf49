/*
 * Asks the server to enter the arena; it passes no body.
 */
namespace Tessary.Connect;

[ServerAction("ARENA_ENTER", "mi6S5EaW", "aZnoR6UcUUp8B2MG", "evAm8CVF6tkWf56p", Error = "0605")]
public sealed class ArenaEnterRequest : UserRequest;
