/*
 * Intersects each pair of the authored colliders once per late update and keeps one visible mark
 * for each pair that touches. A mark comes from a stack of retired ones, or is copied from the
 * template when that stack is empty. TestCollider builds its shape in OnStart and moves it in
 * OnUpdate, so the shapes have to exist before the manager's first pass.
 */
using Tessary.Common.Collision;

namespace Tessary;

/// <summary>Tests every pair of shapes in every frame, and marks where they touch.</summary>
public sealed class CollisionTestManager : Component
{
    readonly record struct ContactInfo(TestCollider col1, TestCollider col2, Billboard hitMark);

    [Authored] TestCollider[] colliders = [];
    [Authored("copied for each contact")] Billboard hitMark;

    /// <summary>
    /// Holds one entry per touching pair. The collider with the lower index comes first, and
    /// GetEntry compares in that order only.
    /// </summary>
    readonly List<ContactInfo> hitMarks = [];
    readonly Stack<Billboard> freeHitMarks = [];

    protected override void OnLateUpdate() => UpdateCollision();

    void UpdateCollision()
    {
        // Starting behind i leaves out self-tests and mirrored pairs: three colliders give (0,1),
        // (0,2) and (1,2). For the last i the span is empty.
        for (var i = 0; i < colliders.Length; i++)
            foreach (var other in colliders.AsSpan(i + 1))
                if (colliders[i].Intersect(other.collision, out var point)) DrawHit(colliders[i], other, point);
                else RemoveHit(colliders[i], other);
    }

    void DrawHit(TestCollider col1, TestCollider col2, Vector3 hitPos)
    {
        var entry = GetEntry(col1, col2);
        if (entry < 0)
            hitMarks.Add(new(col1, col2,
                freeHitMarks.TryPop(out var free) ? free : SceneObject.Copy(hitMark, hitMark.Transform.Parent)));
        // A new contact was just appended, so its mark is the last one; a known contact keeps its
        // mark, which only moves.
        ApplyHitMark(hitMarks[entry < 0 ? ^1 : entry].hitMark, hitPos);
    }

    void RemoveHit(TestCollider col1, TestCollider col2)
    {
        var entry = GetEntry(col1, col2);
        if (entry < 0) return;
        hitMarks[entry].hitMark.Owner.Active = false;
        // Must come before RemoveAt, which shifts the later entries down to this index. The mark
        // is hidden while it waits, and ApplyHitMark shows it again.
        freeHitMarks.Push(hitMarks[entry].hitMark);
        hitMarks.RemoveAt(entry);
    }

    /// <returns>−1 for none.</returns>
    int GetEntry(TestCollider col1, TestCollider col2) =>
        hitMarks.FindIndex(contact => contact.col1 == col1 && contact.col2 == col2);

    static void ApplyHitMark(Billboard mark, Vector3 position)
    {
        mark.Owner.Active = true;
        mark.Transform.Position = position;
    }
}

/// <summary>A shape that follows its object, as large as it was at the start.</summary>
public sealed class TestCollider : Component
{
    public enum CollisionType { Sphere = 0, Capsule = 1, BBox = 2 }

    [Authored("a sphere and a box are as large as the object's scale")] CollisionType collisionType;
    [Authored("of a capsule")] float height = 2, radius = 0.5f;
    [Authored("of a capsule: 0 to 2 for x, y and z")] int direction = 1;
    [Authored("it swings that far to each side")] Vector3 swing;

    Vector3 home;

    public Collision collision { get; private set; }

    public bool Intersect(Collision targ, out Vector3 hitPos)
    {
        var hits = collision.Intersect(targ, out var info);
        hitPos = hits ? info.Position : Vector3.Zero;
        return hits;
    }

    public void UpdateShape()
    {
        // A scale of 3 gives a radius of 1.5. A sphere takes only X, and a capsule ignores the
        // scale.
        var half = Transform.LocalScale / 2;
        if (collision is SphereCollision sphere) sphere.SetParameter(half.X);
        if (collision is CapsuleCollision capsule) capsule.SetParameter(Vector3.Zero, height, radius, direction, 1);
        if (collision is BBoxCollision box) box.SetParameter(half.X, half.Y, half.Z);
        collision.UpdatePosition(Transform.Position);
    }

    protected override void OnStart()
    {
        home = Transform.LocalPosition;
        collision = collisionType switch
        {
            CollisionType.Sphere => new SphereCollision(),
            CollisionType.Capsule => new CapsuleCollision(),
            _ => new BBoxCollision(),
        };
        UpdateShape();
    }

    protected override void OnUpdate()
    {
        // The sine runs from −1 to 1, so a home of 5 and a swing of 2 move between 3 and 7. The
        // shape then takes the world position, which includes the parent's.
        Transform.LocalPosition = home + swing * MathF.Sin(Time.Now);
        collision.UpdatePosition(Transform.Position);
    }
}
