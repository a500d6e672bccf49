namespace Vantrel.Animation;

/// <summary>
/// Something that runs over a time by itself. It begins at the next tween update, never inside the call that makes it.
/// After its end it can be restarted.
/// </summary>
public abstract class Tween : IStepped
{
    const int Endless = -1;

    float passStart;
    int pass;
    bool hasBegun;

    /// <summary>Whoever it changes; when destroyed, the tween ends quietly.</summary>
    public object? Target { get; internal set; }

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; set; }
    public Ease Ease { get; set; }
    /// <summary>Runs on while game time is slowed or stands.</summary>
    public bool IsUnscaled { get; set; }
    /// <summary>How often it runs; −1 is endless.</summary>
    public int Loops { get; set; } = 1;
    public LoopMode LoopMode { get; set; }

    public event Action? Started, Updated, Completed;

    /// <summary>Seconds of one pass, without the delay.</summary>
    public float Length { get; protected set; }

    /// <summary>Seconds since the start, delay included.</summary>
    public float Elapsed { get; private set; }
    public bool IsPaused { get; private set; }
    /// <summary>It came to its end or was killed.</summary>
    public bool IsOver { get; private set; }
    public bool IsPlaying => !IsOver && !IsPaused;

    /// <summary>The sequence that moves it.</summary>
    internal Sequence? Parent;
    bool IStepped.IsListed { get; set; }

    internal float TotalLength => Delay + Length * Math.Max(Loops, 1);

    /// <summary>Stops where it is, without callbacks.</summary>
    public void Kill() => IsOver = true;

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Goes to the end values and tells that it completed.</summary>
    /// <param name="runSkipped">
    /// Whether the callbacks inside a sequence that lie between now and the end run too.
    /// </param>
    public void Complete(bool runSkipped = true)
    {
        if (IsOver) return;
        if (Loops == Endless) Loops = pass + 1;
        MoveToEnd(quiet: !runSkipped);
        if (!runSkipped) Completed?.Invoke();
    }

    /// <summary>Back to the first start values, and on from there.</summary>
    public void Restart()
    {
        Rewind();
        IsPaused = false;
        if (Parent is null) Tweens.Add(this);
    }

    /// <summary>Reads the start values, once.</summary>
    protected virtual void Begin() { }

    /// <summary>Moves on to a time within the pass.</summary>
    protected abstract void Advance(float time, bool quiet);

    /// <summary>Sets the values of a time within the pass, without any callback.</summary>
    protected internal abstract void Show(float time);

    protected float Bend(float time) => Length > 0 ? Ease.Bend(Math.Clamp(time / Length, 0, 1)) : 1;

    internal virtual void Rewind()
    {
        if (hasBegun) Show(0);
        Elapsed = 0;
        passStart = 0;
        pass = 0;
        hasBegun = false;
        IsOver = false;
    }

    internal bool IsOrphaned => Target is EngineObject target && !EngineObject.DoesExist(target);

    bool IStepped.Step()
    {
        if (IsOrphaned) Kill();
        if (Parent is null && IsPlaying) MoveTo(Elapsed + (IsUnscaled ? Time.UnscaledDelta : Time.Delta), quiet: false);
        return Parent is null && !IsOver;
    }

    internal void MoveToEnd(bool quiet) => MoveTo(Loops == Endless ? TotalLength : float.PositiveInfinity, quiet);

    /// <summary>Counted from the start, delay included.</summary>
    internal void MoveTo(float time, bool quiet)
    {
        Elapsed = time;
        if (time < Delay || IsOver) return;
        if (!hasBegun)
        {
            hasBegun = true;
            Begin();
            if (!quiet) Started?.Invoke();
        }
        var isLast = false;
        while (!IsOver && !isLast)
        {
            var inPass = time - Delay - passStart;
            var shown = Math.Min(inPass, Length);
            if (LoopMode == LoopMode.BackAndForth && pass % 2 == 1) Show(Length - shown);
            else Advance(shown, quiet);
            if (inPass < Length) break;
            // A callback has added steps to the end.
            if (shown < Length) continue;
            pass++;
            passStart += Length;
            isLast = Loops != Endless && pass >= Loops;
            if (isLast) continue;
            if (LoopMode == LoopMode.Restart) StartPass();
            if (Length <= 0) break;
        }
        if (IsOver) return;
        if (!quiet) Updated?.Invoke();
        if (!isLast || IsOver) return;
        Elapsed = TotalLength;
        IsOver = true;
        if (!quiet) Completed?.Invoke();
    }

    protected virtual void StartPass() { }

    /// <summary>Sets the values of a time counted as in <see cref="MoveTo"/>, if it has begun at all.</summary>
    internal void ShowWithin(float time)
    {
        if (!hasBegun) return;
        var local = Math.Max(time - Delay, 0);
        var at = Length > 0 ? Math.Min((int)(local / Length), Math.Max(Loops, 1) - 1) : 0;
        var inPass = Math.Min(local - at * Length, Length);
        Show(LoopMode == LoopMode.BackAndForth && at % 2 == 1 ? Length - inPass : inPass);
    }
}
