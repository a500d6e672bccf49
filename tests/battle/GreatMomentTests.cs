/*
 * Stages great moments at set positions and asks the camera and the units' opacity what can be
 * seen. Sees projects a unit into the viewport, Strike prepares and orders a deciding blow, and
 * Fall lets the foes finish a weakened party. Tests of fading wait for a unit to vanish and then
 * to return, because the moment between the two is what they are about.
 */
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>What the player sees of specials, last blows and defeats, and how long they keep him.</summary>
public sealed class GreatMomentTests : BattleTest
{
    /// <summary>
    /// Counted in steps: 480 are 8 seconds at 60 a second.
    /// </summary>
    const int QuestionLimit = 480;

    /// <summary>Whole, from the feet to the top of the head.</summary>
    static bool Sees(BattleUnit unit)
    {
        var view = Battle.CameraMng.GetMainCamera();
        var feet = unit.GetTransPosition();
        // The height is laid along the camera's up axis, so that a tilted view still measures the
        // full figure.
        var top = view.WorldToViewport(feet + view.Transform.Up * unit.Collision.Height);
        // Viewport coordinates run from 0 to 1. The head must stay below 0.88, so feet at 0.1 with
        // a head at 0.9 count as unseen although both are on the screen.
        return view.WorldToViewport(feet) is { X: > 0 and < 1, Y: > 0 } && top is { X: > 0 and < 1, Y: < 0.88f };
    }

    /// <summary>
    /// Leaves the target 1 HP, so that the next blow that hurts decides. The target is chosen
    /// before the attack is touched, since the touch itself names none.
    /// </summary>
    static void Strike(BattleUnit striker, BattleUnit target)
    {
        target.DecHp(target.Status.GetHp() - 1, true);
        striker.Aim.SetNextTargetUnit(target);
        striker.AddEther(int.MaxValue / 2, 0);
        Battle.OnTouchAttack();
    }

    /// <summary>
    /// Brings each ally to 1 HP and leaves the rest to the foes, so the last blow is a real one
    /// with its own timing.
    /// </summary>
    static void Fall()
    {
        foreach (var unit in Allies) unit.DecHp(unit.Status.GetHp() - 1, true);
        Rig.Until(() => Battle.IsBattleJudgedRaw(), 120);
    }

    [Theory]
    [InlineData(Ren)]
    [InlineData(Gou)]
    [InlineData(Mio)]
    [InlineData(Yoru)]
    public void ASpecialIsSeenWithAllWhomItStrikes(int unit)
    {
        Spar([new(unit)], Kettle, Scarecrow, GreatClock);
        foreach (var foe in Enemies) foe.AddHp(short.MaxValue);
        Allies[0].SetPosition(2, 0, -1);
        Enemies[0].SetPosition(-7, 0, 4);
        Enemies[1].SetPosition(5, 0, 3);
        Enemies[2].SetPosition(-2, 0, 1);
        Allies[0].AddEther(int.MaxValue / 2, 0);
        Assert.True(Allies[0].Commands.TouchSpecial());
        var hits = 0;
        // Adds one for each damage entry in the log, whoever is hit; three foes make the wait
        // below end at the third entry.
        Battle.Processing += log => hits += log.Type == Tessary.Battle.Log.BtlLogType.Damage ? 1 : 0;
        Rig.Until(() => hits >= Enemies.Count);
        // The view has come by then.
        Rig.Step(12);
        Assert.All(Enemies, static foe => Assert.True(Sees(foe), $"{foe.UnitName} at {foe.GetTransPosition()}"));
        Assert.True(Sees(Allies[0]));
    }

    /// <summary>The choice holds the fight before they have come back.</summary>
    [Fact]
    public void WhomASpecialHidAreSeenInTheChoiceThatFollows()
    {
        Spar([new(Hina), new(Ren)], Kettle, Drop);
        Rig.Step(180);
        Allies[0].AddEther(int.MaxValue / 2, 0);
        Assert.True(Allies[0].Commands.TouchSpecial());
        // The choice must open while the special still hides the foe, or there would be nothing to
        // bring back.
        Rig.Until(() => Enemies[0].Rindle.Rindle.FaderAlpha == 0);
        Battle.OnTouchMagicBtn();
        Rig.Until(() => Battle.IsNowState(StateType.Magic));
        Rig.Step(20);
        Assert.All(Enemies, static foe => Assert.Equal(1, foe.Rindle.Rindle.Color.A));
    }

