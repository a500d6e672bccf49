namespace Vantrel.Rendering;

/// <summary>What a camera wipes from its part of the picture before it draws.</summary>
public enum ClearMode { Color, Depth, Nothing }
