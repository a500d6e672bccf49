namespace Vantrel.Rig;

/// <summary>A level circle around the target.</summary>
[AuthoredRecord]
public sealed class Orbit
{
    public float Height, Radius, FieldOfView = 40;
}
