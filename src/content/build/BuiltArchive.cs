namespace Vantrel.Content.Build;

/// <summary>One line of the archive list that the server tells the game.</summary>
/// <param name="Needs">Archives that must be open with it.</param>
public sealed record BuiltArchive(string Name, string Hash, long Size, IReadOnlyList<string> Needs);
