/*
 * Names the list in DataManager that the rows answering a bonus claim belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeArenaDailyBonusReceiveResponse
    : ListResponse<T_OPE_ARENA_DAILY_BONUS_RECEIVE, OpeArenaDailyBonusReceive>
{
    protected override List<OpeArenaDailyBonusReceive> Target => DataManager.Instance.OpeArenaDailyBonusReceiveList;
}
