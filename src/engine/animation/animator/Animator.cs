namespace Vantrel.Animation;

/// <summary>Plays clips as named states in layers, led by calls, triggers and switches.</summary>
public sealed class Animator : Component, IStepped
{
    internal static StepList Running { get; } = new();

    readonly HashSet<string> triggers = [], used = [], switches = [];
    readonly Dictionary<string, AnimationClip?> replaced = [];
    AnimatorRun[]? runs;
    Pose? pose;
    float speed = 1;

    [Authored("none when a mixer plays clips on it", Optional = true)]
    public AnimatorLayer[] Layers { get; set; } = [];

    [Authored]
    public float Speed
    {
        get => speed;
        set
        {
            speed = value;
            Wake();
        }
    }

    /// <summary>Plays in place of the states.</summary>
    internal ClipMixer? Mixer;

    bool IStepped.IsListed { get; set; }

    AnimatorRun[] Runs => runs ??= CreateRuns();

    /// <summary>What states can be played by instead of their names.</summary>
    public static int Hash(string state)
    {
        var hash = 2166136261u;
        foreach (var sign in state) hash = (hash ^ sign) * 16777619;
        return (int)hash;
    }

    /// <param name="layer">−1 for every layer that has the state.</param>
    /// <param name="normalizedTime">Where in the clip, as a share of its length.</param>
    public void Play(string state, int layer = -1, float normalizedTime = 0)
    {
        if (!TryPlay(Hash(state), layer, normalizedTime)) Log.Once($"{Owner.Path} has no state \"{state}\".");
    }

    public void Play(int stateHash, int layer = -1, float normalizedTime = 0)
    {
        if (!TryPlay(stateHash, layer, normalizedTime)) Log.Once($"{Owner.Path} has no state {stateHash}.");
    }

    bool TryPlay(int hash, int layer, float normalizedTime)
    {
        var found = false;
        for (var i = 0; i < Runs.Length; i++)
        {
            if ((layer >= 0 && layer != i) || Runs[i].Find(hash) is not { } state) continue;
            Runs[i].Enter(state, normalizedTime);
            found = true;
        }
        Wake();
        return found;
    }

    public string StateName(int layer = 0) => Run(layer)?.State?.Name ?? "";

    /// <summary>Length of the layer's current clip.</summary>
    public float StateLength(int layer = 0) => Run(layer)?.Length ?? 0;

    /// <summary>Passes 1 at the end of the clip; 1 where nothing plays.</summary>
    public float StateTime(int layer = 0) => Run(layer)?.NormalizedTime ?? 1;

    /// <summary>Stays set until an edge uses it.</summary>
    public void SetTrigger(string name)
    {
        triggers.Add(name);
        Wake();
    }

    public void SetSwitch(string name, bool on)
    {
        if (on ? switches.Add(name) : switches.Remove(name)) Wake();
    }

    /// <summary>Plays another clip wherever a state names this one; null takes it back.</summary>
    public void Replace(string clipName, AnimationClip? clip) => replaced[clipName] = clip;

    /// <summary>The clip of that name that any state uses, as written in the content.</summary>
    public AnimationClip? FindClip(string name)
    {
        foreach (var layer in Layers)
            foreach (var state in layer.States)
                if (state.Clip != null && state.Clip.Name == name) return state.Clip;
        return null;
    }

    internal AnimationClip? Current(AnimationClip? clip)
    {
        if (clip == null) return null;
        return replaced.TryGetValue(clip.Name, out var other) && other != null ? other : clip;
    }

    internal bool Allows(AnimatorEdge edge)
    {
        if (triggers.Contains(edge.When))
        {
            // All layers may follow it in the same frame.
            used.Add(edge.When);
            return edge.Is;
        }
        return switches.Contains(edge.When) == edge.Is;
    }

    /// <summary>Objects may have come since the clip was last played.</summary>
    internal void Refresh(AnimationClip? clip)
    {
        if (clip != null) pose?.Refresh(clip);
    }

    internal void Wake()
    {
        if (IsActiveAndEnabled) Running.Add(this);
    }

    protected internal override void OnEnabled() => Wake();

    protected internal override void OnDisabled()
    {
        // Switched off alone it keeps its place; an object that appears anew begins anew.
        if (!Owner.ActiveInHierarchy) runs = null;
    }

    AnimatorRun[] CreateRuns()
    {
        var made = new AnimatorRun[Layers.Length];
        for (var i = 0; i < made.Length; i++)
        {
            made[i] = new AnimatorRun(this, Layers[i], i);
            made[i].Reset();
        }
        return made;
    }

    AnimatorRun? Run(int layer) => layer >= 0 && layer < Runs.Length ? Runs[layer] : null;

    bool IStepped.Step()
    {
        if (!IsActiveAndEnabled) return false;
        pose ??= new Pose(Owner);
        var seconds = Time.Delta * speed;
        if (Mixer is not null) return Mixer.Step(seconds, pose, Owner) && speed != 0;
        var now = Runs;
        foreach (var run in now) run.Move(seconds, pose);
        pose.Apply();
        triggers.ExceptWith(used);
        used.Clear();
        var isAtRest = true;
        foreach (var run in now)
        {
            run.Call();
            isAtRest &= run.IsAtRest;
        }
        return !isAtRest && speed != 0;
    }
}

/// <summary>
/// States of which one plays at a time, the first one to begin with. Later layers count over earlier ones.
/// </summary>
[AuthoredRecord]
public sealed class AnimatorLayer
{
    public AnimatorState[] States = [];
    public AnimatorEdge[] Edges = [];
}

/// <summary>A clip under the name that callers play it by.</summary>
[AuthoredRecord]
public sealed class AnimatorState
{
    public string Name = "";
    /// <summary>None for a state in which nothing moves.</summary>
    public AnimationClip? Clip;
    public float Speed = 1;
}

/// <summary>A way from one state to another that the animator takes by itself.</summary>
[AuthoredRecord]
public sealed class AnimatorEdge
{
    /// <summary>Empty for any state.</summary>
    public string From = "";
    public string To = "";
    /// <summary>A trigger or switch; empty for no condition.</summary>
    public string When = "";
    /// <summary>What the switch must be.</summary>
    public bool Is = true;
    /// <summary>Waits until the clip has ended.</summary>
    public bool AtEnd;
}
