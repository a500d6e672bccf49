/*
 * Checks where the battle camera stands and what it shows while units move, skills and scripts ask
 * for views, and waves change. Most tests begin a fight, place the units, let the rig run until
 * the view has settled, and then read Body, the camera's position, or ask Sees whether a point is
 * in the picture. Ask requests a timeline view at a height of its own, so Body.Y tells which
 * request is showing. The last two tests need no fight and step a shake controller and a camera
 * curve by hand.
 */
using Ovrane.Timeline;
using Tessary.Battle.Vibration;
using Vantrel.Rig;
using Mode = Tessary.Battle.BattleCameraManager.CameraMode;

namespace Vantrel.Tests;

public sealed class CameraTests : BattleTest
{
    /// <summary>
    /// Looked up at each use, so it follows the battle that a test has just begun.
    /// </summary>
    static BattleCameraManager Cameras => Battle.CameraMng;

    static Vector3 Body => Cameras.Transform.Position;

    static void Begin() => Spar([new(Ren), new(Hina)], Drop, Kettle);

    /// <summary>Asks for a view of the stage's middle from a height that tells it apart.</summary>
    static void Ask(int puid, TLCameraUsage usage, float height, int frames = 600, ICameraUnit? owner = null) =>
        Cameras.SetTimelineCamera(owner ?? Allies[0], new TLCameraClip
        {
            targType = CameraTargetType.Center, len = frames, bodyOfs = new(0, height, -10),
        }, usage, new() { processor = Battle.TimeLineMng.GetPlayer(0, puid) });

