using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

/// <summary>
/// The passives that fire during a unit's action are collected, so that each shows its name and timeline once.
/// </summary>
public sealed class FiredPassives(BattleUnit unit)
{
    const int MaxTimelines = 128;

    /// <summary>Pairs of timeline and segment; a sub-unit collects none.</summary>
    int[] timelines = [];
    int count;

    public void Init() => timelines = new int[2 * MaxTimelines];

    public void Add(int passiveID, int actionID, int timelineID, int segment)
    {
        var lines = unit.manager.PassiveLines;
        if (passiveID > 0 && (actionID == 0 || !lines.Contains(passiveID, actionID)))
            lines.Add(unit, passiveID, actionID);
        if (timelineID < 1 || 2 * count == timelines.Length) return;
        for (var i = 0; i < count; i++)
            if (timelines[2 * i] == timelineID) return;
        timelines[2 * count] = timelineID;
        timelines[2 * count + 1] = segment;
        count++;
    }

    public void Add(Buff buff, int actionID)
    {
        if (!buff.byScript) Add(buff.Info.PassiveID, actionID, buff.EffTimelineID, (int)TimeLineId.Main);
    }

    /// <summary>Monsters keep theirs to themselves.</summary>
    public void Add(ReadOnlySpan<BuffIdPair> ids, int actionID)
    {
        if (unit is EnemyUnit) return;
        foreach (var (passive, timeline, segment) in ids) Add(passive, actionID, timeline, segment);
    }

    /// <summary>Sends what is collected to the log.</summary>
    public void Show()
    {
        if (count == 0) return;
        unit.manager.LogMng.CreateEffTimelineLog(unit, unit, timelines, count);
        count = 0;
    }

    /// <summary>The next action may show the same again.</summary>
    public void EndAction()
    {
        if (unit.subUnitId != 0) return;
        Show();
        unit.manager.PassiveLines.Forget(unit);
    }
}
