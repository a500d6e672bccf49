using Vantrel.Content.Build;
using Vantrel.Skeletal;

namespace Vantrel.Content.Figures;

/// <summary>A skeleton in the form that the game reads.</summary>
/// <param name="Sources">Its own file first, then those that it starts from.</param>
public sealed record FigureSource(string Text, SkeletonData Data, IReadOnlyList<SourceFile> Sources);
