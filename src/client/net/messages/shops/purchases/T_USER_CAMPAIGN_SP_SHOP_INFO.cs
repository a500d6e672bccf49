/*
 * Reads the user's campaign SP shop rows into UserCampaignShopInfo records and directs them to a
 * DataManager list of their own.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The SP ids land in the plain CampaignShop fields, so a record alone doesn't tell which table it
/// came from.
/// </summary>
[Wire("gXE4iEe7"), Wire("e3YGIrEJ", "_UPDATE")]
public sealed class T_USER_CAMPAIGN_SP_SHOP_INFO()
    : RecordTable<T_USER_CAMPAIGN_SP_SHOP_INFO, UserCampaignShopInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_CAMPAIGN_SP_SHOP_ID, (ref r) => ref r.CampaignShopId),
    Column(P_CAMPAIGN_SP_SHOP_SCHEDULE_ID, (ref r) => ref r.CampaignShopScheduleId),
    Column(P_START_YMD, (ref r) => ref r.StartYmd),
    Column(P_LAST_ACCESS_YMD, (ref r) => ref r.LastAccessYmd),
    Column(P_BUY_CNT, (ref r) => ref r.BuyCnt));

public sealed class UserCampaignSpShopInfoResponse : ListResponse<T_USER_CAMPAIGN_SP_SHOP_INFO, UserCampaignShopInfo>
{
    protected override List<UserCampaignShopInfo> Target => DataManager.Instance.UserCampaignSpShopInfoList;

    /// <summary>
    /// The schedule id isn't compared, so a row for the same shop under another schedule still
    /// matches.
    /// </summary>
    protected override bool IsSame(in UserCampaignShopInfo entry, in UserCampaignShopInfo row) =>
        entry.CampaignShopId == row.CampaignShopId;
}
