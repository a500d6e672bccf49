/*
 * Checks clips read from text and played by ClipPlayer on a panel with one child, "face". Clips
 * write to the placement of the panel and its child and to members of ClipSample, whose static
 * list records the methods they call. A test reads its clips through Player, steps a number of
 * frames and compares. The first frame after Play shows time 0, so n frames reach n - 1 steps into
 * a clip.
 */
namespace Vantrel.Tests;

public class ClipTests : EngineTest
{
    /// <summary>
    /// A sixteenth of a second is exact in binary, which lets key times be hit exactly.
    /// </summary>
    const float Frame = 0.0625f;
    readonly SceneObject root;
    readonly ClipSample sample;

    public ClipTests()
    {
        ClipSample.Calls.Clear();
        root = new SceneObject("panel", rect: true);
        sample = root.Add<ClipSample>();
        _ = new SceneObject("face", root, rect: true);
    }

    void Run(float seconds) => Step((int)(seconds / Frame), Frame);

    ClipPlayer Player(string text)
    {
        var player = root.Add<ClipPlayer>();
        player.Clips = [.. AnimationClipReader.Read(text, "panel.clip")];
        return player;
    }

    [Fact]
    public void KeysPlacementSwitchesAndMembersByName()
    {
        // The clip keys only x, so the 7 in y must survive.
        root.Rect.AnchoredPosition = new Vector2(7, 7);
        Player("""
            # Everything that clips can key.
            all
              at.x 0=0 1=10
              scale 0=1 1=2
              ClipSample.hidden 0=4 1=8
              ClipSample.Tint.a 0=1 1=0
              ClipSample.Show 0=false 0.5=true
              ClipSample.Count 0=0 1=4
              face
                rotate 0=0 1=90
                size 0=0,0 1=20,40
                active 0=true 0.5=false
            """).Play("all");
        Step(1, Frame);
        // One frame shows the first keys themselves; even the private field "hidden" is written.
        Assert.Equal((0, 4, false), (root.Rect.AnchoredPosition.X, sample.Hidden, sample.Show));
        Run(0.5f);
        var face = root.FindBelow("face")!;
        // Eight more frames bring the time to 0.5, halfway through the numbers. Switches don't
        // blend: Show and "active" change as soon as their key at 0.5 is reached.
        Assert.Equal((new Vector2(5, 7), new Vector3(1.5f)), (root.Rect.AnchoredPosition, root.Transform.LocalScale));
        Assert.Equal((6, true, 2, new Color(1, 1, 1, 0.5f)), (sample.Hidden, sample.Show, sample.Count, sample.Tint));
        Assert.Equal((45, new Vector2(10, 20), false),
            (MathF.Round(face.Transform.LocalAngles.Z), face.Rect.SizeDelta, face.Active));
    }

    [Fact]
    public void CallsComeWhenTheirTimeIsPassedAndAtTheVeryEnd()
    {
        var player = Player("show\n  call 0=PlaySound(100150) 0.25=Say(\"a b\") 0.5=Say(skipped) 1=Finish");
        player.Play("show");
        Run(0.375f);
        // Setting the time jumps over the key at 0.5, so Say(skipped) isn't called. Only time that
        // plays through calls.
        player["show"].Time = 0.75f;
        Run(0.25f);
        Assert.True(player.IsPlaying);
        Run(0.25f);
        Assert.Equal(["sound 100150", "a b", "finish"], ClipSample.Calls);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void LoopsCallInEveryPass()
    {
        Player("spin length=0.25 loop\n  call 0=Say(start) 0.25=Say(end)").Play("spin");
        // Nine frames reach 0.5, two full passes. The key at 0.25 lies on the very end of a pass
        // and is still called, before the "start" of the next.
        Run(0.5625f);
        Assert.Equal(["start", "end", "start", "end", "start"], ClipSample.Calls);
    }

    [Fact]
    public void ACallMayPlayTheClipAnew()
    {
        var player = Player("show\n  call 0.25=Finish");
        // Play runs from inside the call at the clip's last moment. If the player then finished
        // the old pass as usual, it would stop the new one and the count would stay at 1.
        sample.WhenDone = () => player.Play("show");
        player.Play("show");
        Run(1);
        Assert.True(ClipSample.Calls.Count is 3);
    }

    [Fact]
    public void PlayTakesThePlaceOfItsOwnLayerOnly()
    {
        var player = Player(
            "a length=1\n  at 0=1,0\nb length=1\n  at 0=2,0\nc length=1\n  scale 0=3\nd length=0.25\n  at 0=4,0");
        // Clips share layer 0 unless told otherwise, so "b" will replace "a" but leave "c"
        // running.
        player["c"].Layer = 1;
        player.Play("a");
        player.Play("c");
        player.Play("b");
        Run(0.125f);
        Assert.Equal((false, true, true), (player["a"].IsPlaying, player["b"].IsPlaying, player["c"].IsPlaying));
        Assert.Equal((2, 3), (root.Rect.AnchoredPosition.X, root.Transform.LocalScale.X));
        player.Stop();
        // The time set before Play is kept, so only half of "d" is left to play. After three
        // frames x still shows its 4 while the queued "a" counts as playing.
        player["d"].Time = 0.125f;
        player.Play("d");
        player.PlayQueued("a");
        Run(0.1875f);
        Assert.Equal((4, true), (root.Rect.AnchoredPosition.X, player["a"].IsPlaying));
        // At speed 0 the clip never reaches its end and holds its pose, even after twice its
        // length.
        player["a"].Speed = 0;
        Run(2);
        Assert.Equal((1, true), (root.Rect.AnchoredPosition.X, player["a"].IsPlaying));
    }

    [Fact]
    public void AMissingClipEndsAtOnce()
    {
        // With no clips at all, playing an unknown name must neither throw nor leave the player
        // busy.
        var player = Player("");
        player.Play("nothing");
        Step();
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void PlayingAllocatesNothing()
    {
        Player("a loop\n  scale 0=1 1=2\n  ClipSample.Tint 0=#ffffff 1=#000000").Play("a");
        // The first second takes the one-time costs, such as compiling and setting up, out of the
        // measurement. The clip loops so that it still writes a number and a colour during the
        // second.
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// A key behind the given length is told at the clip's own line, since the length stands there;
    /// the other mistakes name the line they are on.
    /// </summary>
    [Theory]
    [InlineData("a\n  at 0=1,x", "panel.clip(2): expected a number, found \"x\"")]
    [InlineData("a\n  at 1=1,1 0=1,1", "panel.clip(2): expected a later time than the one before")]
    [InlineData("a\n  at 0=1,1 1=1", "panel.clip(2): expected 2 numbers as in the first key, found 1")]
    [InlineData("a\n  face\n    wobble 0=1",
        "panel.clip(3): expected at, scale, rotate, size, pivot, active or Component.Member")]
    [InlineData("a length=0.5\n  at 0=1,1 1=2,2", "panel.clip(1): the last key stands at 1, behind the length")]
    [InlineData("a\n  call 0", "panel.clip(2): expected time=Name")]
    public void MistakesAreToldWithTheirPlace(string text, string expected) =>
        Assert.StartsWith(expected,
            Assert.Throws<ContentException>(() => AnimationClipReader.Read(text, "panel.clip")).Message);
}
