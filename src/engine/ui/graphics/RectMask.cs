namespace Vantrel.UI;

/// <summary>Cuts everything below it to its rectangle, together with the masks above.</summary>
public sealed class RectMask : Component
{
    readonly ClipArea area = new();

    /// <summary>Whether this mask lets the point through; the masks above have their own say.</summary>
    public bool Contains(Vector3 worldPoint) => Owner.Rect.Rect.Contains(Transform.ToLocal(worldPoint).AsVector2());

    /// <summary>What all masks from here up leave open, in this one's units.</summary>
    internal ClipArea Measure()
    {
        var open = Owner.Rect.Rect;
        for (var at = Owner.Parent; at is not null; at = at.Parent)
            if (at.Get<RectMask>() is { IsActiveAndEnabled: true } outer)
                open = open.Intersect(outer.SeenFrom(Transform));
        area.Rect = open;
        area.FromWorld = Transform.WorldToLocal;
        return area;
    }

    /// <summary>The upright rectangle around this one in another's units.</summary>
    Rect SeenFrom(Transform other)
    {
        var rect = Owner.Rect.Rect;
        var box = new Bounds(new Vector3(rect.Center, 0), new Vector3(rect.Size / 2, 0))
            .Transform(Transform.LocalToWorld * other.WorldToLocal);
        return new Rect(box.Min.AsVector2(), box.Size.AsVector2());
    }

    protected internal override void OnEnabled() => Canvas.TreeChanged(Owner);

    protected internal override void OnDisabled() => Canvas.TreeChanged(Owner);
}
