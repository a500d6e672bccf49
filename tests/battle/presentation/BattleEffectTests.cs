/*
 * Exercises the effect manager in a small battle: pooling, the limit on effects, pausing and
 * hiding, removal by scripts, backdrops, figures used as effects, and drawing order. The
 * constructor clears away whatever the battle itself has started, so that ActiveEffects holds only
 * what a test plays. Play starts an effect on the first ally, and Particles reaches the instance
 * behind it to read its pause and opacity. The last two tests set up units anew to see who is
 * drawn in front of whom.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Data;
using Tessary.Battle.Effect;
using Vantrel.Effects;
using EffectMst = Tessary.Battle.Data.EffectMst;

namespace Vantrel.Tests;

public class BattleEffectTests : BattleTest
{
    const int Hit = 200030, Aura = 100020, BreakBackdrop = 502500;

    public BattleEffectTests()
    {
        Spar([new(Ren)], Drop);
        Effects.Stop();
        // Stopping alone is not relied on: the tests compare ActiveEffects exactly, so it has to
        // be empty before they begin.
        Rig.Until(() => Effects.ActiveEffects.Count == 0);
    }

    static EffectManager Effects => EffectManager.Instance;

    /// <summary>
    /// The null-forgiving mark only quiets the compiler: an id that is not known still yields null,
    /// as the pool test shows with 12345.
    /// </summary>
    static BaseEffectController Play(int id, bool limited = false) =>
        Effects.PlayEffect(new() { effectId = id, unit = Allies[0], scale = Vector3.One, limited = limited })!;

    static EffectInstance Particles(BaseEffectController effect) => effect.EffectTransform.Owner.Get<EffectInstance>()!;

    [Fact]
    public void ThePoolGrowsWhenAllAreBusyAndGetsEachBackOnce()
    {
        Effects.GetCount(out var before);
        var played = new HashSet<BaseEffectController>();
        for (var round = 0; round < 3; round++)
        {
            // In the first round an effect counts only if Add finds it new, so none may be handed
            // out twice while busy. Later rounds may reuse them but must still give eleven
            // different ones.
            Assert.Equal(11, Enumerable.Range(0, 11).Select(_ => Play(Hit))
                .Where(effect => played.Add(effect) || round > 0).Distinct().Count());
            // The next round begins while these wait to be returned.
            Rig.Until(() => played.All(static effect => !effect.IsPlayOrWillPlay()));
        }
        Rig.Step(2);
        // None in use, and one more free than at the start: ten of the eleven were waiting in the
        // pool and one was added. A played count still at 11 shows that the later rounds made no
        // others.
        Assert.Equal((0, before + 1, 11), (Effects.GetCount(out var free), free, played.Count));
        Assert.Null(Play(12345));
    }

    [Fact]
    public void TheFifthLimitedEffectEndsTheOldestGently()
    {
        // Four limited effects fill the limit; the unlimited one beside them must neither count
        // nor be ended.
        BaseEffectController[] played = [.. Enumerable.Range(0, 4).Select(static _ => Play(Aura, limited: true)),
            Play(Aura)];
        Rig.Step(5);
        Play(Aura, limited: true);
        Rig.Step(10);
        // The oldest is still playing ten frames after the fifth began, and is gone only after
        // sixty more.
        Assert.True(Particles(played[0]).IsPlaying);
        Rig.Step(60);
        Assert.Equal([false, true, true, true, true], played.Select(Effects.ActiveEffects.Contains));
    }

    [Fact]
    public void ItRunsAgainOnlyWhenEveryReasonToHoldItIsGone()
    {
        var effect = Play(Aura);
        Effects.Pause(PauseFlag.TimeStop);
        // Two separate holds: the pause stops the effect, the block also hides it. Lifting the
        // block brings the opacity back to 1 but leaves the effect paused until the time stop ends
        // as well.
        Effects.SetBlock(998, hideEffect: true);
        Rig.Step(14);
        Assert.Equal((true, 0), (Particles(effect).IsPaused, Particles(effect).Opacity));
        Effects.ResetBlock(998);
        Rig.Step(14);
        Assert.Equal((true, 1), (Particles(effect).IsPaused, Particles(effect).Opacity));
        Effects.Resume(PauseFlag.TimeStop);
        Rig.Step();
        Assert.True(Particles(effect) is { IsPlaying: true, IsPaused: false });
    }

    [Fact]
    public void ScriptsRemoveOnlyTheirOwnAndHiddenOnesOnlyByForce()
    {
        var games = Play(Aura);
        var scripts = Play(Aura);
        // The tag is what makes this effect the scripts' own; the other keeps its default and must
        // survive even the forced removal.
        scripts.EffectTag = 1;
        Effects.HideByScript(true, forScript: true);
        Effects.RemoveByScript(true, force: false);
        Rig.Step(60);
        Assert.Equal([games, scripts], Effects.ActiveEffects);
        Effects.RemoveByScript(true, force: true);
        Rig.Step(60);
        Assert.Equal([games], Effects.ActiveEffects);
    }

    [Fact]
    public void OfTwoBackdropsTheLaterShowsUntilItLeaves()
    {
        var first = (BgEffectController)Effects.GetEffect(BreakBackdrop)!;
        var second = (BgEffectController)Effects.GetEffect(BreakBackdrop)!;
        (bool, bool) Shown() =>
            (first.EffectTransform.Owner.ActiveInHierarchy, second.EffectTransform.Owner.ActiveInHierarchy);
        first.PlayForBreak();
        second.PlayForBreak();
        Rig.Step(10);
        // The first stays visible for a while under the second and is hidden later, though it
        // remains active all along. That is why it can show again once the second has ended.
        Assert.Equal((true, true), Shown());
        Rig.Step(15);
        Assert.Equal((false, true), Shown());
        second.SetActiveTime(0);
        Rig.Step(35);
        Assert.Equal((true, false), Shown());
        Assert.Equal([first], Effects.ActiveEffects);
    }

    [Fact]
    public void AFigureCanBeAnEffect()
    {
        var figures = new SkeletalEffectManager(Effects);
        // The general manager turns the skeletal type away. Once the skeletal manager has loaded
        // the id, the effect is nevertheless fetched through the general one.
        Assert.False(Effects.LoadEntry(new EffectMst { EffectId = 77, EffectType = (int)EffectType.Skeletal }));
        figures.LoadEntry(new EffectMst { EffectId = 77, Param = $"{Ren}" }, 1);
        var effect = (SkeletalEffectController)Effects.GetEffect(77)!;
        Rig.Until(() => effect.IsLoadCompleted(false));
        effect.SetActiveTime(30);
        effect.PlayEffect(Vector3.Zero, Vector3.One, EffectLayerType.Unit, false);
        Rig.Step(20);
        // One figure frame runs per stepped frame, give or take two. With an active time of 30,
        // the effect must be gone after 20 + 12 = 32.
        Assert.InRange(effect.Rindle.FrameCount, 18, 22);
        Rig.Step(12);
        Assert.Empty(Effects.ActiveEffects);
    }

    [Fact]
    public void AnEffectBetweenTwoUnitsIsDrawnBetweenThem()
    {
        Spar([new(Ren)], Drop);
        var near = Allies[0];
        var far = Enemies[0];
        near.SetPosition(new IntVector(0, 0, -2000));
        far.SetPosition(new IntVector(0, 0, 3000));
        var between = Play(Aura);
        var behind = Play(Aura);
        // This effect has a saved position between the units too, but BehindUnit sends it to the
        // ground layer regardless.
        behind.SetSavePosition(new Vector3(0, 0, 1));
        behind.BehindUnit = true;
        Rig.Step(3);
        // In the order far, between, near: a lower Z is nearer to the camera and gets the higher
        // layer.
        Assert.Equal((BattleLayers.Unit, BattleLayers.Unit, BattleLayers.Unit + 1, BattleLayers.Ground),
            (far.Layer, between.SceneObject.Layer, near.Layer, behind.SceneObject.Layer));
        Battle.SortMng.AddExclusive(far, toUpperLayer: true);
        Rig.Step();
        Assert.Equal(BattleLayers.Upper, far.Layer);
    }

    [Fact]
    public void WhoStandsBeforeTheLedUnitIsPaleAndNotInTheLastBlowsPicture()
    {
        Spar([new(Ren), new(Hina)], Drop);
        Allies[0].SetPosition(new IntVector(0, 0, 1000));
        // Nearer to the camera than the led unit and almost in line with it, so this ally would
        // cover it.
        Allies[1].SetPosition(new IntVector(100, 0, -1500));
        Rig.Step(10);
        Assert.InRange(Allies[1].Rindle.Rindle.Opacity, 0.2f, 0.4f);
        Battle.LastAttacker = Allies[0];
        Rig.Step();
        // With a last attacker set, only that unit remains in the picture: the ally goes from pale
        // to invisible within one frame.
        Assert.Equal((1, 0), (Allies[0].Rindle.Rindle.Opacity, Allies[1].Rindle.Rindle.Opacity));
    }
}