    [Fact]
    public void TheDecidingBlowShowsTheTwoSideBySideAndNobodyElse()
    {
        Spar([new(Ren), new(Gou)], Moth);
        Enemies[0].SetPosition(0, 0, 0);
        // The two start only 0.2 apart in x, so a gap wider than the foe's radius has to come from
        // the staging of the last blow.
        Allies[0].SetPosition(0.2f, 0, -0.9f);
        Allies[1].SetPosition(1, 0, -1.5f);
        Strike(Allies[0], Enemies[0]);
        Rig.Until(() => Battle.IsBattleJudgedRaw());
        Rig.Step(5);
        Assert.True(Sees(Allies[0]) && Sees(Enemies[0]));
        var gap = Math.Abs(Allies[0].GetTransPosition().X - Enemies[0].GetTransPosition().X);
        Assert.True(gap > Enemies[0].Collision.Radius, $"{gap} apart");
        // The striker is fully drawn and the idle ally not at all.
        Assert.Equal((1, 0), (Allies[0].Rindle.Rindle.Opacity, Allies[1].Rindle.Rindle.Opacity));
    }

    [Fact]
    public void WhoStrikesTheLastBlowAsASpecialEndsIsSolidAtOnce()
    {
        Spar([new(Gou), new(Ren)], Kettle);
        Rig.Step(180);
        Enemies[0].AddHp(short.MaxValue);
        Allies[0].AddEther(int.MaxValue / 2, 0);
        Assert.True(Allies[0].Commands.TouchSpecial());
        var ren = Allies[1].Rindle.Rindle;
        Rig.Until(() => ren.FaderAlpha == 0);
        // Catches the ally half faded in. The first wait is needed because the alpha could
        // otherwise be read on the way out instead of on the way back.
        Rig.Until(() => ren.FaderAlpha is > 0 and < 0.5f);
        Enemies[0].Blows.ProcLogDead(Allies[1], 0, 0);
        Rig.Step(2);
        Assert.True(Battle.SlowMotion.IsOn);
        Assert.Equal(1, ren.Color.A);
    }

    /// <summary>Yoru is out of sight in his special, and strikes once more when he comes back.</summary>
    [Fact]
    public void WhoStrikesTheLastBlowOfHisSpecialIsSolidAtOnce()
    {
        Spar([new(Yoru)], Kettle);
        Rig.Step(180);
        Enemies[0].AddHp(short.MaxValue);
        Allies[0].AddEther(int.MaxValue / 2, 0);
        Assert.True(Allies[0].Commands.TouchSpecial());
        var yoru = Allies[0].Rindle.Rindle;
        Rig.Until(() => yoru.Color.A == 0);
        Rig.Until(() => yoru.Color.A > 0);
        // Weakened only after he is back in sight, so that his closing strike, not an earlier hit,
        // is the last blow.
        Enemies[0].DecHp(Enemies[0].Status.GetHp() - 1, true);
        Rig.Until(() => Battle.SlowMotion.IsOn, seconds: 0.5f);
        Assert.Equal(1, yoru.Color.A);
        Rig.Step(60);
        // Asked again a second later, in case a fade still running takes him away once more.
        Assert.Equal(1, yoru.Color.A);
    }

    [Fact]
    public void ADefeatShowsTheFallenAndAsksSoon()
    {
        Rig.Begin(new() { Party = [new(Ren), new(Hina)], Waves = [[Kettle, Kettle]], Hud = new QuietHud() });
        Fall();
        // The last to fall is the one whose death decided the battle, and so the one to be shown.
        var fallen = Allies.MaxBy(static unit => unit.Death.Time)!;
        var frames = 0;
        for (; !Rig.IsAskedToContinue; frames++)
        {
            Rig.Step();
            // The first two steps are exempt while the view changes; from the third on the fallen
            // must be in sight until the question comes.
            Assert.True(frames < 2 || Sees(fallen), $"after {frames} frames");
        }
        Assert.InRange(frames, 0, QuestionLimit);
        Rig.Answer(UiMsg.MSG_BTL_DLG_LOSE_003);
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        Rig.Step(300);
        Assert.All(Allies.Concat(Enemies), static unit =>
            Assert.True(unit.IsAlive() && unit.Rindle.Rindle.Opacity > 0, unit.UnitName));
    }
}
