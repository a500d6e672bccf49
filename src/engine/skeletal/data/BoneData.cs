using System.Numerics;

namespace Vantrel.Skeletal;

/// <summary>A bone as it rests. Parents stand before their children.</summary>
/// <param name="Parent">Index of the bone above; −1 for a root.</param>
/// <param name="Position">From the parent, in units.</param>
/// <param name="Rotation">In degrees, counter-clockwise.</param>
public sealed record BoneData(string Name, int Parent, Vector2 Position, float Rotation, Vector2 Scale);
