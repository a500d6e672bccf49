/*
 * Directs received notice switch rows to DataManager's UserNoticeSwitchInfoList, keyed by
 * TargetYear.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserNoticeSwitchInfoResponse : MapResponse<T_USER_NOTICE_SWITCH_INFO, UserNoticeSwitchInfo>
{
    protected override Dictionary<int, UserNoticeSwitchInfo> Target => DataManager.Instance.UserNoticeSwitchInfoList;

    protected override int Key(in UserNoticeSwitchInfo row) => row.TargetYear;
}
