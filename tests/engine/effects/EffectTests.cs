/*
 * Plays small effects written as text and checks their events, triggers, particles and errors. Add
 * reads a source, links its sprites and logs the effect's events into calls; Run then advances the
 * engine in fixed frames, and Particles counts what the effect draws for the shared camera. Play,
 * Stop and KickTrigger only ask for something: the events follow in a later step, so the tests
 * step before they look at calls. xUnit builds the class anew for each test, so log and camera
 * start fresh.
 */
using Vantrel.Effects;

namespace Vantrel.Tests;

public class EffectTests : EngineTest
{
    /// <summary>
    /// A sixteenth of a second is exact in binary, so summed frames hit times such as 0.25 and 0.5
    /// without rounding drift.
    /// </summary>
    const float Frame = 0.0625f;

    /// <summary>
    /// Untriggered, it lasts half a second: blast lives 0.5, and dust emits until 0.25 with
    /// particles that live 0.25 more. The emitters with "on" wait for their trigger.
    /// </summary>
    const string Source = """
        effect radius=2
        trigger 1 red tint=#ff0000
        emitter blast sprite=a burst=4 life=0.5
        emitter dust sprite=a rate=16 until=0.25 life=0.25 speed=2 direction=0 spread=0
        emitter more sprite=a on=3 burst=2 life=0.25
        emitter farewell sprite=a on=7 burst=1 life=0.25
        """;

    readonly List<string> calls = [];
    readonly Camera camera;

    public EffectTests() => camera = new SceneObject("camera").Add<Camera>();

    /// <summary>
    /// Link gives every sprite name the same white sprite, so no image files are needed. The
    /// handlers are attached before Play, or the first events would be missed.
    /// </summary>
    EffectInstance Add(string source = Source)
    {
        var effect = new SceneObject("effect").Add<EffectInstance>();
        effect.Data = EffectReader.Read(source, "a.effect").Link(static _ => new Sprite(Texture.White, Rect.Unit));
        effect.Loaded += _ => calls.Add("loaded");
        effect.PlayStarted += _ => calls.Add("started");
        effect.PlayEnded += _ => calls.Add("ended");
        return effect;
    }

    /// <summary>
    /// The cast cuts off a partial frame, so pass multiples of Frame: 1.125 gives 18 steps.
    /// </summary>
    void Run(float seconds) => Step((int)(seconds / Frame), Frame);

    /// <summary>
    /// Each particle is a quad of four vertices, so vertices / 4 counts particles however they are
    /// split into meshes.
    /// </summary>
    int Particles(EffectInstance effect)
    {
        var list = new DrawList();
        effect.Collect(camera, list);
        var count = 0;
        for (var i = 0; i < list.Count; i++) count += list[i].Mesh.VertexCount / 4;
        return count;
    }

    [Fact]
    public void EventsComeInTheEffectsOwnStep()
    {
        var effect = Add();
        effect.Play();
        Assert.Empty(calls);
        Assert.True(effect.IsPlaying);
        Step(1, Frame);
        Assert.Equal(["loaded", "started"], calls);
        // With the step above this makes nine frames, 0.5625 seconds, just past the half second
        // the particles need.
        Run(0.5f);
        Assert.Equal(["loaded", "started", "ended"], calls);
        Assert.Equal((false, true), (effect.IsPlaying, effect.HasEnded));
    }

    [Fact]
    public void TheEndTriggerPlaysTheEnding()
    {
        var effect = Add();
        effect.Loops = true;
        effect.Play();
        // More than twice the effect's own length, so only looping can keep it playing.
        Run(1.125f);
        Assert.True(effect.IsPlaying);
        effect.KickTrigger(EffectTrigger.End);
        Assert.True(effect.IsKicked(7));
        // The end trigger doesn't cut the effect off: the farewell particle, which lives 0.25, has
        // to finish before "ended" comes.
        Run(0.25f);
        Assert.DoesNotContain("ended", calls);
        Run(0.25f);
        Assert.Equal("ended", calls[^1]);
        // Playing again must forget the kicked triggers, or the new run would begin with its
        // ending.
        effect.Play();
        Assert.False(effect.IsKicked(7));
    }

