/*
 * Maps the wire columns of the player's challenge progress to UserChallengeInfo, and points the
 * response at DataManager's list for it.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("aMFj4cp1"), Wire("j22Okcig", "_UPDATE")]
public sealed class T_USER_CHALLENGE_INFO()
    : RecordTable<T_USER_CHALLENGE_INFO, UserChallengeInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_CHALLENGE_ID, (ref r) => ref r.ChallengeId),
    Column(P_CLEAR_INFO, (ref r) => ref r.ClearInfo),
    Column(P_COMPLETE_TYPE, (ref r) => ref r.CompleteType));

public sealed class UserChallengeInfoResponse : ListResponse<T_USER_CHALLENGE_INFO, UserChallengeInfo>
{
    protected override List<UserChallengeInfo> Target => DataManager.Instance.UserChallengeInfoList;

    /// <summary>
    /// The challenge id alone decides a match, so an entry and a row count as the same even when
    /// ClearInfo or CompleteType differ.
    /// </summary>
    protected override bool IsSame(in UserChallengeInfo entry, in UserChallengeInfo row) =>
        entry.ChallengeId == row.ChallengeId;
}
