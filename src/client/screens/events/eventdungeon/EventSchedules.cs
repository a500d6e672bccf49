/*
 * Turns the schedules in DataManager, the master tables and the player's records into the sorted
 * rows of the event page, and answers questions about plays, keys, rewards and time left. Read
 * filters the schedules by time, has RowOf and WithRules build each row, and deals the rows out to
 * three lists. The static class keeps no state, so an answer holds for the moment of the call, and
 * IsOffered reads everything again. Countdown does hold state: Start has to come before Update,
 * which rewrites the label when the whole minute changes.
 */
using Tessary.Master;
using static Tessary.UI.EventDungeon.UIEventDungeonConst;
using Parameter = Tessary.UI.EventDungeon.UIEventDungeonItem.Parameter;

namespace Tessary.UI.EventDungeon;

/// <summary>What the server's schedules and the player's records say about events now.</summary>
public static class EventSchedules
{
    const int MostKeysShown = 99, MostDaysShown = 999;

    static DataManager Store => DataManager.Instance;

    /// <summary>The rows of the page, each list by its display order.</summary>
    /// <param name="shared">Holds what is the same for all rows.</param>
    public static UIEventDungeonItem.LayoutParam Read(Parameter shared)
    {
        List<Parameter> limited = [], session = [], sealedList = [];
        foreach (var schedule in Store.DungeonEventScheduleMstList
                     .Where(static schedule => UIConst.IsInsideTime(schedule.Startdate, schedule.Enddate))
                     .DistinctBy(static schedule => schedule.DungeonEventScheduleId))
        {
            var dungeon = MasterUtil.GetDungeonMst(schedule.DungeonId);
            if (CheckQuestNone(dungeon)) continue;
            var row = RowOf(schedule, dungeon, shared);
            // The order of the tests decides. A Special schedule is listed whatever its weekday,
            // and a dungeon held today goes to the session list without regard to keys; USE_KEY
            // matters on the remaining days.
            if (row.DungeonEventType == DungeonEventType.Special) limited.Add(row);
            else if (IsHeldOn(row.DayOfTheWeekInfo, UIConst.GetDayOfWeek())) session.Add(row);
            else if (dungeon.USE_KEY == 1)
            {
                sealedList.Add(row);
                // A dungeon opened with keys stands in both lists. LayoutParam copies each row
                // with its own list's type, so the two entries do not share one type.
                if (KeyPeriodOf(row) is { DungeonEventOpenFlag: 1 }) session.Add(row);
            }
        }
        limited.AddRange(Store.LimitedEventScheduleMstList.Where(IsListed).Select(schedule => RowOf(schedule, shared)));
        return new(limited, session, sealedList);
    }

    /// <summary>Whether the player can set out there now. Only the dungeons of events ever close.</summary>
    public static bool IsOffered(int dungeonId)
    {
        if (MasterUtil.GetDungeonMst(dungeonId).AREA_ID != EventAreaId) return true;
        var rows = Read(new());
        // Sealed rows are left out, since a dungeon that keys have opened is in the session list
        // too. Enddate is tested because a limited event stays listed until PublishEnddate, after
        // play has ended. PlaysLeft gives null for no limit, and null != 0 is true, so such a row
        // counts as open.
        return rows.sessionList.Concat(rows.limitedList).Any(row =>
            UIConst.RemainingTime(row.Enddate).Ticks >= 0 && PlaysLeft(row) != 0
            && (row.DungeonId == dungeonId || MasterUtil.GetLimitedEventDungeonMstList(row.LimitedEventId)
                .Exists(dungeon => dungeon.DUNGEON_ID == dungeonId)));
    }

    /// <summary>It runs, or its rewards can still be fetched.</summary>
    public static bool IsListed(LimitedEventScheduleMst schedule) =>
        UIConst.IsInsideTime(DateOf(schedule.EventStartdate), DateOf(schedule.PublishEnddate));

    public static bool IsListed(int limitedEventId) =>
        Store.LimitedEventScheduleMstList.Exists(row => row.EventId == limitedEventId && IsListed(row));

    public static int CountWaitingRewards(int eventId) =>
        RewardsOf(eventId).Count(static reward => reward is { IsClear: true, IsReceive: false });

