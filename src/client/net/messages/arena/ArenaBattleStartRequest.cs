namespace Tessary.Connect;

/// <summary>Starts the battle against the matched opponent, whom the server keeps.</summary>
[ServerAction("ARENA_BATTLE_START", "36qiIEbK", "2AgLkX6mVcytWlxC", "Iiv0fYQt9qlJ08EC", Error = "0603")]
public sealed class ArenaBattleStartRequest : UserRequest;
