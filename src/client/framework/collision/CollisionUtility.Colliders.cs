/*
 * Takes colliders apart into places, segment ends and radii and hands these to the overloads on
 * plain vectors. Each overload unpacks a collider or swaps its arguments and calls the next:
 * sphere against capsule becomes capsule against sphere, and for a capsule collider that becomes a
 * test of two capsules. Swapping doesn't change the answer, which is only yes or no, without a
 * direction.
 */
namespace Tessary.Common;

/// <summary>
/// The same tests for colliders: a sphere stands at its object's place, sizes count as set, without scale.
/// </summary>
public static partial class CollisionUtility
{
    /// <summary>
    /// Indexed by the collider's Axis, which has to be 0, 1 or 2.
    /// </summary>
    static readonly Vector3[] capsuleDirections = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

    /// <summary>The capsule's segment: half its height, around its object's place.</summary>
    public static void SetCapsuleBounds(CapsuleCollider capsule1, out Vector3 sPos, out Vector3 ePos)
    {
        var axis = Vector3.Transform(capsuleDirections[capsule1.Axis], capsule1.Transform.Rotation);
        // Each end lies a quarter of the height from the place, whatever the radius: height 4
        // gives ends 1 away on either side.
        var half = axis * (capsule1.Height / 4f);
        sPos = capsule1.Transform.Position - half;
        ePos = capsule1.Transform.Position + half;
    }

    public static bool IsHitSphereToSphere(SphereCollider sphere1, SphereCollider sphere2)
        => IsHitSphereToSphere(sphere1, sphere2.Transform.Position, sphere2.Radius);

    public static bool IsHitSphereToSphere(SphereCollider sphere1, Vector3 p2, float radius2)
        => IsHitSphereToSphere(sphere1.Transform.Position, sphere1.Radius, p2, radius2);

    public static bool IsHitSphereToSphere(Vector3 p1, float radius1, SphereCollider sphere2)
        => IsHitSphereToSphere(sphere2, p1, radius1);

    public static bool IsHitCapsuleToCapsule(CapsuleCollider capsule1, CapsuleCollider capsule2)
    {
        SetCapsuleBounds(capsule2, out var s2, out var e2);
        return IsHitCapsuleToCapsule(capsule1, s2, e2, capsule2.Radius);
    }

    public static bool IsHitCapsuleToCapsule(CapsuleCollider capsule1, Vector3 s2, Vector3 e2, float size2)
    {
        SetCapsuleBounds(capsule1, out var s1, out var e1);
        return IsHitCapsuleToCapsule(s1, e1, capsule1.Radius, s2, e2, size2);
    }

    public static bool IsHitCapsuleToCapsule(Vector3 s1, Vector3 e1, float size1, CapsuleCollider capsule2)
        => IsHitCapsuleToCapsule(capsule2, s1, e1, size1);

    public static bool IsHitCapsuleToSphere(CapsuleCollider capsule, SphereCollider sphere)
        => IsHitCapsuleToSphere(capsule, sphere.Transform.Position, sphere.Radius);

    /// <summary>
    /// A sphere is a capsule whose two ends are the same point, so the capsule test serves for it.
    /// </summary>
    public static bool IsHitCapsuleToSphere(CapsuleCollider capsule, Vector3 p, float radius)
        => IsHitCapsuleToCapsule(capsule, p, p, radius);

    public static bool IsHitCapsuleToSphere(Vector3 s1, Vector3 e1, float size1, SphereCollider sphere)
        => IsHitCapsuleToSphere(s1, e1, size1, sphere.Transform.Position, sphere.Radius);

    public static bool IsHitSphereToCapsule(SphereCollider sphere, CapsuleCollider capsule)
        => IsHitCapsuleToSphere(capsule, sphere);

    public static bool IsHitSphereToCapsule(SphereCollider sphere, Vector3 s2, Vector3 e2, float size2)
        => IsHitCapsuleToSphere(s2, e2, size2, sphere);

    /// <summary>
    /// Goes on through the capsule tests, where the collider is unpacked and p becomes both ends.
    /// </summary>
    public static bool IsHitSphereToCapsule(Vector3 p, float radius, CapsuleCollider capsule)
        => IsHitCapsuleToSphere(capsule, p, radius);
}
