/*
 * Requests a harvest from the gold mine with the given id.
 */
namespace Tessary.Connect;

[ServerAction("GOLD_MINE_HARVEST", "0No2vm6e", "IrQqsB7b8CNf59ek", "F5HfdIv0JIK92sQ5", Error = "0408")]
public sealed class GoldMineHarvest(int goldMimeId) : UserRequest(T_OPE_GOLD_MINE.GetJson(goldMimeId));
