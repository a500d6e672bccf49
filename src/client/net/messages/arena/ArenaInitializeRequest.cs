namespace Tessary.Connect;

/// <summary>The first entry to the arena.</summary>
[ServerAction("ARENA_INITIALIZE", "fZ4RcP27", "ECIfnje0jUbUswVb", "vYAx7Xd5yryjvFQz", Error = "0601")]
public sealed class ArenaInitializeRequest : UserRequest;
