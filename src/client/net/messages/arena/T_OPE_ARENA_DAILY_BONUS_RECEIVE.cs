using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_ARENA_DAILY_BONUS_RECEIVE()
    : RecordTable<T_OPE_ARENA_DAILY_BONUS_RECEIVE, OpeArenaDailyBonusReceive>(
    ConnectkeyConst.T_OPE_ARENA_DAILY_BONUS_RECEIVE,
    Column(P_ARENA_DAILY_BONUS_ID, (ref r) => ref r.ArenaDailyBonusId))
{
    public static JsonKeyValue GetJson(int bonusId) => Row(bonusId);
}
