/*
 * Lets rays hit a ball, leaving the entry point to the shared sphere test.
 */
namespace Vantrel.Rendering;

public sealed class SphereCollider : Collider
{
    [Authored]
    public float Radius { get; set; } = 0.5f;

    protected override bool Hits(Vector3 origin, Vector3 direction, out float distance) =>
        EntersSphere(origin, direction, Radius, out distance);
}
