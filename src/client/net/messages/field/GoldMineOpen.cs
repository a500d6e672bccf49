using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class GoldMineOpen(int goldMimeId)
    : UserRequest(AT_GOLD_MINE_OPEN, ATK_GOLD_MINE_OPEN, URL_GOLD_MINE_OPEN, T_OPE_GOLD_MINE.GetJson(goldMimeId));
