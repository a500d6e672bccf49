/*
 * Puts the received diamond balance into UserDia, replacing the one before.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserDiamondInfoResponse : RecordResponse<T_USER_DIAMOND_INFO, UserDiamondInfo>
{
    public override void Receive() => DataManager.Instance.UserDia.UserDiamondInfo = Row;
}
