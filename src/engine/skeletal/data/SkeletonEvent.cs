namespace Vantrel.Skeletal;

/// <summary>A mark in an animation that is told when its time is passed.</summary>
/// <param name="Text">Empty when the name says it all.</param>
public sealed record SkeletonEvent(float Time, string Name, string Text);
