namespace Tessary.Common;

/// <summary>A named job in numbered phases, stepped once a frame by its owner.</summary>
public class MiniStateMachine : IDisposable
{
    public delegate void UpdateFunc(MiniStateMachine sm);

    public string name = "";

    /// <summary>Seconds spent in the current phase, this frame included.</summary>
    public float elapsed;

    public UpdateFunc? update;
    public bool active;

    int _phase;

    /// <summary>Setting the phase, even to the same value, restarts its clock.</summary>
    public int phase
    {
        get => _phase;
        set
        {
            _phase = value;
            elapsed = 0f;
        }
    }

    public void Start(UpdateFunc func)
    {
        LeaveFlow();
        phase = 0;
        update = func;
        active = true;
    }

    public void Update() => Update(Time.Delta);

    /// <summary>For an owner that steps it by a clock of its own.</summary>
    public void Update(float seconds)
    {
        elapsed += seconds;
        update?.Invoke(this);
    }

    public void Stop()
    {
        LeaveFlow();
        update = null;
        active = false;
    }

    /// <summary>The share of the duration, in seconds, that has passed in this phase; at most 1.</summary>
    public float GetProgress(float duration) => elapsed < duration ? elapsed / duration : 1f;

    public void Dispose() => Stop();

    void LeaveFlow() => (update?.Target as Flow)?.Leave();
}
