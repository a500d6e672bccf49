/*
 * Merges received shield purchases into the list in DataManager, matching entries by shop id.
 */
using Tessary.Data;

namespace Tessary.Connect;

/// <summary>Tells of the shields bought last; the others stay.</summary>
public sealed class UserArenaShieldInfoResponse : ListResponse<T_USER_ARENA_SHIELD_INFO, UserArenaShieldInfo>
{
    protected override List<UserArenaShieldInfo> Target => DataManager.Instance.UserArenaShieldInfoList;

    /// <summary>
    /// The purchase date is left out of the match, since it differs after buying again.
    /// </summary>
    protected override bool IsSame(in UserArenaShieldInfo entry, in UserArenaShieldInfo row) =>
        entry.ArenaShieldShopId == row.ArenaShieldShopId;

    public override void Receive() => MergeRows();
}
