/*
 * Maps the wire columns of the login bonus schedules to LoginBonusScheduleMst, and points the
 * response at DataManager's list for them.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The two cache dates name no field, so the record's period comes from P_STARTDATE and P_ENDDATE
/// alone.
/// </summary>
[Wire("4gIW3N9H")]
public sealed class T_LOGIN_BONUS_SCHEDULE_MST()
    : RecordTable<T_LOGIN_BONUS_SCHEDULE_MST, LoginBonusScheduleMst>(
    Column(P_LOGIN_BONUS_SCHEDULE_ID, (ref r) => ref r.LoginBonusScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_LOGIN_BONUS_ID, (ref r) => ref r.LoginBonusId),
    Shown(P_ICON_PATH, (ref r) => ref r.IconPath),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class LoginBonusScheduleMstResponse : ListResponse<T_LOGIN_BONUS_SCHEDULE_MST, LoginBonusScheduleMst>
{
    protected override List<LoginBonusScheduleMst> Target => DataManager.Instance.LoginBonusScheduleMstList;
}
