namespace Tessary.UI;

/// <summary>Effects that are at hand on every screen.</summary>
public enum CommonEffectType
{
    /// <summary>Clouds between two scenes.</summary>
    Transit = 0,
    Debris = 1,
    Particle = 2,
    GachaResult = 3,
}
