/*
 * Ties received free diamond rows to their list in UserDia, and their total to an analytics
 * profile key.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserDiamondFreeInfoResponse()
    : DiamondListResponse<T_USER_DIAMOND_FREE_INFO, UserDiamondFreeInfo>(AdSdk.UserProfileList.UserCrystalFreeNum)
{
    protected override List<UserDiamondFreeInfo> Target => UserDia.UserDiamondFreeInfoList;

    protected override int Total => UserDia.GetTotalFreeDiamond();
}
