namespace Tessary.Common;

public enum FadeState { Idle, Hiding, Hidden, Showing }

/// <summary>
/// Takes a figure or an effect out of sight and back, in steps. Turned round, it goes on from where it is.
/// </summary>
public struct HideFader
{
    public const int FadeFrames = 12;

    int hideFrame;

    public FadeState State { get; private set; }

    public readonly float Alpha => 1 - hideFrame / (float)FadeFrames;

    public void FadeOut()
    {
        if (State is FadeState.Idle or FadeState.Showing) State = FadeState.Hiding;
    }

    public void FadeIn()
    {
        if (State is FadeState.Hidden or FadeState.Hiding) State = FadeState.Showing;
    }

    /// <summary>What has begun to come back is there.</summary>
    public void EndFadeIn()
    {
        if (State == FadeState.Showing) this = new();
    }

    /// <summary>True when the alpha is to be applied.</summary>
    public bool Step()
    {
        if (State is FadeState.Idle or FadeState.Hidden) return false;
        hideFrame = Math.Clamp(hideFrame + (State == FadeState.Hiding ? 1 : -1), 0, FadeFrames);
        if (hideFrame == FadeFrames) State = FadeState.Hidden;
        else if (hideFrame == 0) State = FadeState.Idle;
        return true;
    }
}
