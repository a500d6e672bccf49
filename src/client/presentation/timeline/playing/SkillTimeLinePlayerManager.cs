using Ovrane.Timeline;
using Ovrane.TimeLine;

namespace Tessary.Battle.Skill;

/// <summary>Owns and steps the timeline runs of a battle. A replay relies on the order of its play ids.</summary>
public sealed class SkillTimeLinePlayerManager
{
    public const int CreateNum = 20;
    const int IdStep = 2;

    readonly ITimelineControlHost manager;
    readonly Queue<TimelineProcessor> freeList = new(CreateNum);
    readonly List<TimelineProcessor> activeList = new(CreateNum);
    // A run may end others and start new ones while the list is stepped.
    readonly List<(TimelineProcessor Run, int Puid)> stepped = new(CreateNum);
    bool pauseFlg;
    int newProcessorID;

    public SkillTimeLinePlayerManager(ITimelineControlHost mng)
    {
        manager = mng;
        while (freeList.Count < CreateNum) freeList.Enqueue(new TimelineProcessor(mng));
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<TimelineProcessor> ActiveList => activeList;

    public static Curve CreateCurve(in CurveEvent ev)
    {
        SerializeKeyframe[] keys =
            [ev.Key1, ev.Key2, ev.Key3, ev.Key4, ev.Key5, ev.Key6, ev.Key7, ev.Key8, ev.Key9, ev.Key10];
        return new Curve(
            [.. keys.Take(ev.ActiveCount).Select(TimeLineUtils.SerializeKeyframeToKeyframe).OrderBy(key => key.Time)]);
    }

    /// <param name="puid">0 draws a new one.</param>
    public TimelineProcessor GetPlayer(int ruid, int puid)
    {
        if (!freeList.TryDequeue(out var processor)) processor = new TimelineProcessor(manager);
        processor.ruid = ruid;
        processor.puid = puid != 0 ? puid : GetNewPUID();
        activeList.Add(processor);
        return processor;
    }

    /// <summary>2, 4, 6 and so on, and 2 again behind the largest.</summary>
    public int GetNewPUID()
    {
        newProcessorID = unchecked(newProcessorID + IdStep) & int.MaxValue;
        return newProcessorID != 0 ? newProcessorID : newProcessorID = IdStep;
    }

    public void SetPlayback(int puid) => newProcessorID = puid;

    public int RetrieveBattleLog() => newProcessorID;

    public void ReturnPlayer(TimelineProcessor processor)
    {
        processor.Stop(true);
        if (activeList.Remove(processor)) freeList.Enqueue(processor);
    }

    public TimelineProcessor? FindPlayerByPUID(int puid)
    {
        foreach (var processor in activeList)
            if (processor.puid == puid) return processor;
        return null;
    }

    /// <summary>Fills the list with the play ids of what runs now, newest first.</summary>
    public void GetActiveTimelineMagicNumbers(List<int> list, int excludeFuncNo)
    {
        list.Clear();
        for (var i = activeList.Count - 1; i >= 0; i--)
            if (activeList[i].GetFuncNo() != excludeFuncNo) list.Add(activeList[i].puid);
    }

    public bool IsAnyActive(List<int> list)
    {
        foreach (var processor in activeList)
            if (list.Contains(processor.puid)) return true;
        return false;
    }

    public void SetBlock(int guid)
    {
        foreach (var processor in activeList) processor.SetBlock(guid);
    }

    public void ResetBlock(int guid)
    {
        foreach (var processor in activeList) processor.ResetBlock(guid);
    }

    public void Pause() => pauseFlg = true;

    public void Resume() => pauseFlg = false;

    /// <summary>Steps every run, newest first, and takes back those that are over.</summary>
    public void UpdateMe()
    {
        if (pauseFlg) return;
        stepped.Clear();
        foreach (var processor in activeList) stepped.Add((processor, processor.puid));
        for (var i = stepped.Count - 1; i >= 0; i--)
        {
            var (run, puid) = stepped[i];
            if (run.puid == puid && run.UpdateMe() && run.puid == puid) ReturnPlayer(run);
        }
    }

    public void Stop()
    {
        while (activeList is [.., var newest]) ReturnPlayer(newest);
    }
}
