/*
 * Checks two pieces of presentation against a stepped clock: the wave-change effect, which carries
 * actors and holds a camera, and the layered animation, which plays clips in numbered slots. The
 * first test drives the controller by hand after each engine step, while the second leaves the
 * clips to the engine's own steps.
 */
using Tessary.Common;

namespace Vantrel.Tests;

public class PresentationTests : GameTest
{
    /// <summary>
    /// Records what the controller last told it, so that the test can read position and speed back
    /// as plain fields.
    /// </summary>
    sealed class Actor : IAnimActor
    {
        public Vector3 Position;
        public float Speed;

        public void SetPosition(Vector3 position) => Position = position;
        public void SetAnimSpeed(float speed) => Speed = speed;
        public void SetLayer(int layer) { }
    }

    [Fact]
    public void AWaveChangeCarriesItsActorsAndBorrowsTheCameraWhileItBlurs()
    {
        SampleWorld.Open();
        var flight = SampleWorld.Open("effect").Get<SceneObject>("wave-change")!.Copy().Get<WaveChangeController>()!;
        var camera = new SceneObject("camera").Add<Camera>();
        var actor = new Actor();
        flight.WaveChangeEffect.BgCamera = camera;
        flight.Initialized();
        flight.SetActors([actor]);
        flight.StartAnime("onwards");
        // Sixty frames land in mid-flight and 122 at its end, where the actor rests at exactly -6.
        Fly(60);
        Assert.True(!flight.IsFinished && camera.Target != null && actor is { Speed: 2, Position.X: < 0 });
        Fly(62);
        Assert.True(flight.IsFinished && actor is { Position.X: -6 });
        // The camera stays borrowed after the flight has finished, until the effect is hidden.
        flight.WaveChangeEffect.ApplyShow(false);
        Assert.True(camera.Target == null);

        void Fly(int frames)
        {
            for (; frames > 0; frames--)
            {
                Step();
                flight.UpdateMe();
            }
        }
    }

    [Fact]
    public void LayerClipsRunSideBySideInTheirSlots()
    {
        var clips = AnimationClipReader.Read("slide\n  at.x 0=0 1=6\ngrow\n  scale 0=1 2=3", "test");
        var holder = new SceneObject("art");
        holder.Add<Animator>();
        var layers = holder.Add<LayerAnimation>()
            .Fill(("animations",
                clips.ConvertAll(static clip => new LayerAnimation.AnimEntry { name = clip.Name, clip = clip })));
        // A number after the colon picks the slot, and none means slot 0. The unknown clip must
        // not push "grow" out of slot 3.
        foreach (var clip in (string[])["slide", "grow:3", "unknown:3"]) Messages.Send(holder, "Play", clip);
        // After 90 steps, or 1.5 seconds, "slide" has stopped at its last key, 6, and "grow"
        // stands at 1 + 1.5 = 2.5.
        Step(90);
        Assert.Equal(6, holder.Transform.LocalPosition.X);
        Assert.Equal(2.5f, holder.Transform.LocalScale.X, 0.05f);
        // Slot -1 stands for whichever slots are in use, both when asking and when stopping.
        Assert.Equal((false, true, "grow"), (layers.IsPlaying(0), layers.IsPlaying(-1), layers.GetAnimName(3)));
        layers.Stop(-1);
        Assert.Equal((false, null), (layers.IsPlaying(-1), layers.GetAnimName(3)));
    }
}
