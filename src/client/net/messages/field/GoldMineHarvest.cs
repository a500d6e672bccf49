using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class GoldMineHarvest(int goldMimeId)
    : UserRequest(AT_GOLD_MINE_HARVEST, ATK_GOLD_MINE_HARVEST, URL_GOLD_MINE_HARVEST,
        T_OPE_GOLD_MINE.GetJson(goldMimeId));
