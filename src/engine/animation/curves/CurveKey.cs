namespace Vantrel.Animation;

/// <summary>
/// A point of a curve: seconds, value, and the slopes before and after it per second. An infinite slope makes a step.
/// </summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0)
{
    /// <summary>How the authoring tool chose the slopes; evaluation doesn't look at it.</summary>
    public int TangentMode { get; init; }
}
