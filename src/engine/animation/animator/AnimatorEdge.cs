namespace Vantrel.Animation;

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
