/*
 * Asks the server for arena matching; it passes no body.
 */
namespace Tessary.Connect;

[ServerAction("ARENA_MATCHING", "BXoRP68u", "3YK8WeyddbKMXaJM", "O9pCMtbVQHhiGgza", Error = "0602")]
public sealed class ArenaMatchingRequest : UserRequest;
