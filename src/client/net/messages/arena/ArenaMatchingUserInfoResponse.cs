/*
 * Names the list in DataManager that the received matching opponents belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class ArenaMatchingUserInfoResponse : ListResponse<T_ARENA_MATCHING_USER_INFO, ArenaMatchingUserInfo>
{
    protected override List<ArenaMatchingUserInfo> Target => DataManager.Instance.ArenaMatchingUserInfoList;
}
