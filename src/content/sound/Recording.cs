namespace Vantrel.Content.Sound;

/// <summary>
/// A score as it was played: left and right alternate. What repeats is told in frames; without a loop the end is 0.
/// </summary>
public readonly record struct Recording(float[] Samples, int LoopStart, int LoopEnd);
