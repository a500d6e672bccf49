/*
 * Turns a DebugBattleInfo into a TrialBattle and plays it to each of its endings. One test loses,
 * continues and compares the crystals; the other wins or loses for good, waits for the home scene
 * and then fights an ordinary battle on the same Rig to show that nothing of the first lingers.
 */
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>A developer's battle ends at home, however it ends.</summary>
public sealed class DebugBattleTests : BattleTest
{
    const int Arms = 201;

    /// <summary>
    /// With waves 0, Repeat yields nothing and the battle starts with an empty list of waves.
    /// </summary>
    static TrialBattle Trial(int waves) => new DebugBattleInfo
    {
        Players = [new() { dressID = Ren, level = 5, autoSkills = [Arms] }],
        Waves = [.. Enumerable.Repeat(new DebugBattleInfo.WaveInfo { StageName = "stage_hills", EnemyUnitIds = [Drop] },
            waves)],
    }.ToTrial();

    [Fact]
    public void ItIsContinuedForNothing()
    {
        Rig.Begin(Trial(1));
        var status = Battle.PlayerParty.UnitList[0].Status;
        Assert.True(status.PassiveLevels.ContainsKey(Arms));
        // Read before the defeat, so that a continue that cost anything would show in the last
        // comparison.
        var crystals = Tessary.Data.DataManager.Instance.TotalDia;
        Battle.ForceLose(canContinue: true);
        Rig.Until(() => Rig.IsAskedToContinue);
        Rig.Answer(UiMsg.MSG_BTL_DLG_LOSE_003);
        Rig.Step(90);
        Rig.Play.Tap("continue");
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        Assert.Equal(crystals, Tessary.Data.DataManager.Instance.TotalDia);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void ItLeadsHomeAndTheNextBattleIsAnOrdinaryOne(int waves, bool isWin)
    {
        Rig.Begin(Trial(waves));
        // Checked after each frame on the way home; the null test covers frames in which no battle
        // exists.
        Rig.AfterFrame = () => Assert.False(Battle != null && Battle.IsNowState(StateType.ArenaResult));
        if (isWin) Battle.ForceWin(questClear: false);
        else Battle.ForceLose(canContinue: false);
        Rig.Until(() => Scenes.Active.Name == nameof(SceneTypes.Home) && Rig.Play.CanTap("quest"));

        Spar([new(Ren)], Drop).ForceWin(questClear: false);
        Assert.Equal(TrialBattle.Ending.Won, Rig.Finish());
    }
}
