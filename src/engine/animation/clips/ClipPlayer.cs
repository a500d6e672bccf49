namespace Vantrel.Animation;

/// <summary>Plays named clips on its object. A clip that has ended leaves its last pose.</summary>
public sealed class ClipPlayer : Component, IStepped
{
    internal static StepList Running { get; } = new();

    readonly List<ClipState> states = [];
    readonly List<string> queue = [];
    Pose? pose;

    [Authored("found by their own names", Optional = true)]
    public AnimationClip[] Clips { get; set; } = [];

    [Authored("what plays when no name is given", Optional = true)]
    public AnimationClip? DefaultClip { get; set; }

    [Authored("plays the default clip whenever the object appears")]
    public bool PlaysByItself { get; set; }

    /// <summary>Any clip plays.</summary>
    public bool IsPlaying => states.Exists(static state => state.IsPlaying) || queue.Count > 0;

    /// <summary>The clip of that name. A missing one is told once and gives an empty clip.</summary>
    public ClipState this[string name] => Find(name) ?? AddMissing(name);

    bool IStepped.IsListed { get; set; }

    public ClipState Add(AnimationClip clip)
    {
        var state = new ClipState(clip);
        states.Add(state);
        return state;
    }

    public void Play()
    {
        if (DefaultClip != null) Play(DefaultClip.Name);
    }

    /// <summary>Stops the other clips of its layer. Goes on where its time stands.</summary>
    public void Play(string name)
    {
        queue.Clear();
        Start(this[name]);
    }

    /// <summary>Plays when everything before it has ended; at once when nothing plays.</summary>
    public void PlayQueued(string name)
    {
        if (IsPlaying) queue.Add(name);
        else Play(name);
    }

    /// <summary>Stops all clips where they are; their times go back to the start.</summary>
    public void Stop()
    {
        queue.Clear();
        foreach (var state in states) state.Stop();
    }

    public void Stop(string name) => this[name].Stop();

    /// <summary>Sets all times to the start.</summary>
    public void Rewind()
    {
        foreach (var state in states) state.Time = 0;
    }

    public void Rewind(string name) => this[name].Time = 0;

    void Start(ClipState state)
    {
        foreach (var other in states)
            if (other.IsPlaying && other != state && other.Layer == state.Layer) other.Stop();
        // Asked for by its own last call.
        if (state is { IsPlaying: true, Loops: false } && state.Time >= state.Length) state.Time = 0;
        pose?.Refresh(state.Clip);
        state.IsPlaying = true;
        if (IsActiveAndEnabled) Running.Add(this);
    }

    ClipState? Find(string name)
    {
        foreach (var state in states)
            if (state.Name == name) return state;
        foreach (var clip in Clips)
            if (clip != null && clip.Name == name) return Add(clip);
        return DefaultClip != null && DefaultClip.Name == name ? Add(DefaultClip) : null;
    }

    ClipState AddMissing(string name)
    {
        Log.Once($"{Owner.Path} has no clip \"{name}\".");
        return Add(new AnimationClip(name, 0, false, [], []));
    }

    protected internal override void OnEnabled()
    {
        if (PlaysByItself && DefaultClip != null)
        {
            Rewind(DefaultClip.Name);
            Play();
        }
        if (IsPlaying) Running.Add(this);
    }

    bool IStepped.Step()
    {
        if (!IsActiveAndEnabled) return false;
        pose ??= new Pose(Owner);
        // Calls may add clips: those begin in the next frame.
        var count = states.Count;
        for (var i = 0; i < count; i++)
            if (states[i].IsPlaying) states[i].Move(Time.Delta, pose);
        pose.Apply();
        for (var i = 0; i < count; i++)
            if (states[i].IsPlaying) states[i].Call(Owner);
        if (queue.Count > 0 && !states.Exists(static state => state.IsPlaying))
        {
            var next = queue[0];
            queue.RemoveAt(0);
            Start(this[next]);
        }
        return IsPlaying;
    }
}
