namespace Vantrel.Effects;

/// <summary>
/// Where an effect stands in its course, whether or not anything of it is drawn: all that callers wait for comes from
/// here.
/// </summary>
struct EffectPlayback
{
    uint kicked;
    float endsAt;

    public float Time { get; private set; }
    public bool IsRunning { get; private set; }
    public bool HasEnded { get; private set; }

    public void Start() => this = new EffectPlayback { IsRunning = true, endsAt = float.PositiveInfinity };

    public void End()
    {
        HasEnded |= IsRunning;
        IsRunning = false;
    }

    public readonly bool IsKicked(int trigger) => (kicked & 1u << trigger - 1) != 0;

    public void Kick(int trigger, EffectData data)
    {
        if (trigger == EffectTrigger.End && !IsKicked(trigger))
            endsAt = data.IsWhole ? data.Length : Time + data.Ending;
        kicked |= 1u << trigger - 1;
    }

    /// <summary>True when another pass of a loop begins.</summary>
    public bool Advance(float seconds, EffectData data, bool loops)
    {
        var before = Time;
        Time += seconds;
        if (Time >= endsAt || (!loops && float.IsPositiveInfinity(endsAt) && Time >= data.Length)) End();
        return IsRunning && loops && !IsKicked(EffectTrigger.End) && data.Length > 0
            && MathF.Floor(before / data.Length) != MathF.Floor(Time / data.Length);
    }
}
