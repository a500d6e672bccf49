using Ovrane.Timeline;
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>The timelines that a unit plays besides its skills': those of buffs and passives, and of its win.</summary>
public sealed class EffectTimelines(BattleUnit unit)
{
    readonly record struct Running(int TimelineID, int TargetID, TimelineProcessor Processor);

    readonly List<Running> all = [];
    TimelineCallback? onEvent;

    public void ProcLog(in BattleLog log, BattleUnit? target)
    {
        for (ReadOnlySpan<int> ints = log.intv; ints is [var id, var segment, var puid, .. var rest]; ints = rest)
            Play(id, (TimeLineId)segment, target, puid);
    }

    /// <summary>One that already runs for the same target starts again.</summary>
    public bool Play(int timelineID, TimeLineId segment, BattleUnit? target, int puid = 0)
    {
        const int EffectFuncNo = 2;
        var targetID = target != null ? target.GetUniqueID() : 0;
        foreach (var running in all)
        {
            if (running.TimelineID != timelineID || running.TargetID != targetID) continue;
            all.Remove(running);
            running.Processor.Stop(false);
            break;
        }
        if (AssetManager.Instance.GetEffectTimeline(timelineID)?.GetChildById((int)segment) is not { } clip)
            return false;
        var processor = unit.manager.TimeLineMng.GetPlayer(0, puid);
        all.Add(new(timelineID, targetID, processor));
        processor.Setup(new() { owner = unit, target = target, funcNo = EffectFuncNo, direct = true }, clip, 0,
            onEvent ??= OnEvent);
        return true;
    }

    /// <summary>They run on without it.</summary>
    public void Clear() => all.Clear();

    /// <summary>One that is stopped from outside goes, too: its processor will soon play something else.</summary>
    void OnEvent(TimelineProcessor processor, TimelineEvent ev, int option)
    {
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd or TimelineEvent.Stop)) return;
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i].Processor == processor) all.RemoveAt(i);
    }
}
