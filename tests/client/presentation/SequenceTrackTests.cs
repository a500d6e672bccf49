/*
 * Runs small sequences written as text on a director and checks what their tracks do to time,
 * sound, effects and pictures. The constructor puts the director, the wait object and a recording
 * speaker on one stage object, which the tracks reach by a dot. A test prepares these, calls Play
 * to read and start the tracks, and then lets Run step the engine. Times are compared as ranges
 * where a step more or less does not matter.
 */
using Ovrane.Playables;
using Tessary.Common;
using Vantrel.Effects;

namespace Vantrel.Tests;

public sealed class SequenceTrackTests : GameTest
{
    sealed class Speaker : PlaySound
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// Returning the sound's own number as its handle makes the later stop entry name the same
        /// sound.
        /// </summary>
        public override uint Play(uint soundId)
        {
            Heard.Add($"play {soundId}");
            return soundId;
        }

        public override void Stop(uint handle) => Heard.Add($"stop {handle}");
    }

    /// <summary>
    /// Added to every sequence so that it lasts three seconds and does not end while the tracks
    /// under test are still being watched.
    /// </summary>
    const string Tail = "\nActivation tail\n  0-3";

    readonly Director director;
    readonly WaitTimeline wait;
    readonly Speaker speaker;

    public SequenceTrackTests()
    {
        var stage = new SceneObject("stage");
        director = stage.Add<Director>();
        wait = stage.Add<WaitTimeline>();
        speaker = stage.Add<Speaker>();
    }

    void Play(string tracks)
    {
        director.Sequence = SequenceReader.Read(tracks + Tail, "test.sequence");
        director.Play();
    }

    /// <summary>
    /// Steps are sixtieths of a second, and a fraction of a step is dropped.
    /// </summary>
    static void Run(float seconds) => Step((int)(seconds * 60));

    [Fact]
    public void ALoopGoesRoundUntilItIsTriggered()
    {
        Play("LoopTimeline loop\n  0.5-1 waitTimeline=.");
        Run(5);
        Assert.InRange(director.Time, 0.5f, 1);
        // The trigger lets time leave the loop at the clip's end, wherever in the loop it stands,
        // and is used up by doing so.
        wait.trigger = true;
        Run(0.1f);
        Assert.InRange(director.Time, 1, 1.15f);
        Assert.False(wait.trigger);
    }

    [Fact]
    public void APauseWaitsForItsScreen()
    {
        var calls = 0;
        wait.TriggerCallback = () => calls++;
        Play("PauseTimeline pause\n  0.2-0.5 waitTimeline=.");
        Run(2);
        // The callback comes once for the pause, not again on the steps spent waiting.
        Assert.Equal((1, true), (calls, director.IsPaused));
        wait.AfterCallback!();
        Run(1);
        // One second after the go-ahead the time is about 1.5, so playing resumes from the clip's
        // end at 0.5.
        Assert.InRange(director.Time, 1.4f, 1.6f);
    }

    [Theory]
    [InlineData("PauseTimeline", 0.9f, 1.1f)]
    [InlineData("SkipTimeline", 1.2f, 1.4f)]
    public void ATriggerLetsOneStretchPass(string track, float earliest, float latest)
    {
        wait.trigger = true;
        Play($"{track} stretch\n  0.2-0.5 waitTimeline=.");
        Run(1);
        Assert.InRange(director.Time, earliest, latest);
        Assert.False(wait.trigger);
    }

    [Fact]
    public void SoundsLastAsLongAsTheirClipsUnlessEnteredLate()
    {
        Play("SoundPlay sounds\n  0-0.5 soundId=7 playSound=.\n  1-2 soundId=8 playSound=.");
        Run(0.7f);
        // This lands in the middle of the second clip, past its start, so sound 8 must neither
        // begin nor be stopped.
        director.Time = 1.5f;
        Run(1);
        Assert.Equal(["play 7", "stop 7"], speaker.Heard);
    }

    [Fact]
    public void AnEffectPlaysForItsClipAndHasItsTriggerKicked()
    {
        const int AuraColour = 27;
        SampleWorld.Open();
        var effect = director.Owner.Add<EffectInstance>();
        effect.Data = SampleWorld.Open("effect").Get<EffectData>("aura");
        effect.Loops = true;
        effect.Load();
        // The effect has to be at rest first, so that its playing can be put down to the clip.
        effect.Stop();
        Play($"SparkPlay play to=.\n  0.5-2\nSparkTrigger kick to=.\n  1-1.5 trigger={AuraColour}");
        (bool, bool) After(float seconds)
        {
            Run(seconds);
            return (effect.IsPlaying, effect.IsKicked(AuraColour));
        }
        // The calls run in order and add up to 0.3, 0.8 and 1.2 seconds: before the effect's clip,
        // inside it, and inside the trigger's clip as well.
        Assert.Equal([(false, false), (true, false), (true, true)], [After(0.3f), After(0.5f), After(0.4f)]);
        Assert.False(After(1).Item1);
    }

    [Fact]
    public void ACapturedPictureLiesOverItsClipAndNoLonger()
    {
        // The image is a child of the director's object, which is where the track looks up the
        // name "image".
        var image = new SceneObject("image", director.Owner, rect: true).Add<RawImage>();
        var picture = new RenderTexture(8, 8);
        director.Owner.Add<Camera>();
        var capture = director.Owner.Add<CameraCapture>();
        capture.SetRenderTexture(picture);
        Play("CaptureFader fade to=image\n  0.5-1 alpha=0.25 cameraCapture=.");
        Run(0.6f);
        Assert.Equal((picture, 0.25f), (image.Texture, image.Color.A));
        Run(0.5f);
        // After the clip the image gets back both its empty texture and its full alpha.
        Assert.Equal((null, 1), (image.Texture, image.Color.A));
    }

    [Fact]
    public void OnlyTheChosenBranchPlays()
    {
        var branch = director.Owner.Add<BranchTimeline>();
        branch.sourceTimeline = director;
        branch.timelines = [new SceneObject("plain").Add<Director>(), null, new SceneObject("rare").Add<Director>()];
        Play("SoundPlay plain\n  0.2-0.5 soundId=1 playSound=.\nSoundPlay rare\n  0.2-0.5 soundId=2 playSound=.");
        // Index 2 picks the object called "rare", and the sound track of that name is the one
        // heard. An empty place in the list does no harm.
        branch.SetBranchIndex(2);
        Run(1);
        Assert.Equal(["play 2", "stop 2"], speaker.Heard);
    }
}
