/*
 * Keeps the state of a quest's missions and judges it from the counters of the battle data. Init
 * fills the list from the master rows, and Evaluate takes each open mission through Judge, which
 * asks QuestMission when the type is decided and whether its condition is met. The manager passes
 * itself as the IQuestTally from which that condition reads its numbers. A mission once achieved
 * or failed isn't judged again until the next Init.
 */
namespace Tessary.Battle;

public enum MissionStatus { InProgress, Achieved, Failed }

/// <summary>One of a quest's up to three goals.</summary>
public struct QuestMissionInfo
{
    public MissionType type;
    public MissionStatus status;
    public CmnItemType rewardType;
    public int rewardId, rewardAmount;
    public string missionName;
    public int param1, param2;
}

/// <summary>
/// Follows a quest's missions through its battles, for the banner and the menu. The server decides the rewards.
/// </summary>
public sealed class QuestMissionManager : Singleton<QuestMissionManager>, IQuestTally
{
    const float BannerDelay = 0.5f;

    public List<QuestMissionInfo> Missions { get; } = [];

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    int IQuestTally.BattleSeconds => GetPlayTime();

    int IQuestTally.Continues => Progress.GetCombinedCounter(BattleInfo.CounterID.NumContinue);

    public void Init(int questID)
    {
        Dispose();
        // Quest 0 has no missions, and the list stays empty.
        if (questID == 0) return;
        foreach (var row in MasterUtil.GetQuestMissionMstList(questID).OrderBy(static row => row.MISSION_NO))
        {
            // A mission whose switch is already on starts as achieved, so Evaluate passes it over
            // and shows no banner.
            var received = DataManager.Instance.IsSwitch(row.SWITCH_COMPValue(), true);
            var (rewardType, rewardId, rewardAmount) = ParseMissionReward(row.REWARDValue());
            var (param1, param2) = ParseMissionParam(row.PARAMValue());
            Missions.Add(new()
            {
                type = (MissionType)row.MISSION_TYPE,
                status = received ? MissionStatus.Achieved : MissionStatus.InProgress,
                rewardType = rewardType,
                rewardId = rewardId,
                rewardAmount = rewardAmount,
                missionName = row.NAMEValue() ?? "",
                param1 = param1,
                param2 = param2,
            });
        }
    }

    public void Dispose() => Missions.Clear();

    /// <param name="isFinally">The quest is over: what is still open is decided.</param>
    public void Evaluate(bool isFinally)
    {
        // The missions are structs, so the loop needs references into the list: a status set on a
        // copy would be lost. Nothing may add to or remove from the list meanwhile.
        foreach (ref var mission in CollectionsMarshal.AsSpan(Missions))
        {
            if (mission.status != MissionStatus.InProgress) continue;
            mission.status = Judge(mission, isFinally);
            // Only during a battle, where there is a HUD; the final evaluation is silent.
            if (mission.status == MissionStatus.Achieved && !isFinally && BattleManager.IsValid)
                BattleManager.Instance.Hud.ShowMissionBanner(mission.missionName, BannerDelay);
        }
    }

    /// <summary>In seconds, rounded up.</summary>
    public static int GetPlayTime() =>
        (int)MathF.Ceiling(BattleManager.IsValid ? BattleManager.Instance.GetPlayTime() : Progress.BattleTime);

    int IQuestTally.Count(MissionSeed seed) => Progress.CountFor(seed);

    int IQuestTally.Uses(MissionSeed seed, int from, int to) => Progress.UsesFor(seed, from, to);

    MissionStatus Judge(in QuestMissionInfo mission, bool isFinally)
    {
        var decision = QuestMission.DecidedBy(mission.type);
        // Result missions are never decided here, not even at the end; End missions wait for the
        // final call.
        if (decision == QuestMission.Moment.Result || (decision == QuestMission.Moment.End && !isFinally))
            return MissionStatus.InProgress;
        var isMet = QuestMission.IsMet(mission.type, mission.param1, mission.param2, this);
        // A Slip mission holds until it is broken: unmet, false != true makes it Failed at once,
        // while met it stays open until the end. For other types it is the reverse: met, true !=
        // false makes it Achieved, and unmet it stays open.
        if (isFinally || isMet != (decision == QuestMission.Moment.Slip))
            return isMet ? MissionStatus.Achieved : MissionStatus.Failed;
        return MissionStatus.InProgress;
    }

    /// <summary>"type:id:amount"; anything else is no reward.</summary>
    static (CmnItemType, int, int) ParseMissionReward(string? rewardStr)
    {
        var text = new PackedText(rewardStr);
        // "3:100:5" gives type 3, id 100 and amount 5. If one number is missing, all three are 0.
        return text.TryNumber(0, out var type) && text.TryNumber(1, out var id) && text.TryNumber(2, out var amount)
            ? ((CmnItemType)type, id, amount)
            : default;
    }

    static (int, int) ParseMissionParam(string? paramStr)
    {
        var text = new PackedText(paramStr);
        // The second number is read only if there is a first; otherwise both are 0.
        return text.TryNumber(0, out var first) ? (first, text.Number(1)) : default;
    }
}
