namespace Vantrel.UI;

public enum ImageType
{
    Simple,
    /// <summary>The sprite's borders keep their size, its middle stretches.</summary>
    Sliced,
    /// <summary>The borders keep their size, the rest repeats.</summary>
    Tiled,
    /// <summary>Shown up to <see cref="Image.FillAmount"/>.</summary>
    Filled,
}

public enum FillOrigin { Left, Right, Bottom, Top }
