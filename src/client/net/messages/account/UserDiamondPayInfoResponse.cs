/*
 * Ties received paid diamond rows to their list in UserDia, and their total to an analytics
 * profile key.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserDiamondPayInfoResponse()
    : DiamondListResponse<T_USER_DIAMOND_PAY_INFO, UserDiamondPayInfo>(AdSdk.UserProfileList.UserCrystalPaidNum)
{
    protected override List<UserDiamondPayInfo> Target => UserDia.UserDiamondPayInfoList;

    protected override int Total => UserDia.GetTotalPayDiamond();
}
