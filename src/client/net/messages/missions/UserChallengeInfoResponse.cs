/*
 * Directs received challenge rows to DataManager's UserChallengeInfoList, matching an entry with a
 * row by the challenge id alone.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserChallengeInfoResponse : ListResponse<T_USER_CHALLENGE_INFO, UserChallengeInfo>
{
    protected override List<UserChallengeInfo> Target => DataManager.Instance.UserChallengeInfoList;

    protected override bool IsSame(in UserChallengeInfo entry, in UserChallengeInfo row) =>
        entry.ChallengeId == row.ChallengeId;
}