    [Fact]
    public void PauseTogglesAndStopEndsAtOnce()
    {
        var effect = Add();
        effect.Play();
        Run(0.125f);
        effect.Pause();
        // Two seconds would outlast the effect if time still ran while paused.
        Run(2);
        Assert.Equal((true, true), (effect.IsPlaying, effect.IsPaused));
        effect.Pause();
        Run(0.125f);
        Assert.True(effect.IsPlaying);
        effect.Stop();
        // The state changes inside Stop, but the event waits for the next step.
        Assert.False(effect.IsPlaying);
        Assert.DoesNotContain("ended", calls);
        Step();
        Assert.Equal("ended", calls[^1]);
    }

    [Fact]
    public void TriggersStartEmittersAndTint()
    {
        var effect = Add();
        // Trigger n is bit n - 1, so 1, 3 and 7 give 0b100_0101. Trigger 3 is in the mask only
        // because an emitter listens to it, and 7 has the name "end" without being declared.
        Assert.Equal((0b100_0101u, "red", "end"), (effect.TriggerMask, effect.TriggerName(1), effect.TriggerName(7)));
        effect.Play();
        effect.KickTrigger(3);
        effect.KickTrigger(1);
        Step(1, Frame);
        var list = new DrawList();
        effect.Collect(camera, list);
        // Four from blast, one from dust (16 a second for one frame) and two from more; farewell
        // stays out, as 7 was not kicked.
        Assert.Equal(4 + 1 + 2, Particles(effect));
        Assert.Equal((Color32)Color.Red, list[0].Mesh.Vertices[0].Color);
    }

    [Fact]
    public void ParticlesFlyFaceTheCameraAndFollowTheTarget()
    {
        var effect = Add("emitter a sprite=a burst=1 life=9 speed=2 direction=0 spread=0");
        effect.Target = new SceneObject("muzzle").Transform;
        effect.Target.Position = new Vector3(10, 0, 0);
        effect.TargetOffset = new Vector3(0, 1, 0);
        camera.Transform.EulerAngles = new Vector3(0, 90, 0);
        effect.Play();
        // Seventeen frames give one second of flight, as particles don't move in the frame of
        // their birth: 10 + 2 * 1 along X, and Y from the offset.
        Run(1.0625f);
        var list = new DrawList();
        effect.Collect(camera, list);
        var quad = list[0].Mesh.Vertices;
        // Corners 0 and 2 lie opposite each other, so their midpoint is the particle's centre.
        var center = (quad[0].Position + quad[2].Position) / 2;
        Assert.True(Vector3.Distance(new Vector3(12, 1, 0), center) < 1e-3, $"{center}");
        // The camera looks along X, so a quad that faces it has the same X at all its corners.
        Assert.Equal(quad[0].Position.X, quad[2].Position.X, 1e-4f);
        EffectSystem.SetDrawing(camera, false);
        Assert.Equal(0, Particles(effect));
    }

    [Fact]
    public void AMissingEffectIsOverAfterASecond()
    {
        var effect = new SceneObject("effect").Add<EffectInstance>();
        effect.RunsByItself = true;
        effect.ReleasesItself = true;
        Step();
        Assert.Equal((true, true, true), (effect.IsLoaded, effect.HasLoadError, effect.IsPlaying));
        Run(1.125f);
        // The variable still holds a reference; the comparison is true because the engine's own ==
        // treats a released component as null.
        Assert.True(effect == null);
    }

    [Fact]
    public void PlayingAllocatesNothing()
    {
        var effect =
            Add("effect loop length=0.5\nemitter a sprite=a burst=20 life=0.4 speed=1\n"
                + "  size 0=1 1=0\n  color 0=#ffffff 1=#00000000");
        effect.Play();
        var list = new DrawList();
        void Draw()
        {
            for (var i = 0; i < 60; i++)
            {
                Step();
                list.Clear();
                effect.Collect(camera, list);
            }
        }
        // The first round lets buffers grow and methods get compiled, so the second measures only
        // steady playing. The counter covers this thread alone.
        Draw();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Draw();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// Only the start of each message is compared; the number in brackets is the line within the
    /// source, so the mistake in the indented color line reports 2.
    /// </summary>
    [Theory]
    [InlineData("emitter a", "a.effect(1): expected sprite=name")]
    [InlineData("emitter a sprite=b wobble=1", "a.effect(1): expected sprite, on")]
    [InlineData("trigger 40 a", "a.effect(1): expected a trigger from 1 to 32, found \"40\"")]
    [InlineData("emitter a sprite=b\n  color 0=1", "a.effect(2): color takes 4 numbers, found 1")]
    public void MistakesAreToldWithTheirPlace(string text, string expected) =>
        Assert.StartsWith(expected, Assert.Throws<ContentException>(() => EffectReader.Read(text, "a.effect")).Message);
}
