namespace Vantrel.Skeletal;

/// <summary>A place for a picture on a bone. Later slots are drawn over earlier ones.</summary>
/// <param name="Picture">The attachment shown at rest; null for none.</param>
public sealed record SlotData(string Name, int Bone, Color Color, string? Picture);
