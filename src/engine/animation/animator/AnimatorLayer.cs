namespace Vantrel.Animation;

/// <summary>
/// States of which one plays at a time, the first one to begin with. Later layers count over earlier ones.
/// </summary>
[AuthoredRecord]
public sealed class AnimatorLayer
{
    public AnimatorState[] States = [];
    public AnimatorEdge[] Edges = [];
}
