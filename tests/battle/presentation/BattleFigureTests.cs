/*
 * Covers the showpieces around a battle: loading of figures, the departure of the fallen, cut-ins,
 * illustrations and the encounter effect. All of them finish over several frames, so the tests
 * start one, step or wait until it reports a state, and only then check the result. Several cases
 * ask for something that does not exist, since a missing asset must end in a definite state and
 * not keep the battle waiting.
 */
using Tessary.Common;
using Tessary.Common.Cutin;
using Tessary.Common.Rindle;

namespace Vantrel.Tests;

public class BattleFigureTests : BattleTest
{
    [Fact]
    public void FiguresWaitWhileLoadingIsPausedAndAMissingOneHasAStandIn()
    {
        Spar([new(Ren)], Drop);
        var figures = RindleManager.Instance;
        // Assets loaded earlier are dropped first; otherwise the figures could be ready at once
        // and the pause would have nothing to hold back.
        figures.ReleaseAssets();
        figures.PauseLoad(true);
        var plain = figures.CreateRindleIgnoreTimeline("moth", "body:top:100020,body:top:5", null);
        RindlePlayer[] players = [plain, figures.CreateRindle("moth", null, null, true),
            figures.CreateRindle("nobody", null, null, true)];
        Rig.Step(20);
        Assert.DoesNotContain(players, static player => player.IsReady());
        figures.PauseLoad(false);
        Rig.Until(() => !players.Any(static player => player.IsLoading));
        Rig.Step(3);
        // Two effects are attached to the figure, 100020 and 5, and the pattern demands exactly
        // one instance, playing: the other id yields nothing and does no harm.
        Assert.True(plain.Owner.GetAllBelow<Effects.EffectInstance>() is [{ IsPlaying: true }]);
        foreach (var player in players[1..])
        {
            var isSolid = false;
            player.OnCollisionUpdate = (_, height, _, _) => isSolid = height > 0;
            player.PlayAnim(AnimationType.ATK, loop: false);
            for (var i = 0; i < 100; i++) player.OnUpdate();
            Assert.True(player.IsPlayEnd && isSolid);
        }
    }

    [Fact]
    public void TheFallenAreTakenOneAFrameAndOneWithoutAPresetIsGoneAtOnce()
    {
        Spar([new(Ren)], Drop, Drop, Drop);
        var deaths = DieManager.Instance;
        // The third unit gets 99, for which there is no preset, and the other two get 0.
        for (var i = 0; i < 3; i++) deaths.AddUnit(Enemies[i], i == 2 ? 99 : 0, Enemies[i].Direction, null);
        var seen = new List<(int, int)>();
        for (var i = 0; i < 4; i++)
        {
            Rig.Step();
            seen.Add((deaths.activeList.Count,
                Enemies.Count(static unit => unit.Rindle.Rindle.Owner.ActiveInHierarchy)));
        }
        // Pairs of running deaths and visible figures. One death is taken up per frame from the
        // second frame on. In the fourth, two figures vanish while the count stays at 2, because
        // the unit without a preset disappears without ever joining the list.
        Assert.Equal([(0, 3), (1, 3), (2, 2), (2, 0)], seen);
        Rig.Until(() => deaths.activeList.Count == 0, 2);
    }

    [Theory]
    [InlineData(Ren, true)]
    [InlineData(Yoru, true)]
    [InlineData(5, false)]
    public void ACutInWaitsOutAPauseAndEndsAlsoWhenItIsMissing(int dress, bool exists)
    {
        Rig.Begin(new() { Party = [new(Ren)], Waves = [[GreatClock]], Auto = false });
        var cutin = Battle.Owner.GetBelow<CutinController>(includeInactive: true)!;
        cutin.Owner.Active = true;
        cutin.Play(dress, 0);
        Rig.Until(() => cutin.GetState() != CutinController.State.Wait);
        Assert.Equal(exists, cutin.IsPlay());
        cutin.Pause();
        // Long enough for a cut-in that ignored the pause to show itself. A missing one is not
        // playing, so Pause must not turn it into a paused one either.
        Rig.Step(120);
        Assert.Equal(exists, cutin.IsPause());
        cutin.Resume();
        // Passes at once for the missing cut-in, which has already ended.
        Rig.Until(() => !cutin.IsPlay(), 2);
    }

    [Fact]
    public void AViewLoadsTheNextIllustrationAfterItsFadeAndIsDoneWithAMissingOne()
    {
        Spar([new(Ren)], Drop);
        var view = new SceneObject("view").Add<LayerViewPoint>();
        view.Initialize(null, useRenderTexture: false);
        view.IsAutoPlay = true;
        view.LoadUnitDetail(Ren, 1, 0);
        Rig.Until(view.IsDone);
        var first = view.GetSS();
        view.ShowFade(false, 0.2f, clear: true);
        // Requested while the fade still runs, so it is only noted for now: IsLoadEngage stays
        // true until the load has had its turn, and IsDone alone would not be enough to wait for.
        view.LoadUnitDetail(Hina, 1, 0);
        Assert.True(view.IsLoadEngage());
        Rig.Until(() => !view.IsLoadEngage() && view.IsDone());
        Assert.True(first == null && view.GetSS() != null && !view.IsError() && view.GetBound().Size.Y > 5);
        view.LoadUnitDetail(5, 1, 0);
        // IsDone also holds after a failure, so the error has to be asked for separately.
        Rig.Until(view.IsDone);
        Assert.True(view.IsError() && view.GetSS() == null);
    }

    [Fact]
    public void TheEncounterGivesTheCamerasBackAsTheyWere()
    {
        Spar([new(Ren)], Drop);
        EncountEffect? encounter = null;
        AppManager.Instance.StartRoutine(EncountEffect.LoadEncountEffect(loaded => encounter = loaded));
        Rig.Until(() => encounter != null);
        var camera = new SceneObject("story").Add<Camera>();
        camera.FieldOfView = 140;
        var covered = 0;
        encounter!.Setup([camera], CommonUIManager.Instance.FaderCanvas.Transform, () => covered++);
        // For the capture the camera is given a target and its view is widened from 140 to 176;
        // both must be undone when it ends.
        Assert.True(encounter.IsCaptureBusy() && camera.Target != null && camera.FieldOfView == 176);
        Rig.Step(60);
        Assert.InRange(encounter.GetElapsed(), 0.9f, 1);
        // The callback has run once, and the camera has its angle of 140 and no target again.
        Assert.Equal((1, 140, null), (covered, camera.FieldOfView, camera.Target));
        encounter.Hide(true);
        Assert.False(encounter.IsShow());
        // Started again without Setup: the new callback brings the shared counter to 2, and no
        // camera is captured this time.
        encounter.StartEffect(() => covered++);
        Rig.Step(60);
        Assert.Equal((2, false), (covered, encounter.IsCaptureBusy()));
        Assert.InRange(encounter.GetElapsed(), 0.9f, 1);
        encounter.Hide(true);
    }
}
