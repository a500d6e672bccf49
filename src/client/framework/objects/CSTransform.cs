/*
 * Shorthands that change one axis of a transform. Each reads the whole vector, replaces one
 * component and assigns the result, because the property hands out a copy of a value type. The
 * plain names work on Position, those with Local on LocalPosition, relative to the parent.
 */
namespace Tessary.Common;

public static class CSTransform
{
    /// <summary>To the parent's own placement.</summary>
    public static void Reset(this Transform target)
    {
        // FollowComponent calls this right after SetParent, so that the object takes on its new
        // parent's placement.
        target.LocalPosition = Vector3.Zero;
        target.LocalRotation = Quaternion.Identity;
        target.LocalScale = Vector3.One;
    }

    public static void SetX(this Transform target, float value) => target.Position = target.Position with { X = value };

    public static void SetY(this Transform target, float value) => target.Position = target.Position with { Y = value };

    public static void SetZ(this Transform target, float value) => target.Position = target.Position with { Z = value };

    /// <summary>
    /// Adds to the current height, unlike the setters: two calls with 1 raise the object by 2.
    /// </summary>
    public static void AddY(this Transform target, float value) => target.Position += new Vector3(0f, value, 0f);

    public static void SetLocalX(this Transform target, float value)
        => target.LocalPosition = target.LocalPosition with { X = value };

    public static void SetLocalY(this Transform target, float value)
        => target.LocalPosition = target.LocalPosition with { Y = value };

    public static void SetLocalZ(this Transform target, float value)
        => target.LocalPosition = target.LocalPosition with { Z = value };

    public static void SetScaleX(this Transform target, float value)
        => target.LocalScale = target.LocalScale with { X = value };
}
