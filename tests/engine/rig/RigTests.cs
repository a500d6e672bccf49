/*
 * Checks the camera rig: a director chooses among the enabled rig cameras and carries the chosen
 * pose, or a blend of two, over to the real camera on its own object. The tests build rig cameras
 * with Add or AddFollower, change them or the target, and let frames pass with Step. Nothing
 * reaches the director before a Step, so each check of its position comes after one. Framing.Fit
 * is tested on its own, without a scene.
 */
using Vantrel.Rig;

namespace Vantrel.Tests;

public class RigTests : EngineTest
{
    readonly RigDirector director;
    readonly Camera camera;
    readonly Transform target;

    public RigTests()
    {
        var owner = new SceneObject("director");
        camera = owner.Add<Camera>();
        director = owner.Add<RigDirector>();
        target = new SceneObject("target").Transform;
    }

    RigCamera Add(string name, Vector3 position)
    {
        var made = new SceneObject(name).Add<RigCamera>();
        made.Transform.Position = position;
        return made;
    }

    /// <summary>
    /// The camera gets a body stage that places it relative to the target and an aim stage that
    /// turns it there, both with the same damping.
    /// </summary>
    RigCamera AddFollower(Vector3 offset, float damping)
    {
        var made = Add("follower", Vector3.Zero);
        made.Follow = target;
        made.LookAt = target;
        var body = made.Owner.Add<BodyStage>();
        body.FollowOffset = offset;
        body.Damping = new Vector3(damping);
        var aim = made.Owner.Add<AimStage>();
        aim.HorizontalDamping = damping;
        aim.VerticalDamping = damping;
        return made;
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3, $"expected {expected}, found {actual}");

    /// <summary>
    /// The viewport's Y grows upwards, but ScreenY of the aim grows downwards, so Y is turned over.
    /// </summary>
    Vector2 OnScreen(Vector3 world)
    {
        var view = camera.WorldToViewport(world);
        return new Vector2(view.X, 1 - view.Y);
    }

    /// <summary>
    /// A damping of 10 would take many frames to settle. A camera's first frame must skip it and
    /// land exactly on its goal.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.3f, 0.665f)]
    [InlineData(0.9f, 0.1f)]
    public void ANewCameraFramesItsTargetAtOnce(float x, float y)
    {
        var rig = AddFollower(new Vector3(3, 6, -15), 10);
        rig.Aim!.ScreenX = x;
        rig.Aim.ScreenY = y;
        rig.Aim.TrackedOffset = new Vector3(0, 1, 0);
        rig.FieldOfView = 50;
        target.Position = new Vector3(4, 0, 2);
        Step();
        // The target (4, 0, 2) plus the offset (3, 6, -15). The point to frame is the target plus
        // TrackedOffset, (4, 1, 2).
        AssertNear(new Vector3(7, 6, -13), director.Position);
        Assert.True(Vector2.Distance(new Vector2(x, y), OnScreen(new Vector3(4, 1, 2))) < 1e-3);
        Assert.Equal(50, camera.FieldOfView);
        Assert.True(MathF.Abs(camera.Transform.Right.Y) < 1e-4, "the picture is tilted");
    }

    [Fact]
    public void DampingLeavesAHundredthOfTheWay()
    {
        var rig = AddFollower(new Vector3(0, 0, -10), 1);
        // Without a target to look at, only the body's damping is at work.
        rig.LookAt = null;
        Step();
        target.Position = new Vector3(100, 0, 0);
        Step(60);
        // Once the damping time has passed, a hundredth of the 100 units is still to go.
        AssertNear(new Vector3(99, 0, -10), director.Position);
        rig.Body!.FollowOffset = new Vector3(0, 5, -10);
        // UpdateNow leaves damping out: Y goes from 0 to 5 at once.
        rig.UpdateNow();
        Assert.Equal(5, rig.Pose.Position.Y, 1e-3f);
    }

    [Fact]
    public void TheTargetMovesFreelyInTheDeadZoneAndNeverLeavesTheSoftOne()
    {
        // Such a huge damping practically freezes the camera, so whatever turns it below is the
        // soft zone's limit.
        var rig = AddFollower(new Vector3(0, 0, -10), 1e6f);
        rig.Aim!.DeadZoneWidth = 0.2f;
        rig.Aim.SoftZoneWidth = 0.4f;
        Step();
        // The width of the view at the target's distance of 10, so a share of reach is the same
        // share of the screen.
        var reach = 10 * MathF.Tan(30 * Angles.ToRadians) * camera.Aspect * 2;
        target.Position = new Vector3(reach * 0.09f, 0, 0);
        Step();
        // 0.5 + 0.09 lies within the dead zone, which ends at 0.6, so the camera doesn't turn.
        Assert.Equal(0.59f, OnScreen(target.Position).X, 1e-3f);
        target.Position = new Vector3(reach * 0.4f, 0, 0);
        Step();
        // The target would stand at 0.9. The soft zone ends at 0.5 + 0.2, and the camera turns far
        // enough to hold it there despite the damping.
        Assert.Equal(0.7f, OnScreen(target.Position).X, 1e-3f);
    }

