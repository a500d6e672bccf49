/*
 * Names the list in DataManager that the received daily bonus progress belongs to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserArenaDailyBonusInfoResponse
    : ListResponse<T_USER_ARENA_DAILY_BONUS_INFO, UserArenaDailyBonusInfo>
{
    protected override List<UserArenaDailyBonusInfo> Target => DataManager.Instance.UserArenaDailyBonusInfoList;
}
