/*
 * Maps the shields a player has bought, with the date of the last purchase, and merges received
 * rows into the list in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("UXBKya7o")]
public sealed class T_USER_ARENA_SHIELD_INFO()
    : RecordTable<T_USER_ARENA_SHIELD_INFO, UserArenaShieldInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_ARENA_SHIELD_SHOP_ID, (ref r) => ref r.ArenaShieldShopId),
    Column(P_LAST_BUY_DATE, (ref r) => ref r.LastBuyDate));

/// <summary>Tells of the shields bought last; the others stay.</summary>
public sealed class UserArenaShieldInfoResponse : ListResponse<T_USER_ARENA_SHIELD_INFO, UserArenaShieldInfo>
{
    protected override List<UserArenaShieldInfo> Target => DataManager.Instance.UserArenaShieldInfoList;

    /// <summary>
    /// The shop id is the key, so a newer purchase date of the same shield still matches its entry.
    /// </summary>
    protected override bool IsSame(in UserArenaShieldInfo entry, in UserArenaShieldInfo row) =>
        entry.ArenaShieldShopId == row.ArenaShieldShopId;

    /// <summary>
    /// Merges instead of using the inherited Receive, as an answer may hold just part of the
    /// shields.
    /// </summary>
    public override void Receive() => MergeRows();
}