    public static UILimitedEventRewardData[] RewardsOf(int eventId) =>
        LimitedEventRewardDataHolder.GetDataList(eventId);

    /// <summary>Those that the player may go on.</summary>
    public static List<QuestMst> QuestsOf(int dungeonId) =>
        MasterUtil.GetQuestMstList().FindAll(quest => quest.DUNGEON_ID == dungeonId
            && Store.IsSwitch(quest.SWITCH_NEEDValue(), true));

    public static bool IsCleared(QuestMst quest) =>
        Store.IsSwitch(quest.SWITCH_COMPValue(), true);

    public static bool HasClearedAny(int eventId) => MasterUtil.GetLimitedEventDungeonMstList(eventId)
        .Exists(static dungeon => QuestsOf(dungeon.DUNGEON_ID).Exists(IsCleared));

    /// <summary>The player's record, while the time that keys have bought goes on.</summary>
    public static UserDungeonEventInfo? KeyPeriodOf(Parameter row) =>
        RecordOf(row) is { } record && UIConst.IsInsideTime(record.Startdate, record.Enddate) ? record : null;

    /// <summary>Null for a dungeon without a limit.</summary>
    public static int? PlaysLeft(Parameter row)
    {
        // A player without a record has played nothing: the zero counts of the default give 1 for
        // Oneday and the full limit for Term.
        var record = RecordOf(row) ?? default;
        return row.PlayType switch
        {
            PlayType.Oneday => IsOneDayLimitedOut(record) ? 0 : 1,
            PlayType.Term => Math.Max(row.PlayCntLimit - record.PlayCnt, 0),
            _ => null,
        };
    }

    /// <summary>Null for none.</summary>
    public static int? KeysOwned(string? keyInfo) => ItemUtil.GetItemParams(keyInfo) is [var key, ..]
        && ItemDataHolder.CountOf(key.type, key.itemID) is > 0 and var count ? count : null;

    public static int KeysNeeded(string? keyInfo) => ItemUtil.GetItemParams(keyInfo) is [var key, ..] ? key.amount : 1;

    /// <summary>
    /// Negative input becomes 0, and 120 becomes 99. The key dialog relies on this when it passes
    /// owned minus needed.
    /// </summary>
    public static string KeyCount(int keys) => $"{Math.Clamp(keys, 0, MostKeysShown)}";

    /// <summary>The keys to the first of the rows whose key the player has; red for none.</summary>
    public static void ShowKeys(this Label text, IEnumerable<Parameter> rows, Color color)
    {
        // KeysOwned gives null, not 0, for a key the player lacks, so the search moves on to the
        // next row. Counts of null, 3 and 7 show 3; with none at all the label shows 0 in the
        // alert colour.
        var keys = rows.Select(static row => KeysOwned(row.KeyInfo)).FirstOrDefault(static keys => keys != null) ?? 0;
        text.Text = $"×{KeyCount(keys)}";
        text.Color = keys < 1 ? UIConst.AlertColor : color;
    }

    /// <summary>How long a key keeps a dungeon open, in minutes below an hour.</summary>
    public static string KeyTime(int seconds, int minutesFormat, int hoursFormat) =>
        TimeSpan.FromSeconds(seconds) is { TotalHours: < 1 } time
            ? Wording.Of(minutesFormat, time.TotalMinutes)
            : Wording.Of(hoursFormat, TimeSpan.FromSeconds(seconds).TotalHours);

    /// <summary>Null when no time is left.</summary>
    public static string? TimeLeft(TimeSpan left) => left switch
    {
        { Days: >= 1 } => Wording.Of(EventMsg.DaysLeft, Math.Min(left.Days, MostDaysShown)),
        { Hours: >= 1 } => Wording.Of(EventMsg.HoursLeft, left.Hours, left.Minutes),
        { Ticks: > 0 } => Wording.Of(EventMsg.MinutesLeft, Math.Max(left.Minutes, 1)),
        _ => null,
    };

    static bool IsOneDayLimitedOut(UserDungeonEventInfo record)
    {
        UIConst.ConvertDateTime(record.LastClearDate, out var lastClear);
        // A daily count other than 0 is not enough to block: IsPlayTimeRemaining must also deny
        // the time of the last clear.
        return record.DailyClearCnt != 0 && !UIConst.IsPlayTimeRemaining(lastClear);
    }

