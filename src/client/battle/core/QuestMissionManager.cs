using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

public enum MissionStatus { InProgress, Achieved, Failed }

/// <summary>One of a quest's up to three goals.</summary>
public struct QuestMissionInfo
{
    /// <summary>From 0.</summary>
    public int missionIndex;
    public MissionType type;
    public MissionStatus status;
    public CmnItemType rewardType;
    public int rewardId, rewardAmount;
    public string missionName;
    /// <summary>It was achieved in an earlier play.</summary>
    public bool received;
    public int param1, param2;
}

/// <summary>
/// Follows a quest's missions through its battles, for the banner and the menu. The server decides the rewards.
/// </summary>
public sealed class QuestMissionManager : Singleton<QuestMissionManager>
{
    const float BannerDelay = 0.5f;
    const int HigherMagic = 2;

    /// <summary>How the last wave was won; its counters have gone to the total.</summary>
    bool finishedInBreak, finishedInSpecial;

    public List<QuestMissionInfo> Missions { get; } = [];

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    public void Init(int questID)
    {
        Dispose();
        if (questID == 0) return;
        var texts = MasterUtil.GetQuestMissionMstAccessor();
        foreach (var row in MasterUtil.GetQuestMissionMstList(questID).OrderBy(static row => row.MISSION_NO))
        {
            var received = DataManager.Instance.IsSwitch(row.SWITCH_COMPValue(texts), true);
            var (rewardType, rewardId, rewardAmount) = ParseMissionReward(row.REWARDValue(texts));
            var (param1, param2) = ParseMissionParam(row.PARAMValue(texts));
            Missions.Add(new()
            {
                missionIndex = row.MISSION_NO - 1,
                type = (MissionType)row.MISSION_TYPE,
                status = received ? MissionStatus.Achieved : MissionStatus.InProgress,
                rewardType = rewardType,
                rewardId = rewardId,
                rewardAmount = rewardAmount,
                missionName = row.NAMEValue(texts) ?? "",
                received = received,
                param1 = param1,
                param2 = param2,
            });
        }
    }

    public void Dispose()
    {
        Missions.Clear();
        finishedInBreak = finishedInSpecial = false;
    }

    public void OnWaveEnd(BattleInfo wave) =>
        (finishedInBreak, finishedInSpecial) =
            (wave.GetCounter(CounterID.NumFinishInBreak) > 0, wave.GetCounter(CounterID.NumFinishInSpecial) > 0);

    /// <param name="isFinally">The quest is over: what is still open is decided.</param>
    public void Evaluate(bool isFinally)
    {
        foreach (ref var mission in CollectionsMarshal.AsSpan(Missions))
        {
            if (mission.status != MissionStatus.InProgress) continue;
            mission.status = Judge(mission, isFinally);
            if (mission.status == MissionStatus.Achieved && !isFinally && BattleManager.IsValid)
                BattleManager.Instance.Hud.ShowMissionBanner(mission.missionName, BannerDelay);
        }
    }

    /// <summary>In seconds, rounded up.</summary>
    public static int GetPlayTime() =>
        (int)MathF.Ceiling(BattleManager.IsValid ? BattleManager.Instance.GetPlayTime() : Progress.BattleTime);

    MissionStatus Judge(in QuestMissionInfo mission, bool isFinally)
    {
        var (wave, total, first) = (Progress.WaveBattleInfo, Progress.TotalBattleInfo, mission.param1);
        return mission.type switch
        {
            MissionType.MtNoDead => Avoid(Count(CounterID.NumDeaths) > 0),
            MissionType.MtNoContinue => Avoid(Count(CounterID.NumContinue) > 0),
            MissionType.MtChangeOpeCnt => Avoid(Count(CounterID.NumChangeOperations) > 0),
            MissionType.MtBattleTime => Avoid(GetPlayTime() > first),
            MissionType.MtSkillUse =>
                Reach(wave.UsedSkills.GetValueOrDefault(first)
                    + total.UsedSkills.GetValueOrDefault(first) >= mission.param2),
            MissionType.MtWeakCnt => Reach(Count(CounterID.NumWeaks) > first),
            MissionType.MtHits => Reach(Count(CounterID.MaxHits) >= first),
            MissionType.MtMaxDamage => Reach(Progress.MaxDamages[0] >= first),
            MissionType.MtTecSkillTypeCnt => Reach(Progress.GetTotalPassiveCount() >= first),
            MissionType.MtChainCnt => Reach(Progress.GetMaxCounter(CounterID.MaxChains) >= first),
            MissionType.MtGuardCnt => Reach(Count(CounterID.NumGuards) > 0),
            MissionType.MtMagicCnt => Reach(wave.UsedMagics.Count + total.UsedMagics.Count > 0),
            MissionType.MtTargetMagic =>
                Reach(wave.UsedMagics.ContainsKey(first) || total.UsedMagics.ContainsKey(first)),
            MissionType.MtMagicClassCnt => Reach(Progress.GetMagicLevelCount(HigherMagic, true) > 0),
            MissionType.MtUnitSpSkillCnt => Reach(Count(CounterID.NumSpecials) > 0),
            MissionType.MtBreakClear => Reach(isFinally && finishedInBreak),
            MissionType.MtSpSkillFinalatk => Reach(isFinally && finishedInSpecial),
            _ => MissionStatus.InProgress,
        };

        MissionStatus Reach(bool isReached) =>
            isReached ? MissionStatus.Achieved : isFinally ? MissionStatus.Failed : MissionStatus.InProgress;

        MissionStatus Avoid(bool hasHappened) =>
            hasHappened ? MissionStatus.Failed : isFinally ? MissionStatus.Achieved : MissionStatus.InProgress;

        static int Count(CounterID id) => Progress.GetCombinedCounter(id);
    }

    /// <summary>"type:id:amount"; anything else is no reward.</summary>
    static (CmnItemType, int, int) ParseMissionReward(string? rewardStr)
    {
        var text = new PackedText(rewardStr);
        return text.TryNumber(0, out var type) && text.TryNumber(1, out var id) && text.TryNumber(2, out var amount)
            ? ((CmnItemType)type, id, amount)
            : default;
    }

    static (int, int) ParseMissionParam(string? paramStr)
    {
        var text = new PackedText(paramStr);
        return text.TryNumber(0, out var first) ? (first, text.Number(1)) : default;
    }
}
