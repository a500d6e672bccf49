using System.Numerics;
using Tessary.Common.Collision;
using Vantrel;

namespace Tessary;

/// <summary>Tests every pair of shapes in every frame, and marks where they touch.</summary>
public sealed class CollisionTestManager : Component
{
    [Authored] TestCollider[] colliders = [];
    [Authored("copied for each contact")] SceneObject hitMark;

    readonly Dictionary<(int, int), SceneObject> hitMarks = [];
    readonly Stack<SceneObject> freeHitMarks = [];

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < colliders.Length; i++)
            for (var j = i + 1; j < colliders.Length; j++)
                if (colliders[i].Intersect(colliders[j].collision, out var point)) DrawHit((i, j), point);
                else RemoveHit((i, j));
    }

    void DrawHit((int, int) pair, Vector3 hitPos)
    {
        if (!hitMarks.TryGetValue(pair, out var mark))
            hitMarks[pair] = mark = freeHitMarks.TryPop(out var free) ? free : hitMark.Copy(hitMark.Transform.Parent);
        (mark.Active, mark.Transform.Position) = (true, hitPos);
    }

    void RemoveHit((int, int) pair)
    {
        if (!hitMarks.Remove(pair, out var mark)) return;
        mark.Active = false;
        freeHitMarks.Push(mark);
    }
}

/// <summary>A shape that follows its object, as large as the object was at the start.</summary>
public sealed class TestCollider : Component
{
    public enum CollisionType { Sphere = 0, Capsule = 1, BBox = 2 }

    [Authored] CollisionType collisionType;
    [Authored("it swings that far to each side")] Vector3 swing;

    Vector3 home;

    public Collision collision { get; private set; }

    public bool Intersect(Collision targ, out Vector3 hitPos)
    {
        var hits = collision.Intersect(targ, out var info);
        hitPos = hits ? info.Position : Vector3.Zero;
        return hits;
    }

    protected override void OnStart()
    {
        (home, var half) = (Transform.LocalPosition, Transform.LocalScale / 2);
        var (sphere, capsule, box) = (new SphereCollision(), new CapsuleCollision(), new BBoxCollision());
        sphere.SetParameter(half.X);
        capsule.SetParameter(Vector3.Zero, half.Y * 2, half.X, 1, 1);
        box.SetParameter(half.X, half.Y, half.Z);
        collision = ((Collision[])[sphere, capsule, box])[(int)collisionType];
    }

    protected override void OnUpdate()
    {
        Transform.LocalPosition = home + swing * MathF.Sin(Time.Now);
        collision.UpdatePosition(Transform.Position);
    }
}
