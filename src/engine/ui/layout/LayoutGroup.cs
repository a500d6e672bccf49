/*
 * Sizes the active children and sets them in a row or column inside the padding. Changes only mark
 * the group; when LayoutHost calls Arrange, it collects the children, sizes them and hands over to
 * Place. Measure works out the preferred size from the same list and the same WantedSize, so an
 * outer layout can ask without moving anything.
 */
namespace Vantrel.UI;

/// <summary>Lines up its active children.</summary>
public class LayoutGroup : LayoutHost, IPreferredSize
{
    /// <summary>
    /// Refilled by Arrange and by each reading of a preferred size, so neither may happen while it
    /// is walked.
    /// </summary>
    readonly List<UIRect> items = [];
    LayoutDirection direction;
    float spacing;
    Vector4 padding;
    Vector2 alignment = new(0, 1), told;
    bool fitChildren, fillAcross;

    [Authored]
    public LayoutDirection Direction { get => direction; set => Change(ref direction, value); }

    [Authored("between neighbours")]
    public float Spacing { get => spacing; set => Change(ref spacing, value); }

    [Authored("left, bottom, right, top")]
    public Vector4 Padding { get => padding; set => Change(ref padding, value); }

    [Authored("where spare room leaves the children: 0,0 bottom left to 1,1 top right")]
    public Vector2 Alignment { get => alignment; set => Change(ref alignment, value); }

    [Authored("gives the children the sizes they prefer, such as their texts'")]
    public bool FitChildren { get => fitChildren; set => Change(ref fitChildren, value); }

    [Authored("makes the children as broad as the group, across its direction")]
    public bool FillAcross { get => fillAcross; set => Change(ref fillAcross, value); }

    public float PreferredWidth => Measure(0);

    public float PreferredHeight => Measure(1);

    int Along => direction == LayoutDirection.Horizontal ? 0 : 1;

    protected override void Arrange()
    {
        CollectItems();
        var inner = Owner.Rect.Rect;
        inner = new Rect(inner.Min + new Vector2(padding.X, padding.Y),
            inner.Size - new Vector2(padding.X + padding.Z, padding.Y + padding.W));
        for (var axis = 0; axis < 2; axis++)
            foreach (var item in items)
                item.SetSize(axis, fillAcross && axis != Along ? inner.Size[axis] : WantedSize(item, axis));
        Place(inner);
        var preferred = new Vector2(PreferredWidth, PreferredHeight);
        // Only a changed size is reported; otherwise hosts that react to each other would keep
        // marking each other round after round.
        if (preferred == told) return;
        told = preferred;
        TellOthers();
    }

    void Place(Rect inner)
    {
        var length = Length(static (item, axis) => item.Size[axis]);
        var spare = inner.Size[Along] - length;
        // Spare room of 20 with alignment 0.5 starts a row 10 right of the left edge, or a column
        // 10 below the top, since columns run downwards. Children that don't fit make it negative
        // and stick out.
        var at = Along == 0 ? inner.XMin + spare * alignment.X : inner.YMax - spare * (1 - alignment.Y);
        foreach (var item in items)
        {
            // Aligned on both axes, each child by itself; the branch below replaces the value
            // along the direction.
            var min = inner.Min + (inner.Size - item.Size) * alignment;
            if (Along == 0)
            {
                min.X = at;
                at += item.Width + spacing;
            }
            else
            {
                min.Y = at - item.Height;
                at = min.Y - spacing;
            }
            item.LocalPosition = new Vector3(min + item.Size * item.Pivot, item.LocalPosition.Z);
        }
    }

    float Measure(int axis)
    {
        CollectItems();
        var edges = axis == 0 ? padding.X + padding.Z : padding.Y + padding.W;
        // Along the direction sizes add up; across it the broadest child counts.
        if (axis == Along) return edges + Length(WantedSize);
        var broadest = 0f;
        foreach (var item in items) broadest = MathF.Max(broadest, WantedSize(item, axis));
        return edges + broadest;
    }

    float Length(Func<UIRect, int, float> sizeOf)
    {
        // Three children have two gaps; without the Max an empty group would count minus one.
        var length = spacing * Math.Max(0, items.Count - 1);
        foreach (var item in items) length += sizeOf(item, Along);
        return length;
    }

    float WantedSize(UIRect item, int axis)
    {
        var element = item.Owner.Get<LayoutElement>();
        var least = element is null ? 0 : axis == 0 ? element.MinWidth : element.MinHeight;
        // Without a size by content, a minimum replaces the current size even if smaller: 40 turns
        // a width of 100 into 40.
        if (!fitChildren) return least > 0 ? least : item.Size[axis];
        if (item.Owner.Get<IPreferredSize>() is { } content)
            return MathF.Max(least, axis == 0 ? content.PreferredWidth : content.PreferredHeight);
        return least > 0 ? least : item.Size[axis];
    }

    void CollectItems()
    {
        items.Clear();
        // A child without a LayoutElement counts too, since null passes the last pattern.
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.Children[i] is UIRect { Owner.Active: true } item
                && item.Owner.Get<LayoutElement>() is not { IsIgnored: true })
                items.Add(item);
    }

    protected internal override void OnChildrenChanged() => MarkOld();

    void Change<T>(ref T field, T value)
    {
        field = value;
        MarkOld();
    }
}

public enum LayoutDirection
{
    /// <summary>From left to right.</summary>
    Horizontal,
    /// <summary>From top to bottom.</summary>
    Vertical,
}
