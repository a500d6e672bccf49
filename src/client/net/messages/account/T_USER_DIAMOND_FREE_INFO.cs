/*
 * Maps the free diamond rows and names the DataManager-side list and total that belong to them.
 * The response gives its base class the profile key under which the free count is reported.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("xmEjoJR7")]
public sealed class T_USER_DIAMOND_FREE_INFO()
    : RecordTable<T_USER_DIAMOND_FREE_INFO, UserDiamondFreeInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_FREE, (ref r) => ref r.Free),
    Column(P_GIVE, (ref r) => ref r.Give));

public sealed class UserDiamondFreeInfoResponse()
    : DiamondListResponse<T_USER_DIAMOND_FREE_INFO, UserDiamondFreeInfo>(AdSdk.UserProfileList.UserCrystalFreeNum)
{
    protected override List<UserDiamondFreeInfo> Target => UserDia.UserDiamondFreeInfoList;

    /// <summary>
    /// Asks UserDia for the sum, so it covers what is stored there and not just the received rows.
    /// </summary>
    protected override int Total => UserDia.GetTotalFreeDiamond();
}
