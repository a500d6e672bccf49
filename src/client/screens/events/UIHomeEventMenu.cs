/*
 * Binds five home icons to their windows and pages and keeps their marks up to date. Setup has to
 * run first, because it creates the log-in bonus window that CheckLoginBonus uses. Mission windows
 * are copied afresh at each opening and get Refresh as their callback, and Refresh works out all
 * marks and locks anew.
 */
using Tessary.UI.EventDungeon;
using Tessary.UI.LoginBonus;
using Tessary.UI.Mission;

namespace Tessary.UI.Home;

/// <summary>
/// The home's ways to events, arena, missions and log-in bonus, each with a mark for what waits there.
/// </summary>
public sealed class UIHomeEventMenu : Component
{
    [Authored] UIHomeIconMenu events, arena, missions, beginner, bonus;
    [Authored] SceneObject MissionDialogTemplate, BeginnerDialogTemplate, LoginBonusTemplate;

    UILoginBonusManager loginBonus;

    /// <summary>The home's other badges are counted whenever these are.</summary>
    public event Action? Refreshed;

    static DataManager Store => DataManager.Instance;

    /// <summary>The player's own; who has none yet sees what there is to get.</summary>
    static IEnumerable<int> BonusIds => Store.UserLoginBonusInfoList.Count > 0
        ? Store.UserLoginBonusInfoList.Keys
        : Store.LoginBonusScheduleMstList.Where(static bonus => UIConst.IsInsideTime(bonus.Startdate, bonus.Enddate))
            .Select(static bonus => bonus.LoginBonusScheduleId);

    /// <param name="openArena">Leaves for the arena.</param>
    public void Setup(Action openArena)
    {
        MissionDataHolder.CheckMissionClear = UIMissionUtil.CheckMissionClear;
        loginBonus = this.CopyWindow<UILoginBonusManager>(LoginBonusTemplate);
        loginBonus.Init();
        Bind(events, EventMsg.Events, Behind(FuncitonList.FunctionEvent, UIPageManager.Instance.ShowEventDungeon));
        Bind(arena, EventMsg.ArenaButton, Behind(FuncitonList.FunctionArena, openArena));
        Bind(missions, EventMsg.Missions, OpenMissions);
        Bind(beginner, EventMsg.Beginner, () => this.CopyWindow<UIBeginnerMissionDialog>(BeginnerDialogTemplate)
            .EnterModal(MissionDataHolder.beginnerMissionId, Refresh));
        // The ids are read at the tap, not at Setup, and shown in rising order.
        Bind(bonus, EventMsg.Bonus, () => ShowBonuses(new(BonusIds.Order())));
        Refresh();
    }

    public void OpenMissions() => this.CopyWindow<UIMissionDialog>(MissionDialogTemplate).EnterModal(Refresh);

    /// <summary>After the server has told what is new.</summary>
    public void CheckLoginBonus()
    {
        // Shows the marks as they are now; the callback below brings them up to date again after
        // the bonus check.
        Refresh();
        loginBonus.CheckLoginBonusReceive(Refresh);
    }

    public void Refresh()
    {
        missions.SetNotice(MissionDataHolder.GetClearCount());
        // A negative id means that there is no beginner mission, and hides the icon.
        beginner.Owner.Active = MissionDataHolder.beginnerMissionId >= 0;
        // Once all beginner missions are received the mark is 1, whatever the count of cleared
        // ones.
        beginner.SetNotice(
            MissionDataHolder.beginnerMissionAllReceived ? 1 : MissionDataHolder.GetClearBeginnerMissoinCount());
        arena.SetNotice(Store.OpeCycleHomeUpdate.ArenaAttackedFlag);
        // Adds up the listed events: 2, 0 and 1 waiting rewards give a mark of 3.
        events.SetNotice(Store.LimitedEventScheduleMstList.Where(EventSchedules.IsListed)
            .Sum(static schedule => EventSchedules.CountWaitingRewards(schedule.EventId)));
        // The lock is only a picture; Behind is what holds back the tap.
        events.SetLockImage(!FunctionManager.IsAchieved(FuncitonList.FunctionEvent));
        arena.SetLockImage(!FunctionManager.IsAchieved(FuncitonList.FunctionArena));
        Refreshed?.Invoke();
    }

    /// <summary>
    /// A tap during a page transition is dropped, not kept for later.
    /// </summary>
    static void Bind(UIHomeIconMenu icon, int title, Action open) => icon.Setup(Wording.Of(title), () =>
    {
        if (!UIPageManager.Instance.IsSomePageTransitionBusy()) open();
    }, 0);

    /// <summary>
    /// Asks at each tap, so a feature achieved after Setup opens without binding the icon again.
    /// </summary>
    static Action Behind(FuncitonList feature, Action open) => () =>
    {
        if (FunctionManager.IsAchieved(feature)) open();
        else FunctionManager.OpenConditionDialog(feature);
    };

    /// <summary>
    /// Shows one bonus at a time: each dialog's callback opens the next, so 7, 3 and 5 come as 3,
    /// 5, 7. An empty queue opens nothing and ends the chain.
    /// </summary>
    void ShowBonuses(Queue<int> scheduleIds)
    {
        if (scheduleIds.TryDequeue(out var id)) loginBonus.OpenLoginBonusDialog(id, () => ShowBonuses(scheduleIds));
    }
}