    /// <summary>
    /// Among cameras of equal priority the one enabled last wins. Switching several off and on
    /// between two frames counts only by its result.
    /// </summary>
    [Fact]
    public void TheLatestOfTheHighestIsShownAndTheChoiceFallsOnceAFrame()
    {
        var first = Add("first", new(1, 0, 0));
        var second = Add("second", new(2, 0, 0));
        Add("low", new(3, 0, 0)).Priority = 9;
        Step();
        Assert.Equal((second, 2), (director.ActiveCamera, director.Position.X));
        first.Enabled = false;
        first.Enabled = true;
        second.Enabled = false;
        second.Enabled = true;
        Step();
        Assert.Same(second, director.ActiveCamera);
        second.Enabled = false;
        first.Enabled = false;
        Step();
        // With both others off, the camera of lower priority takes over, without a blend since no
        // rule is set.
        Assert.Equal(3, director.Position.X);
    }

    [Fact]
    public void BlendsFollowTheirRuleFromThePictureNowShown()
    {
        Add("a", Vector3.Zero);
        var b = Add("b", new(8, 0, 0));
        b.Enabled = false;
        // The rule that names both cameras wins over the one for any camera, though it comes later
        // in the list.
        director.Blends = [new(BlendRule.AnyCamera, "b", BlendStyle.Cut, 0), new("a", "b", BlendStyle.Linear, 1)];
        Step();
        b.Enabled = true;
        Step();
        // The frame that starts a blend still shows the old picture.
        Assert.Equal(0, director.Position.X);
        Step(4, 0.0625f);
        // 4 steps of 1/16 are a quarter of the second, and a quarter of the way to 8.
        Assert.Equal(2, director.Position.X);
        director.Blend!.Duration = 0.5f;
        director.Blends = [new("b", "a", BlendStyle.Linear, 1)];
        b.Enabled = false;
        Step();
        // The new blend starts from the 2 last shown. Had the old blend gone on with its halved
        // duration, the picture would have jumped to 4 or beyond.
        Assert.Equal(2, director.Position.X);
        Step(20, 0.0625f);
        Assert.Equal((0, null), (director.Position.X, director.Blend));
        b.Enabled = true;
        Step();
        // No rule leads from a to b any more, so the director cuts.
        Assert.Equal(8, director.Position.X);
    }

    [Fact]
    public void AnOrbitTurnsWithItsInput()
    {
        var orbit = new SceneObject("orbit").Add<OrbitCamera>();
        orbit.Follow = target;
        orbit.LookAt = target;
        orbit.Orbits = [new() { Radius = 4, FieldOfView = 30 }, new() { Radius = 4, FieldOfView = 30 },
            new() { Height = 4, Radius = 2 }];
        orbit.Horizontal.Value = -90;
        Step();
        AssertNear(new Vector3(4, 0, 0), director.Position);
        Assert.Equal(30, camera.FieldOfView);
        orbit.Horizontal.Input = 0.5f;
        orbit.Horizontal.Speed = 180;
        orbit.Vertical.Value = 1;
        Step(32, 0.0625f);
        // Half input at 180 degrees a second for 2 seconds turns by 180, from -90 to 90.
        Assert.Equal(90, orbit.Horizontal.Value, 1e-3f);
        // A vertical value of 1 selects the last orbit, with height 4 and radius 2.
        AssertNear(new Vector3(-2, 4, 0), director.Position);
    }

    /// <summary>
    /// A reach of 1 means the view extends as far to each side as it is deep. The part keeps the
    /// middle 0.8 of that, so at distance 5 points up to 4 aside are seen.
    /// </summary>
    [Fact]
    public void ACameraStepsBackOnlyAsFarAsItTakesToSeeAll()
    {
        var part = new Rect(0.1f, 0.1f, 0.8f, 0.8f);
        var reach = new Vector2(1, 1);
        var near = Framing.Fit(new(0, 0, -5), Quaternion.Identity, [new(-1, 0, 0), new(1, 1, 0)], part, reach);
        AssertNear(new(0, 0, -5), near);
        var far = Framing.Fit(new(0, 0, -5), Quaternion.Identity, [new(-8, 0, 0), new(8, 1, 0)], part, reach);
        // Points 8 aside need a distance of 8 / 0.8 = 10.
        AssertNear(new(0, 0, -10), far);
        var aside = Framing.Fit(new(0, 0, -5), Quaternion.Identity, [new(7, 0, 0)], part, reach);
        // A single point fits without stepping back: it is 3 beyond the 4 that are seen, so the
        // camera moves 3 sideways.
        AssertNear(new(3, 0, -5), aside);
    }
}
