/*
 * Maps the wire columns of the notices to NoticeMst, and points the response at DataManager's list
 * for them. Each column listed has a field to go to.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// IconPath and Title are declared with Shown, whereas Url and PathFull use Column like the rest; a
/// new column has to choose between the two.
/// </summary>
[Wire("YhO3Bvr1")]
public sealed class T_NOTICE_MST() : RecordTable<T_NOTICE_MST, NoticeMst>(
    Column(P_NOTICE_ID, (ref r) => ref r.NoticeId),
    Column(P_PLATFORM, (ref r) => ref r.Platform),
    Column(P_NOTICE_TYPE, (ref r) => ref r.NoticeType),
    Column(P_ICON_TYPE, (ref r) => ref r.IconType),
    Shown(P_ICON_PATH, (ref r) => ref r.IconPath),
    Shown(P_TITLE, (ref r) => ref r.Title),
    Column(P_PRIORITY, (ref r) => ref r.Priority),
    Column(P_URL, (ref r) => ref r.Url),
    Column(P_FORCED_DISP_IN_HOME, (ref r) => ref r.ForcedDispInHome),
    Column(P_DISP_IN_TITLE, (ref r) => ref r.DispInTitle),
    Column(P_DISP_IN_DATE, (ref r) => ref r.DispInDate),
    Column(P_DISP_IN_BANNER, (ref r) => ref r.DispInBanner),
    Column(P_PATH_FULL, (ref r) => ref r.PathFull),
    Column(P_DISP_DATE, (ref r) => ref r.DispDate),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate),
    Column(P_CREATE_YEAR, (ref r) => ref r.CreateYear),
    Column(P_SWITCH_INDEX, (ref r) => ref r.SwitchIndex));

public sealed class NoticeMstResponse : ListResponse<T_NOTICE_MST, NoticeMst>
{
    protected override List<NoticeMst> Target => DataManager.Instance.NoticeMstList;
}
