/*
 * Fells units by direct calls at awkward moments and waits for the battle's state to catch up. The
 * tests cover a leader who falls during a break or a special, a defeat whose signs are hidden or
 * followed by a foe's fall, a time-up that the story ignores, and a continue. Most waits have
 * short limits, since a late answer is as wrong as none.
 */
using Ovrane.Timeline;
using Tessary.Battle.Effect;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>Who leads when the leader has fallen, and what a defeat and its continue leave.</summary>
public sealed class FallTests : BattleTest
{
    [Fact]
    public void AFallenLeaderIsReplacedThoughTheBreaksSumCoversTheChange()
    {
        Rig.Begin(new() { Party = [new(Ren, 20), new(Hina, 20)], Waves = [[GreatClock]], Auto = false });
        // Without scripts the units start nothing of their own, and the calls below decide what
        // happens.
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
        Battle.Breaks.OnEmptyVit(Enemies[0], 0);
        Rig.Until(() => Battle.Breaks.IsInBreak && Battle.IsNowState(StateType.Main));
        Allies[0].DecHp(Allies[0].Status.GetHp(), saveLife: false);
        Allies[0].ReserveNextState(BattleUnit.UnitState.Dead);
        // The leader falls inside the break, and these frames pass before the break is ended by
        // hand.
        Rig.Step(80);
        Battle.Breaks.OnEndBreak();
        Rig.Until(() => Battle.IsNowState(StateType.BreakEnd));
        Rig.Until(() => Battle.OperationUnit == Allies[1], seconds: 5);
    }

    [Fact]
    public void AFallenLeaderIsReplacedThoughASpecialHoldsItsFall()
    {
        Begin(new QuietHud(), [GreatClock]);
        var ren = Allies[0];
        var hina = Allies[1];
        hina.AddEther(int.MaxValue / 2, 0);
        hina.Commands.TouchSpecial();
        ren.Blows.ProcLogDead(null, 0, 0);
        // Both waits are needed: the second alone would pass at once, before the special has
        // begun.
        Rig.Until(() => Battle.Specials.IsPlaying);
        Rig.Until(() => !Battle.Specials.IsPlaying);
        Assert.False(ren.IsDead);
        // The fall was held back through the special, so the change of leader must follow within a
        // tenth of a second.
        Rig.Until(() => Battle.OperationUnit == hina, seconds: 0.1f);
    }

    [Fact]
    public void ADefeatIsToldSoonThoughTheLastToFallIsHidden()
    {
        Spar([new(Ren, 20)], Drop);
        Allies[0].Blows.ProcLogDead(null, 0, 0);
        Rig.Step(30);
        Allies[0].Visibility.ShowFigure(false);
        Rig.Until(() => Battle.IsNowState(StateType.Lose), seconds: 5);
    }

    [Fact]
    public void ADefeatIsAskedAboutOnceThoughAFoeFallsAfterIt()
    {
        Spar([new(Ren, 20)], Drop, Drop);
        // The delay of 240 lets the ally's fall decide the battle first, while the foe's is still
        // to come.
        Enemies[0].Blows.ProcLogDead(null, 0, damageTime: 240);
        Allies[0].Blows.ProcLogDead(null, 0, 0);
        Rig.Until(() => Battle.IsNowState(StateType.Lose));
        // Set only once Lose is reached, since earlier frames have other states. From here any
        // change of state before the foe is dead fails the test.
        Rig.AfterFrame = () => Assert.Equal(StateType.Lose, Battle.GetNowState());
        Rig.Until(() => Enemies[0].IsDead);
    }

    [Fact]
    public void ATimeUpThatTheStoryIgnoresGivesTheNextWaveTheWholeLimit()
    {
        Rig.Begin(new() { Waves = [[GreatClock], [Drop]], IgnoresDefeats = true, Hud = new QuietHud() });
        var limit = Battle.GetWaveLimitTime();
        // Uses up the whole limit at once. Were this carried into wave two, the remaining time
        // there would be near 0 instead of the limit.
        Battle.battleTimer.TotalElapsedTime = limit;
        Rig.Until(() => Battle.IsNowState(StateType.TimeUp));
        Rig.Until(() => Battle.WaveCount == 2 && Battle.IsNowState(StateType.Main));
        Assert.Equal(limit, Battle.GetWaveRemainTime(), 0.1);
    }

    [Fact]
    public void AContinueBringsBackWhoeverWasCarriedOffAndTheMarksOfWhatFoesSuffer()
    {
        Begin(new QuietHud(), [GreatClock]);
        var ren = Allies[0];
        var clock = Enemies[0];
        clock.SetBadStatus(BadStatusType.Freeze, 100_000);
        ren.Presence.SetExiled(true, clock);
        ren.Visibility.GoAway();
        Rig.Step(10);
        // Shows that the mark exists before the defeat; otherwise the same check after the
        // continue would prove little.
        Assert.True(HasMark());
        foreach (var unit in Allies) unit.Blows.ProcLogDead(clock, 0, 0);
        Continue();
        Rig.Step(120);
        Assert.True(HasMark());
        Assert.All(Allies, static unit => Assert.True(unit.Stands && unit.Owner.Active, unit.UnitName));

        bool HasMark() => EffectManager.Instance.ActiveEffects.Exists(effect => effect.Owner == (ITLUnit)clock);
    }
}
