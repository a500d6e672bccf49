namespace Vantrel.Animation;

/// <summary>One value over time.</summary>
/// <param name="Path">From the animated object to the one that changes.</param>
/// <param name="Component">Its class's name; empty for the object's own placement and switch.</param>
/// <param name="Member">
/// A field or property, or one of the object's words: at, scale, rotate, size, pivot, active.
/// </param>
/// <param name="First">
/// The first changed part of the value: 1 for the y of a vector, 3 for the alpha of a colour.
/// </param>
/// <param name="Parts">A curve for each changed part of the value.</param>
public sealed record ClipTrack(string Path, string Component, string Member, int First, Curve[] Parts);
