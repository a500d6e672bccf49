/*
 * Checks Director playing sequences read from text. Most tests use a track defined here, whose
 * clips and mixer write their calls to the static list of ClipSample, next to the director's own
 * started and stopped. The expected lists thus show the order of calls across a whole run. Later
 * tests use the built-in animation, activation, director and camera tracks and look at the scene
 * instead. The first frame after Play shows time 0, so n frames reach n - 1 steps.
 */
using Vantrel.Rig;

namespace Vantrel.Tests;

public class DirectorTests : EngineTest
{
    const float Frame = 0.0625f;
    readonly Director director;

    public DirectorTests()
    {
        ClipSample.Calls.Clear();
        director = new SceneObject("director").Add<Director>();
        director.Started += _ => ClipSample.Calls.Add("started");
        director.Stopped += _ => ClipSample.Calls.Add("stopped");
    }

    /// <summary>
    /// Objects go below the director's own, where the names in a sequence text are looked up.
    /// </summary>
    SceneObject Add(string name) => new(name, director.Owner);

    void Run(float seconds) => Step((int)(seconds / Frame), Frame);

    /// <summary>
    /// findAsset supplies what the text names with "@"; texts without such names can leave it out.
    /// </summary>
    void Play(string text, Func<string, Type, EngineObject?>? findAsset = null)
    {
        director.Sequence = SequenceReader.Read(text, "a.sequence", findAsset);
        director.Play();
    }

    /// <summary>Notes its calls, and does what content tells it at its end.</summary>
    sealed class NoteTrack : SequenceTrack<NoteClip>
    {
        public override TrackMixer CreateMixer(int inputCount) => new Mixer();

        sealed class Mixer : TrackMixer
        {
            protected internal override void OnFrame()
            {
                // Only a partial weight is noted, so lists from tests without overlapping clips
                // stay free of mixing lines.
                if (Inputs.Any(static input => input.Weight is > 0 and < 1))
                    ClipSample.Calls.Add(string.Join("+", Inputs.Select(static input => input.Weight)));
            }

            protected internal override void OnDestroyed() => ClipSample.Calls.Add("mixer gone");
        }
    }

    sealed class NoteClip : SequenceClip
    {
        [Authored] public string Say = "";
        [Authored] public bool Repeats, Pauses;
        /// <summary>
        /// Must be given whenever Repeats is set, because the behaviour reads it without a check.
        /// </summary>
        [Authored] public SceneReference<ClipSample> Gate;

        public override ClipBehaviour CreateBehaviour(Director director) => new Behaviour(this, Gate.Resolve(director));

        sealed class Behaviour(NoteClip data, ClipSample? gate) : ClipBehaviour
        {
            protected internal override void OnPlay() => ClipSample.Calls.Add($"{data.Say} in");

            protected internal override void OnStop()
            {
                ClipSample.Calls.Add($"{data.Say} out {Time}");
                // Going back by the clip's own length puts the time at its start again, so the
                // section repeats for as long as the gate isn't shown. Time and pause are changed
                // here, inside the callback, so the director has to notice before it enters the
                // next clip.
                if (data.Repeats && !gate!.Show) Director.Time -= Duration;
                if (data.Pauses) Director.Pause();
            }
        }
    }

    [Fact]
    public void ClipsAreCalledAlongTheTime()
    {
        Play("Note a\n  0.25-0.5 Say=x\n  0.5-0.75 Say=y");
        Run(2);
        // The end of a clip is exclusive: at 0.5 "x" is already out, and the last time it saw was
        // 0.4375 - 0.25 = 0.1875. "x out" comes before "y in" although both fall on one frame.
        Assert.Equal(["started", "x in", "x out 0.1875", "y in", "y out 0.1875", "mixer gone", "stopped"],
            ClipSample.Calls);
        Assert.Equal((false, 0), (director.IsPlaying, director.Time));
    }

    [Fact]
    public void ASectionRepeatsUntilItsGateOpens()
    {
        var gate = Add("gate").Add<ClipSample>();
        Play("Note a\n  0.25-0.5 Say=wait Repeats=true Gate=gate\n  0.5-0.75 Say=on");
        Run(1.5f);
        Assert.DoesNotContain("on in", ClipSample.Calls);
        Assert.InRange(director.Time, 0.25f, 0.5f);
        gate.Show = true;
        // Half a second is enough: at most 0.25 of the section remains, and "on" takes another
        // 0.25.
        Run(0.5f);
        Assert.Equal("stopped", ClipSample.Calls[^1]);
    }

