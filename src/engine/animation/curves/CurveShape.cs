namespace Vantrel.Animation;

/// <summary>How slopes are chosen for keys that are written without them.</summary>
public enum CurveShape
{
    /// <summary>Straight from key to key.</summary>
    Linear,
    /// <summary>Rounded, without overshooting a high or low point.</summary>
    Smooth,
    /// <summary>Resting at every key.</summary>
    Flat,
    /// <summary>Each value holds until the next key.</summary>
    Step,
}
