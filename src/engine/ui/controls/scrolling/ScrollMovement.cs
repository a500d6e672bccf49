namespace Vantrel.UI;

public enum ScrollMovement
{
    /// <summary>The content can be pulled beyond its ends and returns.</summary>
    Elastic,
    /// <summary>The content stops at its ends.</summary>
    Clamped,
    /// <summary>The content has no ends.</summary>
    Unrestricted,
}