    [Fact]
    public void AClipMayPauseTheDirectorBeforeTheNextOneBegins()
    {
        Play("Note a\n  0-0.25 Say=x Pauses=true\n  0.25-0.5 Say=y");
        Run(1);
        // "y" begins at the same 0.25, but the pause set when "x" stops must hold it back.
        Assert.Equal((true, 0.25f), (director.IsPaused, director.Time));
        Assert.DoesNotContain("y in", ClipSample.Calls);
        director.Resume();
        director.Time = 0.4f;
        Step();
        Assert.Equal("y in", ClipSample.Calls[^1]);
    }

    [Fact]
    public void OverlappingClipsShareTheTrack()
    {
        Play("Note a\n  0-1 Say=x\n  0.75-1.5 Say=y");
        // Fifteen frames reach 0.875, the middle of the overlap from 0.75 to 1, where both weigh a
        // half.
        Run(0.9375f);
        Assert.Contains("0.5+0.5", ClipSample.Calls);
    }

    [Fact]
    public void MutesCountFromTheNextBuild()
    {
        director.Sequence = SequenceReader.Read("Note a\n  0-1 Say=x\nNote b\n  0-1 Say=y", "a.sequence");
        director.FindOutput("a")!.IsMuted = true;
        director.Play();
        Run(0.25f);
        Assert.Equal(["started", "y in"], ClipSample.Calls);
        director.FindOutput("a")!.IsMuted = false;
        director.FindOutput("b")!.IsMuted = true;
        director.Rebuild();
        Run(0.25f);
        // Changing the mutes does nothing until Rebuild, which drops the old mixer and enters "x"
        // without a second "started". One "mixer gone" is expected, as the muted track had no
        // mixer.
        Assert.Equal(["started", "y in", "mixer gone", "x in"], ClipSample.Calls);
    }

    [Fact]
    public void BuiltInTracksMoveSwitchAndNest()
    {
        var clips = AnimationClipReader.Read("go\n  at.x 0=0 1=8\n  call 0.5=Say(half)\nstay length=1\n  at.x 0=4",
            "a.clip");
        var box = Add("box");
        var other = Add("other");
        box.Add<ClipSample>();
        var inner = other.Add<Director>();
        inner.Sequence = SequenceReader.Read("Activation a to=lamp\n  0-0.25", "b.sequence");
        // The lamp lies below "other", so that the inner director can find it by name. It starts
        // switched off, which lets the track show that it switches it on.
        var lamp = new SceneObject("lamp", other) { Active = false };
        Play("Animation a to=box\n  0-1 Clip=@go\n  0.5-1.5 Clip=@stay\nDirector b to=other\n  0.5-1",
            (name, _) => clips.Find(clip => clip.Name == name));
        Run(0.3125f);
        // Five frames reach 0.25, where x is a quarter of 8. The inner director's clip begins only
        // at 0.5.
        Assert.Equal((2, false), (box.Transform.LocalPosition.X, lamp.Active));
        Run(0.3125f);
        Assert.True(lamp.Active);
        Run(0.1875f);
        // Halfway from 6 to 4.
        Assert.Equal((5, false), (box.Transform.LocalPosition.X, lamp.Active));
        Assert.Contains("half", ClipSample.Calls);
    }

    [Fact]
    public void ACameraTrackLeadsTheRig()
    {
        var rig = Add("rig").Add<RigDirector>();
        Add("far").Add<RigCamera>().Transform.Position = new Vector3(8, 0, 0);
        Add("near").Add<RigCamera>().Transform.Position = new Vector3(4, 0, 0);
        director.Sequence = SequenceReader.Read("Camera view\n  0-1 Camera=far\n  0.5-2 Camera=near", "a.sequence");
        // The text names no target for this track, so the rig is bound by hand, before Play builds
        // the sequence.
        director.FindOutput("view")!.Binding = rig;
        director.Play();
        Step(1, Frame);
        Assert.Equal(8, rig.Position.X);
        Run(0.75f);
        // Time 0.75 is the middle of the overlap from 0.5 to 1, so the rig stands between 8 and 4.
        // At 1.25 only "near" is left.
        Assert.Equal(6, rig.Position.X);
        Run(0.5f);
        Assert.Equal(4, rig.Position.X);
    }

    /// <summary>
    /// The place is the line in the text, and only the start of a message is compared, so its tail
    /// may change.
    /// </summary>
    [Theory]
    [InlineData("Wobble a", "a.sequence(1): no ")]
    [InlineData("Note a\n  5-2", "a.sequence(2): expected start-end in seconds, found \"5-2\"")]
    [InlineData("Note a\n  0-2 Shout=1", "a.sequence(2): NoteClip has no member Shout for content")]
    public void MistakesAreToldWithTheirPlace(string text, string expected) =>
        Assert.StartsWith(expected,
            Assert.Throws<ContentException>(() => SequenceReader.Read(text, "a.sequence")).Message);
}
