/*
 * Files the received switches by switch type, with a backup before and a notice after.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserSwitchTypeInfoResponse : MapResponse<T_USER_SWITCH_TYPE_INFO, UserSwitchTypeInfo>
{
    protected override Dictionary<int, UserSwitchTypeInfo> Target => DataManager.Instance.UserSwitchTypeInfoList;

    protected override int Key(in UserSwitchTypeInfo row) => row.SwitchType;

    public override void Receive()
    {
        // After base.Receive the earlier switch state would no longer be there to back up.
        ConnectHost.Current.BackupStorySwitchInfo();
        base.Receive();
        ConnectHost.Current.OnSwitchUpdate();
    }
}
