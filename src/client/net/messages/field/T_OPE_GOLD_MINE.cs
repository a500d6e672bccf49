/*
 * Defines the one-column body shared by the gold mine open and harvest requests.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("6SwrL1kY")]
public sealed class T_OPE_GOLD_MINE() : RecordTable<T_OPE_GOLD_MINE, int>(
    Column(P_GOLD_MINE_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int goldMineId) => Row(goldMineId);
}
