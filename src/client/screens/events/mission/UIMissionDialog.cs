/*
 * Lets the player browse missions by two choices, normal or event and open or received, and take
 * the rewards of cleared ones. Every change of either choice goes through ChangeList, which stores
 * both, filters and sorts the shared mission data into groups and hands them to the list. The rows
 * call back into ToDetail and ToReceive, and a reward taken ends in another ChangeList, so its
 * mission moves over to the received ones.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Mission;

/// <summary>The missions, normal ones and those of events, with their rewards to take or taken.</summary>
public sealed class UIMissionDialog : UICommonWindow
{
    enum MissionType { Normal = 0, Event = 1 }

    [Authored] UIProxyButton normalButton, eventButton, receivedButton, nonReceivedButton;
    [Authored] UIMissionList missionList;
    [Authored] Label emptyText;
    [Authored] SceneObject detailTemplate;

    MissionType type;
    bool isShowReceived;
    Action? closedCallback;

    public void EnterModal(Action? closedCallback)
    {
        this.closedCallback = closedCallback;
        // Makes the list's pools of rows, so it must come before the first ChangeList.
        missionList.Init(ToReceive, ToDetail);
        normalButton.SetClickCallback(ToNormalMission);
        eventButton.SetClickCallback(ToEventMission);
        receivedButton.SetClickCallback(ToReceivedMission);
        nonReceivedButton.SetClickCallback(ToNonReceivedMission);
        StartModal(Wording.Of(EventMsg.Missions), LayerTypes.High, true);
        ChangeList(MissionType.Normal, false);
    }

    /// <summary>
    /// Reports when closing starts, not when the window is hidden.
    /// </summary>
    protected override void OnCloseStart() => closedCallback?.Invoke();

    /// <summary>
    /// Each of these four changes one choice and keeps the other.
    /// </summary>
    void ToNormalMission() => ChangeList(MissionType.Normal, isShowReceived);

    void ToEventMission() => ChangeList(MissionType.Event, isShowReceived);

    void ToReceivedMission() => ChangeList(type, true);

    void ToNonReceivedMission() => ChangeList(type, false);

    void ChangeList(MissionType type, bool isShowReceived)
    {
        this.type = type;
        this.isShowReceived = isShowReceived;
        normalButton.SetIsOn(type == MissionType.Normal);
        eventButton.SetIsOn(type == MissionType.Event);
        // One button shows at a time, the one that leads to the other view.
        receivedButton.Owner.Active = !isShowReceived;
        nonReceivedButton.Owner.Active = isShowReceived;
        List<EventMaster> groups = type == MissionType.Event
            ? [.. EventGroups()]
            : [new(null, Shown(MissionDataHolder.missionList))];
        // Keeps an event with nothing to show from leaving a bare header, and lets the count below
        // decide on the empty text.
        groups.RemoveAll(static group => group.missions.Count == 0);
        missionList.ChangeList(groups);
        emptyText.ShowText(
            groups.Count > 0 ? null : Wording.Of(isShowReceived ? EventMsg.NoneReceived : EventMsg.NoMissions));
    }

    IEnumerable<EventMaster> EventGroups()
    {
        // Only events running now, in their display order. The filter reads isShowReceived, which
        // ChangeList has set before it walks through this.
        foreach (var schedule in DataManager.Instance.EventMissionScheduleMstList
                     .Where(static schedule => UIConst.IsInsideTime(schedule.Startdate, schedule.Enddate))
                     .OrderBy(static schedule => schedule.Disporder))
        {
            var missions = Shown(
                MissionDataHolder.evtMissionList.Where(mission => mission.eventId == schedule.EventMissionGroupId));
            // Written into the shared mission data for ToDetail, which leaves out the term when
            // the date is below 1, as it is for received missions.
            foreach (var mission in missions) mission.endDate = isShowReceived ? 0 : schedule.Enddate;
            yield return new(schedule, missions);
        }
    }

    List<UIMissionData> Shown(IEnumerable<UIMissionData> missions)
    {
        // ToList makes a new list, so the sort doesn't disturb the shared one. Open missions put
        // the cleared ones first, received ones go by order alone.
        var shown = missions.Where(mission => mission.isReceived == isShowReceived).ToList();
        shown.Sort(isShowReceived ? UIMissionUtil.SortListOrderFunc : UIMissionUtil.SortListOrderFuncPriorityClear);
        return shown;
    }

    void ToDetail(UIMissionData mission) => this.CopyWindow<UIMissionDetailDialog>(detailTemplate).EnterModal(
        Wording.Of(EventMsg.MissionDetail), mission,
        mission.endDate < 1 ? "" : Wording.Of(EventMsg.Until, UIConst.ConvertDateTimeFormat(mission.endDate)));

    void ToReceive(UIMissionData mission)
    {
        if (!UIMissionUtil.CheckRoom(mission.reward)) return;
        // Fixed before sending, while the callback reads the fields again, so it redraws the view
        // that is open by then.
        var isEvent = type == MissionType.Event;
        ServerCall.Send(this, new MissionReward(mission.id, isEvent), () =>
        {
            UISound.Play(SeId.Achieve);
            UIMissionUtil.OpenGetItemDialog(
                Wording.Of(EventMsg.MissionDone), mission, () => ChangeList(type, isShowReceived));
        });
    }
}

/// <summary>Missions that stand together: those of an event, or the normal ones, which have no schedule.</summary>
public sealed record EventMaster(EventMissionScheduleMst? scheduleMst, List<UIMissionData> missions);
