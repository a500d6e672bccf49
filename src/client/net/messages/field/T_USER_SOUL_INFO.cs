/*
 * Maps the user's blue and red souls and tank levels to one record, stores it under UserItem and
 * reports the changes in both amounts.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("u91tRzon")]
public sealed class T_USER_SOUL_INFO() : RecordTable<T_USER_SOUL_INFO, SoulInfo>(
    Column(P_USER_ID),
    Column(P_BLUE, (ref r) => ref r.Blue),
    Column(P_BLUE_TANK_LV, (ref r) => ref r.BlueTankLv),
    Column(P_RED, (ref r) => ref r.Red),
    Column(P_RED_TANK_LV, (ref r) => ref r.RedTankLv));

public sealed class UserSoulInfoResponse : RecordResponse<T_USER_SOUL_INFO, SoulInfo>
{
    protected override bool NeedsRow => false;

    public override void Receive()
    {
        // The old record must be read before the assignment; afterwards both sides of each
        // comparison would be the new row.
        var before = DataManager.Instance.UserItem.SoulInfo;
        DataManager.Instance.UserItem.SoulInfo = Row;
        ReportChange(AdSdk.UserProfileList.UserBlueOrb, before.Blue, Row.Blue);
        ReportChange(AdSdk.UserProfileList.UserRedOrb, before.Red, Row.Red);
    }
}
