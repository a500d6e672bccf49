using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_ARENA_DAILY_BONUS_RECEIVE()
    : RecordTable<T_OPE_ARENA_DAILY_BONUS_RECEIVE, OpeArenaDailyBonusReceive>(
    ConnectkeyConst.T_OPE_ARENA_DAILY_BONUS_RECEIVE,
    Column(P_ARENA_DAILY_BONUS_ID, (ref r) => ref r.ArenaDailyBonusId))
{
    public static JsonKeyValue GetJson(int bonusId) => Row(bonusId);
}

public sealed class OpeArenaDailyBonusReceiveResponse
    : ListResponse<T_OPE_ARENA_DAILY_BONUS_RECEIVE, OpeArenaDailyBonusReceive>
{
    protected override List<OpeArenaDailyBonusReceive> Target => DataManager.Instance.OpeArenaDailyBonusReceiveList;
}

public sealed class ArenaDailyBonusReceive(int bonusId)
    : UserRequest(AT_ARENA_DAILY_BONUS_RECEIVE, ATK_ARENA_DAILY_BONUS_RECEIVE, URL_ARENA_DAILY_BONUS_RECEIVE,
        T_OPE_ARENA_DAILY_BONUS_RECEIVE.GetJson(bonusId));
