/*
 * Requests the opening of the gold mine with the given id.
 */
namespace Tessary.Connect;

[ServerAction("GOLD_MINE_OPEN", "r6UguX0M", "f9HmM0pF2GAWbR5K", "3VCImjTtGIex8s2x", Error = "0407")]
public sealed class GoldMineOpen(int goldMimeId) : UserRequest(T_OPE_GOLD_MINE.GetJson(goldMimeId));
