namespace Vantrel.Animation;

/// <summary>Plays a sequence: moves a play head over its tracks and calls the clips under it.</summary>
public sealed class Director : Component, IStepped
{
    // A clip that sends the head back to where it ends at once must not hold the frame.
    const int MostJumps = 8;

    internal static StepList Running { get; } = new();

    readonly List<TrackOutput> outputs = [];
    DirectorSequence? sequence;
    TrackRun[] runs = [];
    bool isFresh, isDriven;

    [Authored]
    public DirectorSequence? Sequence
    {
        get => sequence;
        set
        {
            Stop();
            sequence = value;
            outputs.Clear();
            if (value != null) outputs.AddRange(value.Tracks.Select(static track => new TrackOutput(track)));
        }
    }

    [Authored("as soon as the object appears")]
    public bool PlaysByItself { get; set; }

    [Authored]
    public bool Loops { get; set; }

    /// <summary>Where the play head stands, in seconds. Clips may move it.</summary>
    public float Time { get; set; }

    public float Length => sequence != null ? sequence.Length : 0;
    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }

    public IReadOnlyList<TrackOutput> Outputs => outputs;

    public event Action<Director>? Started, Stopped;

    bool IStepped.IsListed { get; set; }

    /// <summary>The first of that name.</summary>
    public TrackOutput? FindOutput(string name) => outputs.Find(output => output.Name == name);

    /// <summary>From where the time stands; the start, unless it was set.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        IsPlaying = true;
        IsPaused = false;
        isFresh = true;
        Build();
        if (IsActiveAndEnabled) Running.Add(this);
        Started?.Invoke(this);
    }

    public void Pause() => IsPaused = IsPlaying;

    public void Resume() => IsPaused = false;

    public void Stop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        IsPaused = false;
        isDriven = false;
        foreach (var run in runs) run.Stop();
        Tear();
        Time = 0;
        Stopped?.Invoke(this);
    }

    /// <summary>Makes all behaviours anew, so that changed bindings and mutes count.</summary>
    public void Rebuild()
    {
        if (!IsPlaying) return;
        Tear();
        Build();
    }

    /// <summary>By a path from this object; null, and told once, when it isn't there.</summary>
    internal object? Find(string path, Type type)
    {
        var target = path == "." ? Owner : Owner.FindBelow(path);
        object? found = target is null ? null
            : type == typeof(SceneObject) ? target
            : type.IsInstanceOfType(target.Transform) ? target.Transform
            : target.Get(type);
        if (found is null) Log.Once($"{Owner.Path}: the sequence finds no {type.Name} at \"{path}\".");
        return found;
    }

    void Build() =>
        runs = outputs.Where(static output => !output.IsMuted).Select(output => new TrackRun(this, output)).ToArray();

    void Tear()
    {
        var old = runs;
        runs = [];
        foreach (var run in old) run.Destroy();
    }

    protected internal override void OnEnabled()
    {
        if (PlaysByItself) Play();
        if (IsPlaying) Running.Add(this);
    }

    protected internal override void OnDestroyed() => Tear();

    bool IStepped.Step()
    {
        if (!IsActiveAndEnabled || !IsPlaying) return false;
        if (isDriven) return false;
        if (IsPaused) return true;
        if (!isFresh) Time += Vantrel.Time.Delta;
        isFresh = false;
        Show();
        return IsPlaying;
    }

    /// <summary>Plays under another director, which gives the time.</summary>
    internal void Drive(float time)
    {
        isDriven = true;
        Play();
        Time = time;
        Show();
    }

    void Show()
    {
        if (!LeaveClips()) return;
        var shown = Time;
        // A call may rebuild or stop.
        var now = runs;
        for (var i = 0; i < now.Length && ReferenceEquals(now, runs); i++) now[i].Play(shown);
        if (IsPlaying && Time == shown && Time >= Length) EndPass();
    }

    /// <summary>False when one of them has paused or stopped the director.</summary>
    bool LeaveClips()
    {
        for (var i = 0; i < MostJumps; i++)
        {
            var at = Time;
            foreach (var run in runs) run.Leave(at);
            if (!IsPlaying || IsPaused) return false;
            if (Time == at) break;
        }
        return true;
    }

    void EndPass()
    {
        if (Loops && Length > 0) Time %= Length;
        else Stop();
    }
}

/// <summary>Tracks of clips along one time, for a director to play.</summary>
public sealed class DirectorSequence(IReadOnlyList<SequenceTrack> tracks, float length) : EngineObject
{
    public IReadOnlyList<SequenceTrack> Tracks { get; } = tracks;

    /// <summary>In seconds.</summary>
    public float Length { get; } = length;
}