    /// <summary>
    /// Tests one point: strictly inside the viewport, which runs from 0 to 1 both ways, and in
    /// front of the camera. Something standing in the way does not count, and a body's width needs
    /// points of its own.
    /// </summary>
    static bool Sees(Vector3 point) =>
        Cameras.GetMainCamera().WorldToViewport(point) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    [Fact]
    public void ADashToTheNextWaveLeavesTheFieldOfViewAsItWas()
    {
        Rig.Begin(new() { Party = [new(Ren, 50)], Waves = [[Drop], [Drop]], Auto = false, Hud = new QuietHud() });
        var view = Cameras.GetMainCamera().FieldOfView;
        Battle.Exit.PrepareDash();
        Rig.Step(60);
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Battle.Exit.IsDashing);
        // The view may change during the dash. It is compared only when the second wave has
        // reached Main, and then exactly, so nothing of the dash may be left over.
        Rig.Until(() => Battle.WaveCount == 2 && Battle.IsNowState(BattleManager.StateType.Main));
        Assert.Equal(view, Cameras.GetMainCamera().FieldOfView);
    }

    [Theory]
    [InlineData(Delivery)]
    [InlineData(Clock)]
    public void TheOperatedUnitIsHardlyEverOutOfThePicture(int quest)
    {
        Rig.Load(new() { Quest = quest, Party = [new(Ren, 20), new(Hina, 20), new(Gou, 20)], Hud = new QuietHud() });
        var watched = 0;
        var lost = 0;
        var longest = 0;
        Rig.AfterFrame = () =>
        {
            // Frames outside Main or under a timeline camera are skipped: they neither add to a
            // loss nor end it.
            if (!Battle.IsNowState(BattleManager.StateType.Main) || Cameras.lastCameraMode == Mode.Timeline) return;
            watched++;
            // Counts frames in a row without the unit and starts again at 0 when it is seen, so
            // seen, lost, lost, seen gives a longest loss of 2. The point looked at is 1 above the
            // ground position.
            lost = Sees(Battle.OperationUnit!.GetTransPosition() + Vector3.UnitY) ? 0 : lost + 1;
            longest = Math.Max(longest, lost);
        };
        Rig.Finish();
        // Without this a battle that hardly reached Main would pass with nothing watched.
        Assert.True(watched > 300, $"Watched {watched} frames.");
        Assert.True(longest < 45, $"Lost for {longest} frames.");
    }

    [Fact]
    public void WhoStandsFarToOneSideOrBeforeTheLedUnitIsSeen()
    {
        Spar([new(Ren), new(Hina), new(Gou)], Kettle);
        Allies[0].SetPosition(-2, 0, 0);
        Enemies[0].SetPosition(-3.5f, 0, 0);
        Allies[1].SetPosition(4.4f, 0, 0);
        Allies[2].SetPosition(-1, 0, -3);
        Rig.Step(180);
        Assert.All(Allies.Concat(Enemies), static unit => Assert.True(Sees(unit.GetTransPosition()), unit.UnitName));
    }

    /// <summary>Whoever stays away is shown, and the room is kept for him when he comes back.</summary>
    [Fact]
    public void TheViewMakesRoomForWhoStaysAwayAndLiesStillForWhoStepsAside()
    {
        Spar([new(Ren), new(Hina)], Kettle);
        Allies[0].SetPosition(1, 0, 0);
        Enemies[0].SetPosition(-2, 0, 0);
        Allies[1].SetPosition(3, 0, 0);
        Rig.Step(600);
        var place = Body;
        var farthest = 0f;
        // The callback reads both variables afresh in each frame, so setting them again further
        // down starts a second measurement from the new view.
        Rig.AfterFrame = () => farthest = Math.Max(farthest, Vector3.Distance(place, Body));
        // Forty frames away are too short to move the view, and 180 are enough. After that the
        // wider view must stay although Hina is back at 3.
        Stand(7.5f, 40);
        Stand(3, 240);
        Assert.InRange(farthest, 0, 0.05f);
        Stand(7.5f, 180);
        Assert.True(Sees(Allies[1].GetTransPosition()));
        place = Body;
        farthest = 0;
        Stand(3, 180);
        Assert.InRange(farthest, 0, 0.05f);

        static void Stand(float x, int frames)
        {
            Allies[1].SetPosition(x, 0, 0);
            Rig.Step(frames);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void WhomThePlayerWalksStaysInThePicture(int side)
    {
        Begin();
        Rig.Step(200);
        var farthest = 0f;
        Rig.AfterFrame = () =>
        {
            var place = Cameras.GetMainCamera().WorldToViewport(Allies[0].GetTransPosition());
            farthest = Math.Max(farthest, Math.Abs(place.X - 0.5f));
        };
        for (var i = 0; i < 150; i++)
        {
            Battle.InputMng.SetInputVector(new(side, 0));
            Rig.Step(1);
        }
        // The lower bound shows that the walk did carry Ren off the middle; the upper one leaves
        // 0.07 of the picture's width to the edge at 0.5.
        Assert.InRange(farthest, 0.1f, 0.43f);
    }

    /// <summary>A boss keeps its place wherever the led unit goes.</summary>
    [Fact]
    public void ALargeBossIsSeenWholeAndSoAreAllOthers()
    {
        const int GreatMoth = 92;
        Spar([new(Ren), new(Mio), new(Hina)], GreatMoth, Scarecrow);
        Allies[0].SetPosition(1.7f, 0, -1.7f);
        Allies[1].SetPosition(5.8f, 0, 1.8f);
        Allies[2].SetPosition(3.9f, 0, 5);
        Enemies[0].SetPosition(-2.6f, 0, -2);
        Enemies[1].SetPosition(-3.5f, 0, 1.4f);
        Rig.Step(180);
        // Looks at the left and right edge of each body, one collision radius from its middle, so
        // a boss cut off by the picture's edge fails.
        foreach (var unit in Allies.Concat(Enemies))
            Assert.All([-1, 1], side => Assert.True(
                Sees(unit.GetTransPosition() + new Vector3(side * unit.Collision.Radius, 0, 0)), unit.UnitName));
    }

    /// <summary>Whoever strikes from afar does nothing that changes the view.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void TheCloseViewOfANewLeaderEnds(bool isStriking, bool isAnotherSkillRunning)
    {
        Spar([new(Ren), new(Mio)], Kettle);
        var mio = Allies[1];
        mio.SetPosition(5, 0, 0);
        Enemies[0].SetPosition(-2, 0, 0);
        // Extra health lets the kettle live through the blows of the whole test.
        Enemies[0].Status.AddHp(short.MaxValue);
        Rig.Step(120);
        var far = Body.Y;
        // Ren's view lasts 600 frames, longer than the rest of the test. The height can return to
        // the earlier one only if this view stops showing once Mio leads.
        if (isAnotherSkillRunning) Ask(1000, TLCameraUsage.PlayerUnit, 1);
        if (isStriking) mio.Commands.TouchAttackBtn();
        Rig.Step(isStriking ? 20 : 1);
        Battle.Leadership.Request(mio);
        var nearest = far;
        Rig.AfterFrame = () =>
        {
            // A close view lies lower, so the least height shows that there was one. The button is
            // pressed in every frame, so the view has to widen again while Mio goes on striking.
            nearest = Math.Min(nearest, Body.Y);
            mio.Commands.TouchAttackBtn();
        };
        Rig.Step(360);
        Assert.InRange(nearest, 0, 0.8f * far);
        Assert.Equal(far, Body.Y, 0.1f * far);
    }

    [Fact]
    public void TheBodyTurnsTowardsTheOpponentAsItsSettingSays()
    {
        Begin();
        var framing = Cameras.cameraSetting;
        var before = framing.DefaultCameraSetting;
        Allies[0].SetPosition(2, 0, 0);
        Enemies[0].SetPosition(-3, 0, 0);
        var straight = Place();
        framing.DefaultCameraSetting = before with { towardToTarg = 1 };
        var turned = Place();
        // Put back before the assertion, so that a failing one does not leave the changed setting
        // behind. The opponent stands to the left, and a body turned towards it moves 1 to 3 to
        // the right.
        framing.DefaultCameraSetting = before;
        Assert.InRange(turned - straight, 1, 3);

        static float Place()
        {
            // A forced reset without a blend gives both measurements the same start.
            Cameras.ResetCamera(Allies[0], null, 0, 0, forced: true);
            Rig.Step(240);
            return Body.X;
        }
    }

    /// <summary>With all of their bodies.</summary>
    [Theory]
    [InlineData(4.3f, -3.9f)]
    [InlineData(-4.3f, 3.9f)]
    public void WhoStrikesFromAfarIsSeenTogetherWithWhomItStrikes(float archer, float target)
    {
        Spar([new(Mio), new(Ren)], Drop);
        Allies[0].SetPosition(archer, 0, -1.6f);
        Enemies[0].SetPosition(target, 0, -1.6f);
        Rig.Step(180);
        // The two stand 8.2 apart. Points 0.6 to each side make the test fail when a body is cut
        // by the edge though its middle is in view.
        foreach (var unit in (BattleUnit[])[Allies[0], Enemies[0]])
            Assert.All([-0.6f, 0.6f], x => Assert.True(Sees(unit.GetTransPosition() + new Vector3(x, 0, 0))));
    }

    /// <summary>The stage goes dark for it: nothing else is left to look at.</summary>
    [Theory]
    [InlineData(Ren)]
    [InlineData(Hina)]
    [InlineData(Gou)]
    [InlineData(Mio)]
    [InlineData(Yoru)]
    public void ASpecialIsSeenWhoeverLeads(int unit)
    {
        // The first of the party leads, so it must be someone other than the caster; Gou stands in
        // when Ren casts.
        Spar([new(unit == Ren ? Gou : Ren), new(unit)], Kettle);
        var caster = Allies[1];
        Allies[0].SetPosition(-9, 0, 0);
        Enemies[0].SetPosition(8, 0, 0);
        caster.SetPosition(9, 0, 0);
        Rig.Step(120);
        caster.AddEther(int.MaxValue / 2, 0);
        Assert.True(caster.Commands.TouchSpecial());
        // Leader and caster are 18 apart, so the view has to leave the one for the other. It is
        // checked 20 frames after the timeline camera takes over, and again 120 frames after the
        // special, when it must be back with the leader.
        Rig.Until(() => Battle.Specials.IsPlaying && Cameras.lastCameraMode == Mode.Timeline, 10);
        Rig.Step(20);
        Assert.True(Sees(caster.GetTransPosition() + Vector3.UnitY));
        Rig.Until(() => !Battle.Specials.IsPlaying);
        Rig.Step(120);
        Assert.Equal((Mode.Idle, true), (Cameras.lastCameraMode, Sees(Allies[0].GetTransPosition() + Vector3.UnitY)));
    }

    [Fact]
    public void TheStrongestWishShowsAndTheViewComesBackAfterTheLast()
    {
        Begin();
        Ask(1000, TLCameraUsage.PlayerUnit, 1);
        // At 10 frames the boss's view at height 2 wins. It lasts 30 frames, so at 70 the leader's
        // view at height 1 shows again, not the newer one at 3, whose owner does not lead. When
        // 1000 is ended, that one is still running and must leave the camera idle.
        Ask(1002, TLCameraUsage.ForcedBossUnit, 2, frames: 30, Enemies[0]);
        Ask(1004, TLCameraUsage.PlayerUnit, 3, owner: Allies[1]);
        Rig.Step(10);
        Assert.Equal((2, true), (MathF.Round(Body.Y), Cameras.IsEnemySkillCamera));
        Rig.Step(60);
        Assert.Equal((1, false), (MathF.Round(Body.Y), Cameras.IsEnemySkillCamera));
        Cameras.EndTimelineCamera(1000, forced: true);
        Rig.Step(120);
        Assert.Equal(Mode.Idle, Cameras.lastCameraMode);
    }

    [Fact]
    public void AWishThatMayNotShowDoesNotKeepTheViewOfOneThatHasEnded()
    {
        Begin();
        Ask(1000, TLCameraUsage.ForcedUnit, 2, frames: 20, Enemies[0]);
        // This request runs for 600 frames, but its owner does not lead. When the forced view ends
        // after 20, the camera must go idle and not hold on to the old picture.
        Ask(1002, TLCameraUsage.PlayerUnit, 3, owner: Allies[1]);
        Rig.Step(120);
        Assert.Equal(Mode.Idle, Cameras.lastCameraMode);
    }

    [Fact]
    public void ALockedViewHearsOnlyItsTimeline()
    {
        Begin();
        // Locks the camera to timeline 1000. The later request at height 9 has the same usage but
        // another id and must not show, and even a forced reset must change nothing.
        Cameras.ChangeMainToLastAttack(1000);
        Ask(1000, TLCameraUsage.CameraTL, 2);
        Ask(1002, TLCameraUsage.CameraTL, 9);
        Cameras.ResetCamera(0, forced: true);
        Rig.Step(30);
        Assert.Equal(2, Body.Y, 0.01f);
    }

    [Fact]
    public void AFixedCameraKeepsThePictureThatAMovingOneHad()
    {
        Begin();
        Rig.Step(90);
        // The jump sets the camera moving, and 10 frames later it is caught on its way. Had the
        // fixed camera taken over the goal instead of the current picture, it would drift away in
        // the next 60 frames.
        Allies[0].SetPosition(0, 0, 3);
        Rig.Step(10);
        var place = Body;
        var view = Cameras.Transform.Forward;
        Cameras.SetFixedCamera();
        Rig.Step(60);
        Assert.True(Vector3.Distance(place, Body) < 0.01f && Vector3.Distance(view, Cameras.Transform.Forward) < 0.03f,
            $"From {place} {view} to {Body} {Cameras.Transform.Forward}.");
    }

    [Fact]
    public void AScriptsMoveStartsWhereTheViewWasAndFollowsItsCurve()
    {
        Begin();
        Rig.Step(90);
        var start = Body;
        var goal = new Vector3(4, 10, -20);
        Cameras.SetAdvCameraPos(goal, new(20, 0, 0), 40, 2, BattleCameraManager.Interp.EaseIn);
        Rig.Step(60);
        // Sixty frames are half of the 2 seconds. EaseIn is fast at first here: at 0.5 it has
        // covered 0.75 of the way, as 1 - (1 - t)² gives.
        Assert.True(Vector3.Distance(Vector3.Lerp(start, goal, 0.75f), Body) < 0.15f, $"At {Body}.");
        // That makes 130 frames, past the 120 of the move, so place and field of view must be
        // exactly the goal's.
        Rig.Step(70);
        Assert.Equal((goal, 40), (Body, Cameras.GetBgCamera().FieldOfView));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AScriptsViewOutlastsTheCloseViewOfANewLeader(bool follows)
    {
        Begin();
        Rig.Step(90);
        Battle.Leadership.Request(Allies[1]);
        // The close view of the new leader is still running when the script takes over. Its end
        // must not pull the camera away from height 3 during the next 300 frames.
        Rig.Step(20);
        if (follows) Cameras.FollowCamera(Allies[0], new(0, 3, -25), 0, BattleCameraManager.Interp.Linear);
        else Cameras.SetAdvCameraPos(new(0, 3, -25), default, 40, 0, BattleCameraManager.Interp.Linear);
        Rig.Step(300);
        Assert.Equal(3, Body.Y, 0.1f);
    }

    [Fact]
    public void TheFreeCameraStopsAtTheStagesEnd()
    {
        Begin();
        Cameras.SetFreeCamera();
        // Dragging to negative x moves the camera to positive x, as if the stage were pulled
        // along. It must stop at 8, however far the drags add up.
        for (var i = 0; i < 60; i++) Cameras.MoveFreeCamera(new(-0.2f, 0));
        Cameras.ZoomFreeCamera(-5);
        Rig.Step(60);
        Assert.Equal((8, 15.5f), (MathF.Round(Body.X, 1), MathF.Round(Body.Y, 1)));
        Cameras.ResetFreeCamera(true);
        Assert.Equal(Mode.Idle, Cameras.lastCameraMode);
    }

    [Fact]
    public void ANewBlendShortensALongerOne()
    {
        Begin();
        Rig.Step(90);
        Cameras.ResetCamera(Enemies[0], null, 1.5f, (int)BlendStyle.Linear, forced: true);
        Rig.Step(10);
        var blend = Cameras.Get<RigDirector>()!.Blend!;
        Cameras.SetBlendSetting(0, 1, BlendStyle.Linear, 0.05f);
        // The blend held from before is itself shortened, to what has elapsed plus the new time:
        // after 10 frames, about 0.17 s, its 1.5 s become about 0.22 s.
        Assert.Equal(blend.Elapsed + 0.05f, blend.Duration, 0.001f);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0.35f)]
    [InlineData(2, 0)]
    public void OnlyTheStrongestShakeShowsAsWideAsThePlayerLikes(int setting, float width)
    {
        var shakes = new VibeController();
        var shaken = new SceneObject().Transform;
        DataManager.Instance.BattleSetting.SetValue(ConfigBattleType.CameraVibration, setting);
        shakes.StartShake(1, 2, ShakeMode.Vertical, 1, 1);
        shakes.StartShake(0, 1, ShakeMode.Horizontal, 1, 1);
        // The setting goes back to 0 before the first step, so the width must have been fixed when
        // the shake started.
        DataManager.Instance.BattleSetting.SetValue(ConfigBattleType.CameraVibration, 0);
        Assert.Equal(width, After(0.25f).Y, 0.001f);
        Assert.Equal(0, shaken.LocalPosition.X);
        shakes.StopShake(1, 0, 0);
        // At 0.25 s a swing is at its widest. The first step after the stop shows no shake at all;
        // the next one shows the weaker shake at its full width.
        Assert.Equal(Vector3.Zero, After(0.25f));
        Assert.Equal(width, After(0.25f).X, 0.001f);

        Vector3 After(float seconds)
        {
            shakes.UpdateMe(seconds, shaken);
            return shaken.LocalPosition;
        }
    }

    [Fact]
    public void ACurveGoesOnInWholeFramesAndCarriesTheRest()
    {
        // Each call adds 0.0251 s, which is 1.506 frames: the sums 1.5, 3.0 and 4.5 give 1, 3 and
        // 4, and the fourth call passes the length of 5, ends the loop and is not listed. Without
        // the carried rest the list would be 1, 2, 3, 4.
        var curve = new VirtualCamera.VectorCurveEvaluator();
        curve.Setup(new(), default, 5, 0);
        var frames = new List<int>();
        while (curve.enabled && !curve.AddTime(0.0251f)) frames.Add(curve.frames);
        Assert.Equal([1, 3, 4], frames);
    }
}
