/*
 * Names the list in DataManager that the received purchase settings belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserPurchaseSettingInfoResponse
    : ListResponse<T_USER_PURCHASE_SETTING_INFO, UserPurchaseSettingInfo>
{
    protected override List<UserPurchaseSettingInfo> Target => DataManager.Instance.UserPurchaseSettingInfoList;
}
