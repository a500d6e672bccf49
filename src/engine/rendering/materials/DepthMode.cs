namespace Vantrel.Rendering;

public enum DepthMode
{
    /// <summary>Hidden by solid things, hides nothing itself.</summary>
    Read,
    /// <summary>Solid: hides what lies behind it, whatever the order.</summary>
    Write,
    /// <summary>Its nearest parts hide the others before anything is blended.</summary>
    First,
}