    /// <summary>It has quests, but none that the player may go on.</summary>
    static bool CheckQuestNone(DungeonMst dungeon) => QuestsOf(dungeon.DUNGEON_ID).Count == 0
        && MasterUtil.GetQuestMstList().Exists(quest => quest.DUNGEON_ID == dungeon.DUNGEON_ID);

    static UserDungeonEventInfo? RecordOf(Parameter row) => Store.UserDungeonEventInfoList
        .FindIndex(record => record.DungeonEventScheduleId == row.DungeonEventScheduleId) is >= 0 and var index
        ? Store.UserDungeonEventInfoList[index]
        : null;

    /// <summary>
    /// The with expression copies shared, so the caller's object stays unchanged and serves for the
    /// next row. Both dates get the schedule's end, as there is no later time for rewards here.
    /// </summary>
    static Parameter RowOf(DungeonEventScheduleMst schedule, DungeonMst dungeon, Parameter shared) =>
        WithRules(dungeon, shared with
        {
            mst = schedule, Name = schedule.Name, DungeonEventType = (DungeonEventType)schedule.DungeonEventType,
            IconPath = schedule.IconPath, Disporder = schedule.Disporder, IsOrb = dungeon.USE_ORB_ID != 0,
            Enddate = UIConst.ConvertDateTime(schedule.Enddate),
            PublishEnddate = UIConst.ConvertDateTime(schedule.Enddate),
        });

    static Parameter RowOf(LimitedEventScheduleMst schedule, Parameter shared)
    {
        var rule = MasterUtil.GetLimitedEventMst(schedule.EventId);
        // A limited event can have several dungeons but its row holds one set of rules, so orb,
        // play limit and key come from the last dungeon in the list.
        var last = MasterUtil.GetLimitedEventDungeonMstList(schedule.EventId).LastOrDefault();
        return WithRules(MasterUtil.GetDungeonMst(last.DUNGEON_ID), shared with
        {
            limst = schedule, Name = schedule.Name, DungeonEventType = DungeonEventType.Special,
            IconPath = schedule.IconPath, Disporder = schedule.Disporder, IsOrb = rule.USE_ORB != 0,
            Enddate = DateOf(schedule.EventEnddate), PublishEnddate = DateOf(schedule.PublishEnddate),
            ShopID = rule.EVENT_SHOP_GROUP_ID, NoticeID = rule.NOTICE_ID,
        });
    }

    static Parameter WithRules(DungeonMst dungeon, Parameter row) => row with
    {
        OrbID = dungeon.USE_ORB_ID, PlayCntLimit = dungeon.DAILY_LIMIT, KeyOpenHour = dungeon.KEY_OPEN_SEC,
        KeyInfo = dungeon.KEY_INFOValue(),
    };

    /// <summary>
    /// These dates arrive as text holding seconds. Null or unreadable text passes 0 to the
    /// converter instead of throwing.
    /// </summary>
    static DateTime DateOf(string? seconds) =>
        UIConst.ConvertDateTime(long.TryParse(seconds, CultureInfo.InvariantCulture, out var time) ? time : 0);
}

/// <summary>A text that counts down to a time. It is written once a minute, not in every frame.</summary>
sealed class Countdown(Label text, string endText)
{
    DateTime end;
    long shownMinutes;

    public bool IsOver { get; private set; }

    public void Start(DateTime end)
    {
        this.end = end;
        // No countdown still running has -1 minutes left, so the first Update writes at once.
        shownMinutes = -1;
        IsOver = false;
    }

    /// <returns>True the one time that it finds the end.</returns>
    public bool Update()
    {
        if (IsOver) return false;
        var left = UIConst.RemainingTime(end);
        // Ticks is tested because the cast cuts towards zero: 30 seconds before the end and 10
        // seconds after it both give 0, and by minutes alone the end would be noticed late.
        if (left.Ticks > 0 && (long)left.TotalMinutes == shownMinutes) return false;
        shownMinutes = (long)left.TotalMinutes;
        IsOver = left.Ticks <= 0;
        // TimeLeft gives null exactly when Ticks is 0 or less, so endText appears in the same call
        // that sets IsOver.
        text.Text = EventSchedules.TimeLeft(left) ?? endText;
        return IsOver;
    }
}
