namespace Vantrel;

/// <summary>
/// A rectangle of the user interface. Anchors are shares of the parent's rectangle, the rest is in canvas units.
/// Writing anchors or pivot leaves the other stored values. Size and position are computed when read.
/// </summary>
public sealed class UIRect : Transform
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchored, delta = new(100);
    float depth;
    Vector2 size;
    bool sizeIsOld = true;

    internal UIRect(SceneObject owner) : base(owner) { }

    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }
    /// <summary>What the size adds to the share that the anchors span.</summary>
    public Vector2 SizeDelta { get => delta; set => Change(ref delta, value); }

    /// <summary>From the anchors' reference point to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchored;
        set
        {
            if (anchored == value) return;
            anchored = value;
            MarkMoved();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(anchored, depth);
        set
        {
            if (anchored == value.AsVector2() && depth == value.Z) return;
            anchored = value.AsVector2();
            depth = value.Z;
            MarkMoved();
        }
    }

    /// <summary>Between this pivot and the parent's.</summary>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchored, depth);
        set => AnchoredPosition3D = new Vector3(value.AsVector2() - AnchorPoint, value.Z);
    }

    public Vector2 Size
    {
        get
        {
            if (sizeIsOld)
            {
                size = ParentSize * (anchorMax - anchorMin) + delta;
                sizeIsOld = false;
            }
            return size;
        }
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>Around the pivot, in local units.</summary>
    public Rect Rect => new(-pivot * Size, Size);

    public Vector2 OffsetMin
    {
        get => anchored - delta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    public Vector2 OffsetMax
    {
        get => anchored + delta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>Covers the parent, and stays as large as it.</summary>
    public void FillParent()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = Vector2.Zero;
        AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Sets the width (axis 0) or height (axis 1), whatever the anchors span.</summary>
    public void SetSize(int axis, float value)
    {
        var spanned = ParentSize * (anchorMax - anchorMin);
        SizeDelta = axis == 0 ? new Vector2(value - spanned.X, delta.Y) : new Vector2(delta.X, value - spanned.Y);
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(new Vector3(rect.XMin, rect.YMin, 0));
        corners[1] = ToWorld(new Vector3(rect.XMin, rect.YMax, 0));
        corners[2] = ToWorld(new Vector3(rect.XMax, rect.YMax, 0));
        corners[3] = ToWorld(new Vector3(rect.XMax, rect.YMin, 0));
    }

    Vector2 ParentSize => Parent is UIRect parent ? parent.Size : Vector2.Zero;

    Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not UIRect parent) return Vector2.Zero;
            var share = anchorMin + (anchorMax - anchorMin) * pivot;
            return parent.Size * (share - parent.pivot);
        }
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkRectOld();
        MarkMoved();
    }

    internal override void MarkRectOld()
    {
        // A rectangle below follows the size and the pivot of this one.
        if (!sizeIsOld)
        {
            sizeIsOld = true;
            TellRectChanged();
            Parent?.TellChildrenChanged();
        }
        base.MarkRectOld();
    }

    internal override void CopyTo(Transform other)
    {
        base.CopyTo(other);
        var rect = (UIRect)other;
        rect.anchorMin = anchorMin;
        rect.anchorMax = anchorMax;
        rect.pivot = pivot;
        rect.anchored = anchored;
        rect.delta = delta;
        rect.depth = depth;
    }
}
