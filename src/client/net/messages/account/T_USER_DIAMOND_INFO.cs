/*
 * Maps the diamond balance of a platform and stores the received row in UserDia. P_USER_ID is
 * listed without a field, so its value is not kept in the record.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("usolsC2i")]
public sealed class T_USER_DIAMOND_INFO()
    : RecordTable<T_USER_DIAMOND_INFO, UserDiamondInfo>(
    Column(P_USER_ID),
    Column(P_PLATFORM, (ref r) => ref r.Platform),
    Column(P_PAY, (ref r) => ref r.Pay),
    Column(P_FREE, (ref r) => ref r.Free),
    Column(P_GIVE, (ref r) => ref r.Give));

public sealed class UserDiamondInfoResponse : RecordResponse<T_USER_DIAMOND_INFO, UserDiamondInfo>
{
    /// <summary>
    /// Overwrites the previous balance as a whole.
    /// </summary>
    public override void Receive() => DataManager.Instance.UserDia.UserDiamondInfo = Row;
}
