namespace Tessary;

/// <summary>How a scene was reached.</summary>
public enum TransitionTypes
{
    Push = 0,
    Pop = 1,
    /// <summary>On top of a scene that stays.</summary>
    Overlap = 2,
    Invalid = 3,
}
