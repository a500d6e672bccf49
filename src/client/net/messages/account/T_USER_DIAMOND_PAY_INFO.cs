/*
 * Maps the paid diamond rows, which unlike the free ones carry a platform. The response ties them
 * to the paid list, the paid total and the matching analytics profile key.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("DZlxK79M")]
public sealed class T_USER_DIAMOND_PAY_INFO()
    : RecordTable<T_USER_DIAMOND_PAY_INFO, UserDiamondPayInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_PLATFORM, (ref r) => ref r.Platform),
    Column(P_PAY, (ref r) => ref r.Pay));

public sealed class UserDiamondPayInfoResponse()
    : DiamondListResponse<T_USER_DIAMOND_PAY_INFO, UserDiamondPayInfo>(AdSdk.UserProfileList.UserCrystalPaidNum)
{
    protected override List<UserDiamondPayInfo> Target => UserDia.UserDiamondPayInfoList;

    /// <summary>
    /// Computed by UserDia from its own state, so it is not limited to the received rows.
    /// </summary>
    protected override int Total => UserDia.GetTotalPayDiamond();
}
