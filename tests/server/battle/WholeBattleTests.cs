/*
 * Runs whole battles on the shared rig and compares their outcomes, records and timings. A test
 * loads a trial, attaches a BattleWatch if it needs one, and then lets the rig finish. Load comes
 * first, since the watch and the state queries refer to the battle that is loaded.
 */
using Tessary.Battle;
using Tessary.Battle.Unit;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>What holds for every battle from its first step to its last.</summary>
public sealed class WholeBattleTests : BattleTest
{
    public static TheoryData<int> Places => [.. Trials.Places];

    public static TheoryData<string> Losses => [.. Trials.Losses];

    [Fact]
    public void ANewPlayerWinsTheFirstDelivery() =>
        Assert.Equal(TrialBattle.Ending.Won, Rig.Fight(new() { Quest = Delivery, Hud = new QuietHud() }));

    [Theory]
    [MemberData(nameof(Places))]
    public void ItKeepsItsBoundsAndTheSameSeedGivesTheSameRecords(int place)
    {
        // Seed 8 shows that the records depend on the seed at all; without it, equal records for
        // seed 7 would prove little.
        var first = Watch(Trials.Of(place, seed: 7));
        var other = Watch(Trials.Of(place, seed: 8));
        var again = Watch(Trials.Of(place, seed: 7));
        Assert.NotEqual(first, other);
        // With no differing pair, FirstOrDefault gives the default, a pair of nulls; otherwise the
        // failure shows the first difference. Zip stops at the shorter list, so the counts are
        // compared too.
        Assert.Equal(first.Zip(again).FirstOrDefault(pair => pair.First != pair.Second), default);
        Assert.Equal(first.Count, again.Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ARecordingReplaysToTheSameEnd(int seed)
    {
        Rig.Load(Trials.Of(Trials.Arena, seed));
        var fought = FightToJudgement();
        Rig.Finish();

        // Seed 99 differs from the recorded seeds 1 to 3, so an equal end has to come from the
        // recording.
        Rig.Load(new() { Replay = Battle.Recording, Seed = 99, Hud = new QuietHud() });
        Assert.Equal(fought, FightToJudgement());
        Assert.Equal(TrialBattle.Ending.Left, Rig.Finish());
    }

    [Theory]
    [MemberData(nameof(Losses))]
    public void ItEndsWhateverIsMissing(string lost)
    {
        Rig.Load(Trials.Of(Clock, seed: 3, level: 30), Trials.Lacking(lost));
        var watch = new BattleWatch(Rig);
        Rig.Finish();
        Assert.Empty(watch.Faults);
    }

    [Fact]
    public void TheWaveBeginsAfterTheSameTimeAtAnyFrameRate()
    {
        var times = Array.ConvertAll([30, 60, 120], rate =>
        {
            // At 30 frames a second a wait can end up to 1/30 s late, so four waits allow about
            // 0.133 s between the rates.
            Rig.FrameTime = 1f / rate;
            Rig.Load(Trials.Of(Umbrellas, seed: 1));
            Rig.Until(() => Battle.IsNowState(StateType.FirstStage));
            var began = Time.Real;
            Rig.Until(() => Battle.waveStarted);
            return Time.Real - began;
        });
        // The opening has four waits in a row, and each ends with a frame.
        Assert.InRange(times.Max() - times.Min(), 0, 4 / 30f);
    }

    static List<string> Watch(TrialBattle trial)
    {
        Rig.Load(trial);
        var watch = new BattleWatch(Rig);
        Rig.Finish();
        watch.CheckTotals();
        Assert.Empty(watch.Faults);
        return watch.Records;
    }

    /// <returns>Who has won, and the HP of all before the fallen get up to cheer.</returns>
    static string FightToJudgement()
    {
        // Overwritten on each check until the end state shows, so it keeps the HP of the last
        // check before that.
        var end = "";
        Rig.Until(() =>
        {
            if (Battle.GetNowState() is StateType.ArenaEnd or StateType.ArenaWatchingEnd) return true;
            end = string.Join(' ', Allies.Concat(Enemies).Select(unit =>
                $"{unit.Status.GetHp()}/{unit.GetMaxStatus(StatusType.Hp, true)}"));
            return false;
        }, seconds: 300);
        return $"{Battle.IsBattleState(BattleStateType.Win)} {end}";
    }
}
