namespace Tessary.UI;

/// <summary>The places of the shared interface that windows open on, from back to front.</summary>
public enum LayerTypes
{
    /// <summary>Where the window is already.</summary>
    Custom = -1,
    Upper = 0,
    High = 1,
    LargeHigh = 2,
    BackButton = 3,
    Top = 4,
}
