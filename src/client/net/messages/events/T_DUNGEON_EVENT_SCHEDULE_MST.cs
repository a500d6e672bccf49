/*
 * Maps dungeon event schedule rows to records, turning icon names into full URLs on the way, and
 * delivers them to the shared list in DataManager.
 */
using Ovrane.Localization;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The icon path has a pair of conversions: the first puts NoticeFrontUrl before the name
/// Bilingual.Pick returns, the second removes that URL. A picked name "a.png" is held as the URL
/// plus "a.png" and goes back out as "a.png". Columns without a field, such as the cache dates and
/// the key and play limits, are not kept in the record.
/// </summary>
[Wire("v0nlUi4u")]
public sealed class T_DUNGEON_EVENT_SCHEDULE_MST()
    : RecordTable<T_DUNGEON_EVENT_SCHEDULE_MST, DungeonEventScheduleMst>(
    Column(P_DUNGEON_EVENT_SCHEDULE_ID, (ref r) => ref r.DungeonEventScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_DUNGEON_EVENT_TYPE, (ref r) => ref r.DungeonEventType),
    Column(P_DUNGEON_ID, (ref r) => ref r.DungeonId),
    Column(
        P_ICON_PATH, (ref r) => ref r.IconPath,
        name => ResourceUtil.NoticeFrontUrl + Bilingual.Pick(name),
        path => path.Replace(ResourceUtil.NoticeFrontUrl, "")),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate),
    Column(P_DAY_OF_THE_WEEK_INFO, (ref r) => ref r.DayOfTheWeekInfo),
    Column(P_SPECIAL_BGM, (ref r) => ref r.SpecialBgm),
    Column(P_ORB_ID),
    Column(P_NEED_ORB_INFO),
    Column(P_PLAY_CNT_LIMIT_TYPE),
    Column(P_PLAY_CNT_LIMIT),
    Column(P_KEY_INFO),
    Column(P_KEY_OPEN_HOUR),
    Column(P_PLAY_RESTRICT),
    Column(P_PLAY_TARGET),
    Column(P_FIRST_PLAY_FREE_TYPE));

public sealed class DungeonEventScheduleMstResponse
    : ListResponse<T_DUNGEON_EVENT_SCHEDULE_MST, DungeonEventScheduleMst>
{
    protected override List<DungeonEventScheduleMst> Target => DataManager.Instance.DungeonEventScheduleMstList;
}
