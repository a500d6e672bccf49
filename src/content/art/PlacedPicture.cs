using SkiaSharp;

namespace Vantrel.Content.Art;

/// <summary>A picture and where it lies on its sheet, from the top left.</summary>
public sealed record PlacedPicture(Drawing Drawing, SKBitmap Picture, int X, int Y);
