/*
 * Checks skeletal figures from their source text to the drawn mesh. Data reads the text below and
 * links its sprite names, Show puts the result on a renderer, and the figure then offers the posed
 * Skeleton and the Tracks that play animations on it. Run lets whole frames pass, in which tracks
 * advance, raise events and pose the bones. Lengths in the text are hundredths of the units the
 * skeleton reports, so the root at 0,100 stands at (0, 1). The tests share the calls list to
 * record the order of events.
 */
using Vantrel.Skeletal;

namespace Vantrel.Tests;

public class SkeletonTests : EngineTest
{
    /// <summary>
    /// A sixteenth is exact in binary, so frame times add up without rounding and events at 0.5 or
    /// 1 fall on a frame.
    /// </summary>
    const float Frame = 0.0625f;

    /// <summary>
    /// A slot hangs on the bone of its own name unless bone= says otherwise, and lines indented
    /// below it name further pictures. Keys of rotate and move add to the bone's rest pose: wave
    /// turns the arm from 90 to 180 degrees, bow turns it to 0.
    /// </summary>
    const string Source = """
        bones
          root at=0,100
            arm at=100,0 rotate=90
              hand at=100,0
        slots
          arm sprite=stick at=50,0 size=100,20 color=#ff0000
            broken sprite=half
          flag bone=hand sprite=flag off
        skin blue
          flag sprite=blue-flag
        animation wave
          arm
            rotate 0=0 1=90
            show 0=arm 0.5=broken 0.75=none
            color 0=#ffffff00 1=#ffffff
          hand
            move 0=0,0 1=100,0
            scale 0=1 1=3
          event 0=loop_st 0.5=text("hello there") 1=loop_ed
        animation bow length=0.5
          arm
            rotate 0=-90
        animation raise
          flag
            show 0=flag
        """;

    readonly List<string> calls = [];

    SkeletonData Data() => SkeletonReader.Read(Source, "a.skeleton").Link(name =>
        new Sprite(Texture.White, new Rect(0, 0, 10, 10)) { Name = name });

    SkeletonRenderer Show(SkeletonData? data = null)
    {
        var view = new SceneObject("figure").Add<SkeletonRenderer>();
        view.Data = data ?? Data();
        return view;
    }

    /// <summary>
    /// The division cuts off, so the time should be a multiple of Frame.
    /// </summary>
    void Run(float seconds) => Step((int)(seconds / Frame), Frame);

    static void AssertAt(float x, float y, Bone? bone) =>
        Assert.True(Vector2.Distance(new Vector2(x, y), bone!.ToSkeleton.Translation) < 1e-4,
            $"{bone.ToSkeleton.Translation}");

    [Fact]
    public void BonesCarryEachOtherAndTheirPictures()
    {
        var skeleton = Show().Figure.Skeleton!;
        // The arm stands at (1, 1) and is turned by 90 degrees, so the hand's 100 along X leads
        // upwards to (1, 2).
        AssertAt(1, 2, skeleton.FindBone("hand"));
        var bounds = skeleton.Bounds;
        // The stick is 1 long and 0.2 wide, and lies along the upright arm. The hidden flag adds
        // nothing.
        Assert.True(Vector2.Distance(new Vector2(0.9f, 1), bounds.Min) + Vector2.Distance(new Vector2(1.1f, 2),
            bounds.Max) < 1e-4);
        skeleton.FlipX = true;
        skeleton.Offset = new Vector2(5, 0);
        // The figure is flipped before it is moved: -1 + 5 = 4.
        AssertAt(4, 2, skeleton.FindBone("hand"));
    }

    [Fact]
    public void TracksTellTheirEventsAndPasses()
    {
        var tracks = Show().Figure.Tracks!;
        tracks.Started += entry => calls.Add($"start {entry.Animation.Name}");
        tracks.EventRaised += (_, mark) => calls.Add(mark.Text.Length > 0 ? mark.Text : mark.Name);
        tracks.Completed += _ => calls.Add("pass");
        tracks.Set(0, "wave", loops: true);
        // Set starts the animation at once, without waiting for a frame.
        Assert.Equal(["start wave"], calls);
        Run(1.0625f);
        // The event at the very end comes before the pass is reported, and the next pass raises
        // the event at 0 again.
        Assert.Equal(["start wave", "loop_st", "hello there", "loop_ed", "pass", "loop_st"], calls);
        calls.Clear();
        tracks.Set(0, "bow", loops: false);
        tracks.Queue(0, "wave", loops: false);
        Run(1);
        // The queued wave starts when bow ends after 0.5 seconds, which leaves wave just enough
        // time to reach its event at 0.5.
        Assert.Equal(["start bow", "pass", "start wave", "loop_st", "hello there"], calls);
        Run(2);
        Assert.True(tracks[0]!.IsComplete);
        Assert.Equal("pass", calls[^1]);
        tracks.Queue(0, "bow", loops: false);
        // Behind an animation that is already complete, a queued one starts at once.
        Assert.Equal("start bow", calls[^1]);
    }

