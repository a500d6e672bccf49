namespace Vantrel.Animation;

/// <summary>A call of a method, by name, when a clip passes a time.</summary>
/// <param name="Argument">As text, for methods that take one.</param>
public sealed record ClipCall(float Time, string Method, string? Argument);
