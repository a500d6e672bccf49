/*
 * Gathers the timelines of fired passives until ShowPassiveIds writes them as one log entry and
 * empties the list. Names go to the manager at once and don't wait for that. InitPassiveIDs must
 * run first, for without the array timelines are dropped.
 */
using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

// The passives that fire during an action are collected, so that each shows its name and timeline once.
public abstract partial class BattleUnit
{
    const int MaxPassiveIds = 128;

    /// <summary>Pairs of timeline and segment; a sub-unit collects none.</summary>
    int[]? timelineIds;

    int numTimelineIds;

    public void InitPassiveIDs()
    {
        if (subUnitId == 0) timelineIds ??= new int[2 * MaxPassiveIds];
    }

    public void OnProcessBulletPassive(ProcessWork work, ProcTrigger trigger, PassiveMethod callback,
        ProcPassiveSituation situation) => Status.Buff.Evaluate(work, situation, trigger, callback, false);

    public void AddPassiveId(int passiveID, int actionID, int timelineID, int timelineSegment)
    {
        // Action 0 gets a line every time; any other action gets one line per passive.
        if (passiveID > 0 && (actionID == 0 || !manager.FindPassiveLine(passiveID, actionID)))
            manager.AddPassiveLine(this, passiveID, actionID);
        if (timelineID < 1 || timelineIds == null || numTimelineIds == MaxPassiveIds) return;
        // Only the timeline is compared, so the same timeline with another segment is dropped and
        // the first segment stays.
        for (var i = 0; i < numTimelineIds; i++)
            if (timelineIds[2 * i] == timelineID) return;
        // Pair n fills slots 2n and 2n + 1; the third pair, n = 2, goes to 4 and 5.
        timelineIds[2 * numTimelineIds] = timelineID;
        timelineIds[2 * numTimelineIds + 1] = timelineSegment;
        numTimelineIds++;
    }

    public void AddPassiveId(Buff buff, int actionID)
    {
        if (!buff.byScript) AddPassiveId(buff.Info.PassiveID, actionID, buff.EffTimelineID, (int)TimeLineId.Main);
    }

    /// <summary>Monsters keep theirs to themselves.</summary>
    public void AddPassiveIds(ReadOnlySpan<BuffIdPair> ids, int actionID)
    {
        if (this is EnemyUnit) return;
        foreach (var (passive, timeline, segment) in ids) AddPassiveId(passive, actionID, timeline, segment);
    }

    public void ShowPassiveIds()
    {
        if (numTimelineIds == 0) return;
        // The count rises only when the array exists, so it can't be null here.
        manager.LogMng.CreateEffTimelineLog(this, this, timelineIds!, numTimelineIds);
        numTimelineIds = 0;
    }

    public void ClearPassiveIds() => ShowPassiveIds();

    void ClearPassiveLog()
    {
        if (subUnitId != 0) return;
        ShowPassiveIds();
        manager.ClearPassiveLineLog(this);
    }
}
