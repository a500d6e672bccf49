/*
 * Checks how Animator moves between states and how ClipMixer blends clips without any states. The
 * constructor builds one object with a ClipSample and an Animator and reads three clips: "near"
 * and "far" hold x at 1 and 2, so the position tells which one plays, and "glow" drives
 * ClipSample.Count. Tests set up layers or slots, step the engine and compare exactly.
 */
namespace Vantrel.Tests;

public class AnimatorTests : EngineTest
{
    /// <summary>
    /// A sixteenth is exact in binary, so sums of frames can be compared without a tolerance.
    /// </summary>
    const float Frame = 0.0625f;
    readonly Animator animator;
    readonly Dictionary<string, AnimationClip> clips;

    public AnimatorTests()
    {
        // The list is static and outlives a test, so calls left by an earlier one must go.
        ClipSample.Calls.Clear();
        var root = new SceneObject("gate");
        root.Add<ClipSample>();
        animator = root.Add<Animator>();
        clips = AnimationClipReader.Read("""
            near length=0.25
              at.x 0=1
              call 0.25=Finish
            far length=0.5
              at.x 0=2
            glow loop
              ClipSample.Count 0=0 0.5=8
            """, "gate.clip").ToDictionary(clip => clip.Name);
    }

    /// <summary>
    /// The cast drops a part of a frame, so pass multiples of Frame.
    /// </summary>
    void Run(float seconds) => Step((int)(seconds / Frame), Frame);

    float X => animator.Transform.LocalPosition.X;

    AnimatorState State(string name, string? clip = null) =>
        new() { Name = name, Clip = clip is null ? null : clips[clip] };

    [Fact]
    public void StatesFollowEachOtherByEndTriggerAndSwitch()
    {
        animator.Layers =
        [
            new()
            {
                States = [State("rest"), State("stage", "near"), State("enemy", "far")],
                Edges = [new() { From = "stage", To = "enemy", AtEnd = true },
                    new() { From = "rest", To = "stage", When = "go" }],
            },
            new()
            {
                States = [State("dark"), State("lit", "glow")],
                Edges = [new() { From = "dark", To = "lit", When = "hilited" },
                    new() { From = "lit", To = "dark", When = "hilited", Is = false }],
            },
        ];
        Run(1);
        Assert.Equal(("rest", 1), (animator.StateName(), animator.StateTime()));
        animator.SetTrigger("go");
        animator.SetSwitch("hilited", true);
        Run(0.25f);
        Assert.Equal(("stage", 1, "lit", 0.25f),
            (animator.StateName(), X, animator.StateName(1), animator.StateLength()));
        Run(0.25f);
        // StateTime counts in lengths of the clip, not seconds: three frames in "enemy" are 0.1875
        // s of its 0.5 s, which is 0.375.
        Assert.Equal(("enemy", 2, 0.375f), (animator.StateName(), X, animator.StateTime()));
        Assert.Equal(["finish"], ClipSample.Calls);
        animator.SetSwitch("hilited", false);
        Run(1);
        Assert.Equal("dark", animator.StateName(1));
        Assert.True(animator.StateTime() >= 1);
    }

    [Fact]
    public void PlaysFromATimeAndWithAnotherClip()
    {
        animator.Layers = [new() { States = [State("rest"), State("stage", "near")] }];
        animator.Replace("near", clips["far"]);
        animator.Play(Animator.Hash("stage"), 0, 0.5f);
        Step();
        // The state still asks for "near", but the replacement gives x, length and time. The first
        // step after Play shows the given time without moving on.
        Assert.Equal((2, 0.5f, 0.5f), (X, animator.StateLength(), animator.StateTime()));
        Assert.Same(clips["near"], animator.FindClip("near"));
        animator.Speed = 0;
        Run(1);
        Assert.Equal(0.5f, animator.StateTime());
        animator.Owner.Active = false;
        animator.Owner.Active = true;
        // Switching the object off and on begins again at the first state of the layer.
        Assert.Equal("rest", animator.StateName());
    }

    [Fact]
    public void AMixerPlaysItsSlotsTogether()
    {
        var mixer = new ClipMixer(animator, 4);
        mixer.Play(0, clips["near"]);
        mixer.Play(1, clips["far"]);
        mixer.Play(2, clips["glow"]).Time = 0.25f;
        Step();
        // x is the mean of the two clips that key it, (1 + 2) / 2. "glow" alone keys Count and so
        // counts in full: halfway from 0 to 8.
        Assert.Equal((1.5f, 4), (X, animator.Get<ClipSample>()!.Count));
        mixer.Stop(0);
        Run(1);
        // "far" has long ended by now, yet its slot goes on holding x at 2.
        Assert.Equal(2, X);
        Assert.True(mixer[1]!.Time >= mixer[1]!.Length);
    }
}
