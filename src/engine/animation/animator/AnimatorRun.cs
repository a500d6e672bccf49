namespace Vantrel.Animation;

/// <summary>A layer of an animator as it plays.</summary>
sealed class AnimatorRun(Animator animator, AnimatorLayer layer, int index)
{
    // More states than this in one frame go round in a circle.
    const int MostSteps = 8;

    readonly ClipTimer timer = new();

    public AnimatorState? State { get; private set; }

    public AnimationClip? Clip => State is null ? null : animator.Current(State.Clip);

    public float Length => Clip is { } clip ? clip.Length : 0;

    /// <summary>In lengths of the clip; goes on past 1. A state without length has always ended.</summary>
    public float NormalizedTime => Length > 0 ? timer.Time / Length : 1;

    bool HasEnded => NormalizedTime >= 1;

    /// <summary>Nothing changes any more by itself.</summary>
    public bool IsAtRest => HasEnded && Clip is not { Loops: true };

    public AnimatorState? Find(int hash)
    {
        foreach (var state in layer.States)
            if (Animator.Hash(state.Name) == hash) return state;
        return null;
    }

    public void Enter(AnimatorState? state, float normalizedTime)
    {
        State = state;
        animator.Refresh(Clip);
        timer.Time = normalizedTime * Length;
    }

    public void Reset() => Enter(layer.States.Length > 0 ? layer.States[0] : null, 0);

    public void Move(float seconds, Pose pose)
    {
        if (State is null) return;
        timer.Move(seconds * State.Speed);
        for (var i = 0; i < MostSteps && FindEdge() is { } edge; i++)
        {
            var rest = edge.AtEnd ? Math.Max(timer.Time - Length, 0) : 0;
            if (edge.AtEnd) Call();
            if (Find(Animator.Hash(edge.To)) is not { } next)
            {
                Log.Once($"{animator.Owner.Path} has no state \"{edge.To}\".");
                break;
            }
            Enter(next, 0);
            timer.Move(0);
            timer.Move(rest);
            // One trigger leads one step on.
            if (edge.When.Length > 0) break;
        }
        if (Clip is { } clip) pose.Add(clip, timer.Shown(clip.Length, clip.Loops), 1, index);
    }

    public void Call()
    {
        if (Clip is { } clip) timer.Call(clip, clip.Loops, animator.Owner);
    }

    AnimatorEdge? FindEdge()
    {
        foreach (var edge in layer.Edges)
            if ((edge.From.Length == 0 ? edge.To != State!.Name : edge.From == State!.Name)
                && (!edge.AtEnd || HasEnded)
                && (edge.When.Length == 0 || animator.Allows(edge)))
                return edge;
        return null;
    }
}
