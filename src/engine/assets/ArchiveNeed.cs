namespace Vantrel.Assets;

/// <summary>
/// An asset that another one refers to; it is made ready first, so that the frame never waits for it.
/// </summary>
public readonly record struct ArchiveNeed(string Kind, string Name);
