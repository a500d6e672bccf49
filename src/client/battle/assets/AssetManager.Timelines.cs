using Ovrane.Timeline;

namespace Tessary.Battle.Common;

// The timelines of skills and effects. Each gets a number for this battle, its RUID, which the log records.
public sealed partial class AssetManager
{
    public enum TimelineType { Skill, Effect, Camera }

    public enum RUIDType { Main = 0, Standby = 2, File = 8 }

    /// <param name="LocalID">The id of the skill or of the effect's timeline.</param>
    public readonly record struct TimelineRUIDInfo(int LocalID, int Type, int RUID);

    sealed record TimelineInfo(TimelineType TLType, int RUID, string AssetName, string BundleName)
    {
        public TLData? Data;
    }

    const int RUIDStep = 16;
    const int TimelineTypeShift = 8;

    // What is missing stays known, without data, and so is not asked for again and again.
    readonly Dictionary<int, TimelineInfo> skillTimelines = [];
    readonly Dictionary<int, TimelineInfo> effectTimelines = [];
    readonly List<TimelineInfo> loading = [];
    readonly List<TimelineRUIDInfo> TimelineRUIDs = [];
    int newTimelineRuid;

    public bool IsPlayback { get; private set; }

    public static int MakeSkillKey(int skillId, bool isMain) => skillId * 2 + (isMain ? 1 : 0);

    /// <summary>Loading may find more: the battle loads in rounds while this holds.</summary>
    public bool BeShouldLoadTimeline() => loading.Count > 0;

    public TLData? GetSkillTimeline(int skillId, bool isMain) =>
        skillTimelines.GetValueOrDefault(MakeSkillKey(skillId, isMain))?.Data;

    public TLData? GetEffectTimeline(int timelineId) => effectTimelines.GetValueOrDefault(timelineId)?.Data;

    /// <returns>True when something is new, as for the next two.</returns>
    public bool LoadRegistTimeLine(SkillMst? skill) => skill != null
        && (RegisterSkillTimeline(skill.SkillId, skill.Standby, false)
            | RegisterSkillTimeline(skill.SkillId, skill.Main, true));

    public bool RegisterSkillTimeline(int skillId, SkillMst.Motion motion, bool isMain)
    {
        var key = MakeSkillKey(skillId, isMain);
        if (!motion.IsValid() || skillTimelines.ContainsKey(key)) return false;
        var ruid = GetNewRUID(TimelineType.Skill, isMain ? RUIDType.Main : RUIDType.Standby, skillId);
        skillTimelines[key] = Register(TimelineType.Skill, ruid, motion.AssetName!, motion.Bundlename);
        return true;
    }

    public bool RegisterEffectTimeline(int timelineId)
    {
        if (timelineId == 0 || effectTimelines.ContainsKey(timelineId)) return false;
        if (!MasterUtil.GetResourceFile(timelineId, out var assetName, out var bundleName)) return false;
        // Recordings hold these under the type of skills, so their ids must differ from all skill ids.
        var ruid = GetNewRUID(TimelineType.Skill, RUIDType.Main, timelineId);
        effectTimelines[timelineId] = Register(TimelineType.Effect, ruid, assetName, bundleName);
        return true;
    }

    /// <summary>Takes the timelines from their load.</summary>
    public void CreateSkillTimeLineAsset()
    {
        var arrived = loading.ToArray();
        loading.Clear();
        foreach (var info in arrived)
        {
            info.Data = GetTimeline(info.BundleName, info.AssetName);
            if (info.Data == null) Vantrel.Log.Once($"The timeline {info.AssetName} is missing in {info.BundleName}.");
        }
        // First: what the walks register belongs to the next round.
        Unload(LoadTimeLineKey);
        foreach (var info in arrived)
            if (info is { TLType: TimelineType.Effect, Data: not null }) AnalysisTimeline(info.Data);
    }

    /// <summary>
    /// Asks for all that the skill's timelines will use, and notes on the skill where it may be entered.
    /// </summary>
    public void AnalysisTimeLine(BattleSkill? skill)
    {
        if (skill?.Mst is not { } row) return;
        var analysis = new TimelineAnalysis(this, skill, row, silently: false);
        if (GetSkillTimeline(row.SkillId, false) is { } standby) analysis.Walk(standby);
        if (GetSkillTimeline(row.SkillId, true) is { } main) analysis.Walk(main);
    }

    /// <summary>Asks for all that a timeline without a skill will use.</summary>
    public void AnalysisTimeline(TLBaseClip timeline) => new TimelineAnalysis(this, null, null, false).Walk(timeline);

    /// <summary>Registers the effect timelines of the processes and of their buffs.</summary>
    /// <returns>True when one is new.</returns>
    public bool CheckProcess(IEnumerable<ProcessParam>? processes)
    {
        var anyNew = false;
        foreach (var process in processes ?? []) anyNew |= CheckProcess(process.ProcessID);
        return anyNew;
    }

    internal bool CheckProcess(int processId)
    {
        var process = MstManager.Instance.GetProcessMst(processId);
        var isNew = RegisterEffectTimeline(process.TimelineID);
        if (process.Method != (int)ProcMethod.Buff) return isNew;
        return isNew | RegisterEffectTimeline(MstManager.Instance.GetBuffMst(process.Operation).TimelineID);
    }

    public bool FindTimelineRUID(TimelineType timelineType, RUIDType ruidType, int localId, out int ruid)
    {
        var type = RecordedType(timelineType, ruidType);
        ruid = TimelineRUIDs.Find(known => known.LocalID == localId && known.Type == type).RUID;
        return ruid != 0;
    }

    /// <summary>Before anything is registered: timelines then get the numbers that they had in the recording.</summary>
    public void SetPlayback(int lastRuid, IEnumerable<TimelineRUIDInfo> recorded)
    {
        (IsPlayback, newTimelineRuid) = (true, lastRuid);
        TimelineRUIDs.AddRange(recorded);
    }

    public int RetrieveBattleLog(out TimelineRUIDInfo[] records)
    {
        records = [.. TimelineRUIDs];
        return newTimelineRuid;
    }

    int GetNewRUID(TimelineType timelineType, RUIDType ruidType, int localId)
    {
        if (IsPlayback && FindTimelineRUID(timelineType, ruidType, localId, out var recorded)) return recorded;
        var ruid = ++newTimelineRuid * RUIDStep + (int)ruidType;
        if (!IsPlayback) TimelineRUIDs.Add(new TimelineRUIDInfo(localId, RecordedType(timelineType, ruidType), ruid));
        return ruid;
    }

    TimelineInfo Register(TimelineType type, int ruid, string assetName, string? bundleName)
    {
        var info = new TimelineInfo(type, ruid, assetName, bundleName ?? SkillArchive);
        loading.Add(info);
        LoadAssetEntry<TLSaveData>(LoadTimeLineKey, info.BundleName, assetName);
        return info;
    }

    static int RecordedType(TimelineType timelineType, RUIDType ruidType) =>
        (int)ruidType | (int)timelineType << TimelineTypeShift;

    void ClearTimelines()
    {
        skillTimelines.Clear();
        effectTimelines.Clear();
        loading.Clear();
        TimelineRUIDs.Clear();
        (newTimelineRuid, IsPlayback) = (0, false);
    }
}
