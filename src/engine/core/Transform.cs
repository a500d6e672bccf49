/*
 * Stores position, rotation and scale below the parent and computes world values from them on
 * demand. A changed local value marks this matrix and those below as old; reading LocalToWorld
 * renews it, along with the parents it needs. So below an old matrix there are only old ones,
 * which MarkMoved relies on. The world setters convert to local values and go through the same
 * path.
 */
namespace Vantrel;

/// <summary>
/// Placement below a parent. Left-handed, y up; Euler angles in degrees, applied z, x, y. World values are computed
/// when read.
/// </summary>
public partial class Transform : EngineObject
{
    readonly List<Transform> children = [];
    Vector3 position, scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;
    Matrix4x4 world, inverse;
    bool worldIsOld = true, inverseIsOld = true;

    internal Transform(SceneObject owner) => Owner = owner;

    public SceneObject Owner { get; }

    public override string Name { get => Owner.Name; set => Owner.Name = value; }

    public Transform? Parent { get; private set; }

    /// <summary>In drawing and lookup order. Walk a copy where the calls inside re-parent or destroy.</summary>
    public IReadOnlyList<Transform> Children => children;

    public int ChildCount => children.Count;

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(rotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            MarkMoved();
        }
    }

    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            if (worldIsOld)
            {
                // Row vectors: scale, then rotation, translation and the parent's matrix. A local
                // x of 1 below an unturned parent at x 5 with scale 2 lands at 5 + 2 = 7.
                // LocalPosition is read as the property, since UIRect computes it from anchors.
                world = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
                world.Translation = LocalPosition;
                if (Parent is not null) world *= Parent.LocalToWorld;
                worldIsOld = false;
                inverseIsOld = true;
            }
            return ref world;
        }
    }

    /// <summary>A scale of 0 on an axis gives 0 there instead of failing.</summary>
    public ref readonly Matrix4x4 WorldToLocal
    {
        get
        {
            // Must come first: renewing the world matrix is what marks the inverse as old.
            ref readonly var matrix = ref LocalToWorld;
            if (inverseIsOld)
            {
                if (!Matrix4x4.Invert(matrix, out inverse)) inverse = Angles.InvertFlat(matrix);
                inverseIsOld = false;
            }
            return ref inverse;
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, Parent.WorldToLocal);
    }

    public Quaternion Rotation
    {
        // Quaternions multiply the other way round from the matrices: the right one turns first.
        // Normalizing keeps rounding errors from growing down a deep tree.
        get => Parent is null ? rotation
            : rotation.IsIdentity ? Parent.Rotation
            : Quaternion.Normalize(Parent.Rotation * Parent.Mirror(rotation));
        // Mirror only flips signs, so applying it again undoes it; that makes this the inverse of
        // the getter.
        set => LocalRotation = Parent is null
            ? value
            : Parent.Mirror(Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value));
    }

    public Vector3 EulerAngles
    {
        get => Angles.FromRotation(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>Lengths of the world axes, with the signs of the scales above.</summary>
    public Vector3 WorldScale => Parent is null ? scale : scale * Parent.WorldScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, LocalToWorld);

    public Vector3 ToLocal(Vector3 worldPoint) => Vector3.Transform(worldPoint, WorldToLocal);

    public void LookAt(Vector3 target, Vector3? up = null) =>
        Rotation = Angles.Look(target - Position, up ?? Vector3.UnitY);

    /// <summary>Below a mirrored transform everything turns the other way.</summary>
    Quaternion Mirror(Quaternion turn)
    {
        var scale = WorldScale;
        if (scale is { X: >= 0, Y: >= 0, Z: >= 0 }) return turn;
        // CopySign gives 1 for a scale of 0, where a sign of 0 would wipe out parts of the turn.
        // For a scale of (-1, 1, 1), x stays while y and z change sign.
        var x = MathF.CopySign(1, scale.X);
        var y = MathF.CopySign(1, scale.Y);
        var z = MathF.CopySign(1, scale.Z);
        return new(y * z * turn.X, x * z * turn.Y, x * y * turn.Z, turn.W);
    }

    /// <summary>Marks this and everything below; stops where it is marked already.</summary>
    protected void MarkMoved()
    {
        // Old here means old below too. It also means that OnMoved comes once for several changes,
        // until LocalToWorld is read again.
        if (worldIsOld) return;
        worldIsOld = true;
        TellMoved();
        foreach (var child in children) child.MarkMoved();
    }

    internal virtual void CopyTo(Transform other)
    {
        // Writes the fields without marking or telling, so a matrix that the other has computed
        // already would stay as it was.
        other.position = position;
        other.rotation = rotation;
        other.scale = scale;
    }

    /// <summary>
    /// A transform doesn't go alone: destroying it destroys its object.
    /// </summary>
    protected override void DestroySelf() => Destroy(Owner);
}