    [Fact]
    public void AHandlerMayLeadTheTimeBack()
    {
        var tracks = Show().Figure.Tracks!;
        tracks.Set(0, "wave", loops: false).EventRaised += (entry, mark) =>
        {
            calls.Add(mark.Name);
            // After 1 second the time goes back to 0.25, past loop_st but before the text. 0.75
            // seconds later loop_ed comes again, and the remaining 0.125 don't reach the end, so
            // the entry is never complete.
            if (mark.Name == "loop_ed") entry.Time = 0.25f;
        };
        Run(1.875f);
        Assert.Equal(["loop_st", "text", "loop_ed", "text", "loop_ed"], calls);
        Assert.False(tracks[0]!.IsComplete);
    }

    [Fact]
    public void PosesFollowTheTracks()
    {
        var figure = Show().Figure;
        var skeleton = figure.Skeleton!;
        var tracks = figure.Tracks!;
        var arm = skeleton.FindSlot("arm")!;
        var hand = skeleton.FindBone("hand");
        tracks.Set(0, "wave", loops: false);
        Run(0.5f);
        // At 0.5 the picture changes to "broken", and the alpha is halfway from 0 to 1.
        Assert.Equal(("broken", 0.5f), (arm.Attachment!.Name, arm.Color.A));
        Run(1);
        // An animation that doesn't loop holds its last pose: the arm at 180 degrees and the hand
        // 2 units out, 1 - 2 = -1.
        AssertAt(-1, 1, hand);
        Assert.Null(arm.Attachment);
        tracks.Clear(0);
        Run(0.5f);
        // Clearing a track leaves the pose as it was.
        AssertAt(-1, 1, hand);
        // What the new animation leaves alone goes back to rest.
        tracks.Set(0, "bow", loops: false);
        // No frame has passed, so Set itself must have posed the skeleton.
        AssertAt(2, 1, hand);
        Assert.Equal("arm", arm.Attachment!.Name);
        tracks.Set(0, "wave", loops: false, mixDuration: 0.5f).TimeScale = 0;
        // The mix starts entirely in the old pose. Without it, the first pose of wave would put
        // the hand at (1, 2).
        AssertAt(2, 1, hand);
    }

    [Fact]
    public void MixesLeadFromPoseToPose()
    {
        var figure = Show().Figure;
        figure.Tracks!.Set(0, "bow", loops: false);
        Run(0.5f);
        figure.Tracks.MixOut(0, 0.5f);
        Run(0.25f);
        // Halfway through the mix the arm stands at 45 degrees, between bow's 0 and the 90 of
        // rest.
        AssertAt(1 + MathF.Sqrt(0.5f), 1 + MathF.Sqrt(0.5f), figure.Skeleton!.FindBone("hand"));
        Run(0.5f);
        AssertAt(1, 2, figure.Skeleton.FindBone("hand"));
    }

    [Fact]
    public void FramesArePosedExactlyAndFrameTimeIsLeftOut()
    {
        var figure = Show().Figure;
        // A manual figure moves only through its own Step, so the 3 seconds that Run lets pass
        // must not change its time.
        figure.IsManual = true;
        figure.Play("wave", true);
        figure.Tracks![0]!.Time = 0.5f;
        figure.Step(0.0001f);
        Run(3);
        Assert.Equal(0.5001f, figure.Tracks[0]!.Time, 1e-6f);
        Assert.Equal(0.5001f, figure.Skeleton!.FindSlot("arm")!.Color.A, 1e-4f);
    }

