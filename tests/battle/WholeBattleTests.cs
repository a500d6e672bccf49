/*
 * Runs whole battles and checks what must hold in all of them: no faults, the same records from
 * the same seed, replays that end like their fights, and little allocation. Most tests go through
 * Watch, which loads a trial, lets a BattleWatch follow it to the end and fails on any fault it
 * reports. The returned watch holds the records and the outcome that the tests then compare.
 */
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
        var first = Watch(Trials.Of(place, seed: 7)).Records;
        var other = Watch(Trials.Of(place, seed: 8)).Records;
        var again = Watch(Trials.Of(place, seed: 7)).Records;
        Assert.NotEqual(first, other);
        // Looks for the first pair that differs, so a failure shows where the runs part; default
        // means that none did. Zip stops at the shorter list, hence the separate check of the
        // counts.
        Assert.Equal(first.Zip(again).FirstOrDefault(pair => pair.First != pair.Second), default);
        Assert.Equal(first.Count, again.Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ARecordingReplaysToTheSameEnd(int seed)
    {
        var fought = Watch(Trials.Of(Trials.Arena, seed)).Outcome;
        // The seed differs from those of the fights, so an equal outcome has to come from the
        // recording. The recording is read before Watch loads the new battle over the old one.
        Assert.Equal(fought, Watch(new() { Replay = Battle.Arena.Recording, Seed = 99, Hud = new QuietHud() }).Outcome);
        Assert.Equal(TrialBattle.Ending.Left, Rig.Trial.End);
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void WhateverThePlayerOrItsViewerDoesNothingIsStuck(int place)
    {
        // Player and viewer press at random from different seeds, so the viewer doesn't simply
        // repeat the player's moves during the replay.
        var player = new RandomCommander(seed: 5);
        var viewer = new RandomCommander(seed: 6);
        var fought = Watch(Trials.Of(place, seed: 5, commander: player), commander: player).Outcome;
        // The replay half is for the arena alone; the other places end here.
        if (place != Trials.Arena) return;
        var replay = new TrialBattle { Replay = Battle.Arena.Recording, Hud = viewer };
        Assert.Equal(fought, Watch(replay, commander: viewer).Outcome);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void WhateverItsScriptDoesNothingIsStuck(int seed)
    {
        var player = new RandomCommander(seed);
        Rig.Load(Trials.Staged(seed, player));
        Assert.Empty(new BattleWatch(Rig, player, new RandomScript(seed)).ToTheEnd().Faults);
    }

    /// <summary>
    /// Asserts nothing itself: the check is the one on faults inside Watch.
    /// </summary>
    [Theory]
    [MemberData(nameof(Losses))]
    public void ItEndsWhateverIsMissing(string lost) =>
        Watch(Trials.Of(Clock, seed: 3, level: 30), Trials.Lacking(lost));

    [Fact]
    public void TheWaveBeginsAfterTheSameTimeAtAnyFrameRate()
    {
        // Measures from the first stage to the start of the wave at three frame rates. The longest
        // frame lasts 1/30 s, so four waits that each overrun by up to a frame may differ by about
        // 0.13 s in all.
        var times = Array.ConvertAll([30, 60, 120], rate =>
        {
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

    [Fact]
    public void MostStepsAllocateNothing()
    {
        int[] monsters = [Drop, Brolly, Kettle, Scarecrow, Moth];
        Rig.Begin(new()
        {
            Party = [new(Ren, 15), new(Hina, 15), new(Gou, 15), new(Mio, 15)], Waves = [monsters, monsters],
            Hud = new QuietHud(),
        });
        // The first wave fills what the second uses again.
        Rig.Until(() => Battle.WaveCount == 2 && Battle.waveStarted, seconds: 900);
        int steps = 0, free = 0;
        for (; !Battle.IsBattleJudged(); steps++)
        {
            // Counts this thread's allocations only, so work on other threads doesn't spoil a
            // step.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Rig.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before) free++;
        }
        // At least 60 of 100 steps must allocate nothing at all; a single byte disqualifies a
        // step.
        Assert.InRange((float)free / steps, 0.6f, 1);
    }

    /// <summary>
    /// The missing predicate goes to the loader. The commander is given to the watch, so a caller
    /// with a RandomCommander passes the same one here and in the trial.
    /// </summary>
    static BattleWatch Watch(TrialBattle trial, Predicate<string>? missing = null, RandomCommander? commander = null)
    {
        Rig.Load(trial, missing);
        var watch = new BattleWatch(Rig, commander).ToTheEnd();
        Assert.Empty(watch.Faults);
        return watch;
    }
}
