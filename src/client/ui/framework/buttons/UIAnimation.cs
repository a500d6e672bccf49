/*
 * Starts clips on a one-slot mixer and keeps the requests that can't start yet. Both PlayDelayed
 * overloads end in Request, which starts the clip at once or queues it; OnUpdate counts the queue
 * down and hands each due entry to Start. The mixer is made in OnStart, so whatever is asked for
 * earlier is queued. Without an Animator, Start just records the name.
 */
namespace Tessary.Common;

/// <summary>Plays the object's clips by name, one at a time; what is asked for early waits in a queue.</summary>
public sealed class UIAnimation : Component
{
    [AuthoredRecord]
    public sealed class AnimEntry
    {
        public string name = "";
        public AnimationClip? clip;
    }

    readonly record struct PlayQueue(string Name, AnimationClip Clip, float Delay);

    [Authored] public List<AnimEntry> animations = [];

    readonly List<PlayQueue> playQueue = [];
    Animator? animator;
    ClipMixer? mixer;
    bool initMixer;

    public string CurrentAnimation { get; private set; } = "";

    /// <summary>Also while something waits.</summary>
    public bool IsPlaying => playQueue.Count > 0 || mixer?[0] is { } node && node.Time < node.Length;

    public string LastAnimation => playQueue.Count > 0 ? playQueue[^1].Name : CurrentAnimation;

    /// <param name="delay">Seconds, for what has to wait anyway.</param>
    public void PlayDelayed(string name, float delay)
    {
        // Compares with the last in line, not with what runs: while A runs and B waits, another B
        // is dropped but A is queued again.
        if (LastAnimation == name) return;
        foreach (var entry in animations)
        {
            if (entry.name != name || entry.clip == null) continue;
            Request(name, entry.clip, delay);
            return;
        }
    }

    public void PlayDelayed(int index, float delay)
    {
        if (index >= 0 && index < animations.Count && animations[index].clip is { Exists: true } clip)
            Request(Name, clip, delay);
    }

    public void Stop()
    {
        if (animator == null || animations.Count == 0) return;
        animator.Speed = 0;
        animator.Enabled = false;
        playQueue.Clear();
    }

    void Request(string name, AnimationClip clip, float delay)
    {
        // The delay counts only for queued clips; with an empty queue after the start it is
        // ignored.
        if (initMixer && playQueue.Count == 0) Start(name, clip);
        else playQueue.Add(new PlayQueue(name, clip, delay));
    }

    void Start(string name, AnimationClip clip)
    {
        CurrentAnimation = name;
        if (animator == null) return;
        animator.Speed = 1;
        animator.Enabled = true;
        mixer?.Play(0, clip);
    }

    void InitMixer()
    {
        if (initMixer) return;
        initMixer = true;
        animator = Get<Animator>();
        if (animator == null) return;
        mixer = new ClipMixer(animator, 1);
        // CurrentAnimation stays empty here, so a request for this clip's name isn't dropped as a
        // repeat.
        if (animations.Count > 0 && animations[0].clip is { Exists: true } first) mixer.Play(0, first);
    }

    protected override void OnStart() => InitMixer();

    protected override void OnUpdate()
    {
        if (playQueue.Count == 0) return;
        var next = playQueue[0];
        // Only the head counts down, so waits add up: entries of 0.1 and 0.2 seconds queued
        // together start after about 0.1 and 0.3.
        next = next with { Delay = next.Delay - Time.Delta };
        playQueue[0] = next;
        if (next.Delay > 0) return;
        playQueue.RemoveAt(0);
        Start(next.Name, next.Clip);
    }

    protected override void OnDestroyed() => mixer?.Release();
}