    [Fact]
    public void SkinsFillWhatTheyNameAndMayBeChosenOnATemplate()
    {
        // A template isn't live, so choosing data, skin and animation on it builds no skeleton;
        // only the live copy gets one. "raise" is needed to show the flag, which is off at rest.
        var template = new SceneObject("t", live: false);
        var view = template.Add<SkeletonRenderer>();
        view.Data = Data();
        view.Skin = "blue";
        view.Animation = "raise";
        var skeleton = SceneObject.Copy(view).Figure.Skeleton!;
        Assert.Equal("blue-flag", skeleton.FindSlot("flag")!.Attachment!.SpriteName);
        // The skin doesn't name the arm, so that keeps its own picture.
        Assert.Equal("stick", skeleton.FindSlot("arm")!.Attachment!.SpriteName);
        Assert.Null(view.Figure.Skeleton);
    }

    [Fact]
    public void FollowersStandOnTheirBone()
    {
        var view = Show();
        view.Transform.Position = new Vector3(10, 0, 5);
        var follower = new SceneObject("follower").Add<BoneFollower>();
        follower.Figure = view;
        follower.BoneName = "hand";
        follower.FollowsDepth = false;
        follower.FollowsScale = true;
        view.Figure.Play("wave", false);
        Run(2);
        // The hand's (-1, 1) is added to the figure's place. Z stays 0 because the follower
        // doesn't take over the depth of 5.
        Assert.True(Vector3.Distance(new Vector3(9, 1, 0), follower.Transform.Position) < 1e-4);
        Assert.Equal((180, 3), (MathF.Round(follower.Transform.LocalAngles.Z), follower.Transform.LocalScale.X));
    }

    [Fact]
    public void BothViewsDrawOnePoseInTheirOwnUnits()
    {
        var view = Show();
        var list = new DrawList();
        var camera = new SceneObject("camera").Add<Camera>();
        view.Collect(camera, list);
        var graphic = new SceneObject("graphic", rect: true).Add<SkeletonGraphic>();
        graphic.Data = view.Data;
        graphic.RebuildNow();
        // Only the arm's picture is visible, so each mesh is a single quad.
        Assert.Equal((4, 4), (list[0].Mesh.VertexCount, graphic.Mesh.VertexCount));
        // The graphic draws in the units of the text, 100 to one unit of the scene.
        Assert.Equal(list[0].Mesh.Vertices[2].Position * 100, graphic.Mesh.Vertices[2].Position);
        Assert.Equal((Color32)Color.Red, graphic.Mesh.Vertices[0].Color);
        graphic.Figure.IsValid = false;
        graphic.RebuildNow();
        Assert.Equal(0, graphic.Mesh.VertexCount);
    }

    [Fact]
    public void AMissingSkeletonPlaysAnything()
    {
        // The placeholder has no "special07" of its own, yet must play it to its end, so that code
        // waiting for Completed goes on.
        var figure = Show(SkeletonReader.Kind.Placeholder!() as SkeletonData).Figure;
        figure.Tracks!.Set(0, "special07", false).Completed += _ => calls.Add("done");
        Run(1.0625f);
        Assert.True(figure.IsValid);
        Assert.Equal(["done"], calls);
    }

    [Fact]
    public void PosingAllocatesNothing()
    {
        Show().Figure.Play("wave", true);
        var skeleton = SceneObject.FindComponent<SkeletonRenderer>()!.Figure.Skeleton!;
        float Sum()
        {
            var sum = 0f;
            for (var i = 0; i < 60; i++)
            {
                Step();
                sum += skeleton.Bounds.Width;
            }
            return sum;
        }
        // The first round lets buffers grow and code be compiled, so that the second measures
        // posing alone.
        Sum();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Sum();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// The number in brackets is the line, counted from 1, on which the mistake stands.
    /// </summary>
    [Theory]
    [InlineData("bones\n  a\n  a", "a.skeleton(3): a second bone \"a\"")]
    [InlineData("slots\n  a sprite=b", "a.skeleton(2): no bone \"a\"")]
    [InlineData("bones\n  a\nanimation b\n  a\n    move 0=1", "a.skeleton(5): move takes 2 numbers, found 1")]
    [InlineData("bones\n  a\nslots\n  a sprite=b\nanimation b\n  a\n    show 0=c",
        "a.skeleton(7): slot a has no picture \"c\"")]
    [InlineData("muscles", "a.skeleton(1): expected bones, slots, skin or animation, found \"muscles\"")]
    public void MistakesAreToldWithTheirPlace(string text, string expected) =>
        Assert.Equal(expected, Assert.Throws<ContentException>(() => SkeletonReader.Read(text, "a.skeleton")).Message);
}
