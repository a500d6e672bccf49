/*
 * Plays two fought waves and one skipped wave against a single mission, then checks the status
 * that the mission manager gives it. Numbers gather in WaveBattleInfo, EndWave folds them into
 * TotalBattleInfo, and Evaluate judges the mission at the end. The battle data and the mission
 * manager are shared state, hence ClearPhase at the start and Destroy at the end.
 */
using static Tessary.Data.BattleInfo;

namespace Vantrel.Tests;

public class QuestMissionTests : RulesTest
{
    /// <summary>What a wave did counts for the quest as the server will count it.</summary>
    [Theory]
    [InlineData(MissionType.MtHits, 5, MissionStatus.Failed)]
    [InlineData(MissionType.MtHits, 3, MissionStatus.Achieved)]
    [InlineData(MissionType.MtBreakClear, 0, MissionStatus.Failed)]
    [InlineData(MissionType.MtSpSkillFinalatk, 0, MissionStatus.Achieved)]
    [InlineData(MissionType.MtGuardCnt, 0, MissionStatus.Achieved)]
    [InlineData(MissionType.MtNoDead, 0, MissionStatus.Achieved)]
    public void AMissionIsJudgedOverAllWaves(MissionType type, int needed, MissionStatus expected)
    {
        var battle = Store.BattleDataInfo;
        battle.ClearPhase();
        var missions = QuestMissionManager.Instance;
        missions.Missions.Add(new() { type = type, param1 = needed });

        // The combos are 3 here and 2 in the second wave. A need of 5 fails, so the longest combo
        // counts and not the sum.
        battle.WaveBattleInfo.CollectComboCount(3);
        battle.WaveBattleInfo.IncrementCounter(CounterID.NumGuards);
        battle.WaveBattleInfo.CollectFinish(inBreak: true, inSpecial: false);
        EndWave();
        battle.WaveBattleInfo.CollectComboCount(2);
        battle.WaveBattleInfo.CollectFinish(inBreak: false, inSpecial: true);
        EndWave();
        // A script passes over the next one.
        battle.TotalBattleInfo.Merge(battle.WaveBattleInfo);
        // The skipped wave brought no finish, yet the special finish of the second wave must still
        // count as the final attack.
        missions.Evaluate(isFinally: true);

        Assert.Equal(expected, missions.Missions[0].status);
        QuestMissionManager.Destroy();

        void EndWave()
        {
            // The wave is merged before Init empties it; the other way round its numbers would be
            // lost.
            battle.WaveBattleInfo.AddKnockDownMonsterId(1, 1);
            battle.TotalBattleInfo.Merge(battle.WaveBattleInfo);
            battle.WaveBattleInfo.Init();
        }
    }
}
