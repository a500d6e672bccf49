/*
 * Maps the player's switches and files the received rows in a dictionary by switch type. Taking
 * rows in is framed by two calls to ConnectHost, whose order matters.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("25oGWxEh"), Wire("Sz6jOb78", "_UPDATE")]
public sealed class T_USER_SWITCH_TYPE_INFO()
    : RecordTable<T_USER_SWITCH_TYPE_INFO, UserSwitchTypeInfo>(
    Column(P_USER_ID),
    Column(P_SWITCH_TYPE, (ref r) => ref r.SwitchType),
    Column(P_SWITCH_INFO, (ref r) => ref r.SwitchInfo));

public sealed class UserSwitchTypeInfoResponse : MapResponse<T_USER_SWITCH_TYPE_INFO, UserSwitchTypeInfo>
{
    protected override Dictionary<int, UserSwitchTypeInfo> Target => DataManager.Instance.UserSwitchTypeInfoList;

    protected override int Key(in UserSwitchTypeInfo row) => row.SwitchType;

    public override void Receive()
    {
        // Must come before base.Receive, so that the backup is taken from the state before the new
        // rows.
        ConnectHost.Current.BackupStorySwitchInfo();
        base.Receive();
        // Comes last, so that whoever reacts to the update finds the new rows.
        ConnectHost.Current.OnSwitchUpdate();
    }
}
