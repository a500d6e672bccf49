/*
 * Runs short battles in which a special, a break or a summon is interrupted by another show or by
 * the end of its wave, and checks that nothing stays blocked or covered afterwards. Each test
 * starts a battle through Begin, fills a gauge, gives the order by the method a touch would reach,
 * and steps the rig until a condition holds. Results are read from the hud's counters and the
 * battle's blocking flags, so the hud passed to Begin must be the one that is asked later.
 */
using Tessary.Common.Rindle;
using static Tessary.Battle.BattleManager;
using static Tessary.Data.BattleInfo;

namespace Vantrel.Tests;

/// <summary>Specials, breaks and summons, which take the stage from each other.</summary>
public sealed class ShowTests : BattleTest
{
    /// <summary>
    /// Serves as a MovieResourceID where a test wants a film; zero is the value that means none.
    /// </summary>
    static int AnyResource => Tessary.Util.MasterUtil.GetQuestMst(Clock).BATTLE_SCRIPT_ID;

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so no count is carried from one test
    /// to the next.
    /// </summary>
    readonly NotingHud hud = new();

    [Fact]
    public void ASpecialThatComesWithABreakWaitsForItsShowAndStartsOnce()
    {
        Begin(hud, [GreatClock]);
        // Half of int.MaxValue overfills the gauge whatever its size, and still leaves room to be
        // added to what is there.
        Allies[0].AddEther(int.MaxValue / 2, 0);
        Battle.OnTouchSpecialBtn();
        Rig.Until(() => Battle.Specials.AreBusy);
        Battle.Breaks.OnEmptyVit(Enemies[0], 0);
        Rig.Until(() => Battle.Breaks.IsInBreak);
        // The special was ordered before the break, yet the break has begun and no cut-in may have
        // been shown.
        Assert.Equal(0, hud.CutIns);
        Rig.Until(() => Battle.Specials.IsPlaying);
        Rig.Until(() => !Battle.Specials.IsPlaying);
        Assert.Equal((1, 1), (hud.CutIns, Progress.GetCombinedCounter(CounterID.NumSpecials)));
        Rig.Until(() => hud.BreakSum is not null && Battle.IsNowState(StateType.Main));
        Assert.True(hud.BreakSum > 0 && hud.IsEnable && hud.HasMenu);
    }

    [Fact]
    public void AWaveThatAScriptEndsInASpecialLeavesNothingBlocked()
    {
        Begin(hud, [GreatClock], [Drop]);
        Allies[0].AddEther(int.MaxValue / 2, 0);
        Battle.OnTouchSpecialBtn();
        Rig.Until(() => Battle.TimeStops.IsByPlay);
        Battle.Waves.End(nextIsBattle: true);
        // No step lies between the end of the wave and these checks, so Waves.End itself has to
        // release the blocks.
        Assert.False(Battle.IsPlayTimeStopSkill() || Battle.Specials.AreBusy || Battle.SkillTurns.IsBlocked);
        Assert.DoesNotContain(Allies, unit => unit.Holds.IsBlocked);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void ABeastIsSummonedWithOrWithoutItsFilm(bool hasFilm, int films)
    {
        Begin(hud, [GreatClock]);
        var party = Battle.PlayerParty;
        var hp = Enemies[0].Status.GetHp();
        party.SummonSkill!.Mst.MovieResourceID = hasFilm ? AnyResource : 0;
        // The summon points aren't full yet, so this order must come to nothing; five steps give
        // it time to show otherwise.
        Battle.OnSelectSummon();
        Rig.Step(5);
        Assert.Empty(Progress.WaveBattleInfo.UsedSummons);

        party.IncSummonPoint(party.SummonPoint.Max);
        Battle.OnSelectSummon();
        Rig.Until(() => Enemies[0].Status.GetHp() < hp, seconds: 10);
        Rig.Until(() => !Battle.SkillTurns.IsBlocked, seconds: 10);
        Assert.Equal((films, 1), (hud.Films, Progress.WaveBattleInfo.UsedSummons[Comet]));
        Assert.False(party.SummonPoint.IsMax);
        Assert.True(hud.IsEnable && hud.HasMenu);
        Assert.True(Allies[0].Rindle.IsActiveAnime(AnimationType.IDEL_LEFT));
    }

    [Fact]
    public void AFilmThatAScriptCutsShortCoversNothing()
    {
        Begin(hud, [GreatClock], [Drop]);
        var party = Battle.PlayerParty;
        party.SummonSkill!.Mst.MovieResourceID = AnyResource;
        // Keeps the film running long enough for the defeat to fall into it.
        hud.HasLongFilm = true;
        party.IncSummonPoint(party.SummonPoint.Max);
        Battle.OnSelectSummon();
        Rig.Until(() => Battle.Films.IsCovering);
        Battle.ForceLose(canContinue: true);
        Rig.Until(() => Battle.IsNowState(StateType.LastAttack));
        Assert.False(Battle.Films.IsCovering || Battle.SkillTurns.IsBlocked);
    }

    [Fact]
    public void ASummonThatWasJustOrderedGoesWithItsWave()
    {
        Begin(hud, [GreatClock], [Drop]);
        Battle.PlayerParty.IncSummonPoint(Battle.PlayerParty.SummonPoint.Max);
        Battle.OnSelectSummon();
        // The rig hasn't stepped since the order, so the summon is still pending when its wave
        // ends.
        Battle.Waves.End(nextIsBattle: true);
        Progress.PhaseNo = 2;
        Battle.Waves.StartBattle();
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        Rig.Step(30);
        // Points that are still full show that the dropped order wasn't paid for.
        Assert.True(hud.Films == 0 && Battle.PlayerParty.SummonPoint.IsMax);
    }

    [Fact]
    public void ASummonThatFellsABrokenBossGivesTheMenuBack()
    {
        Begin(hud, [GreatClock, Kettle]);
        var party = Battle.PlayerParty;
        var clock = Enemies[0];
        Battle.Breaks.OnEmptyVit(clock, 0);
        Rig.Until(() => Battle.Breaks.IsInBreak && Battle.IsNowState(StateType.Main));
        // Leaves the clock 5 points, so of 1000 it loses 995 and the summon is sure to fell it,
        // while Kettle keeps the enemy side from being empty.
        clock.Status.DecHp(clock.Status.GetHp() - 5, false);
        party.IncSummonPoint(party.SummonPoint.Max);
        Battle.OnSelectSummon();
        Rig.Until(() => !clock.IsAlive(), seconds: 10);
        Rig.Until(() => hud.HasMenu && hud.IsEnable, seconds: 5);
    }
}
