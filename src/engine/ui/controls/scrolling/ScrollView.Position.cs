namespace Vantrel.UI;

public partial class ScrollView
{
    /// <summary>
    /// 0 shows the left and bottom ends, 1 the right and top ends. Writing moves the content at once, beyond the ends
    /// too.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    public float HorizontalPosition
    {
        get
        {
            var (view, content) = Measure();
            var room = content.Width - view.Width;
            return room == 0 ? 0 : (view.XMin - content.XMin) / room;
        }
        set
        {
            var (view, content) = Measure();
            Shift(new Vector2(view.XMin - content.XMin - value * (content.Width - view.Width), 0));
        }
    }

    public float VerticalPosition
    {
        get
        {
            var (view, content) = Measure();
            var room = content.Height - view.Height;
            return room == 0 ? 1 : (view.YMin - content.YMin) / room;
        }
        set
        {
            var (view, content) = Measure();
            Shift(new Vector2(0, view.YMin - content.YMin - value * (content.Height - view.Height)));
        }
    }

    UIRect View => Viewport != null ? Viewport : Owner.Rect;

    /// <summary>The window and the content, both in the units of the content's parent.</summary>
    (Rect View, Rect Content) Measure()
    {
        if (Content == null) return default;
        var view = View.Rect;
        if (Content.Parent is { } parent && !ReferenceEquals(parent, View))
        {
            var min = parent.ToLocal(View.ToWorld(new Vector3(view.Min, 0))).AsVector2();
            var max = parent.ToLocal(View.ToWorld(new Vector3(view.Max, 0))).AsVector2();
            view = new Rect(min, max - min);
        }
        var scale = Content.LocalScale.AsVector2();
        var rect = Content.Rect;
        return (view, new Rect(Content.LocalPosition.AsVector2() + rect.Min * scale, rect.Size * scale));
    }

    /// <summary>How far the content would be beyond its ends. Short content rests by its pivot.</summary>
    Vector2 ExcessAt(Vector2 anchored)
    {
        var (view, content) = Measure();
        var min = content.Min + anchored - Content!.AnchoredPosition;
        return new Vector2(
            Horizontal ? Excess(view.XMin, view.Width, min.X, content.Width, Content.Pivot.X) : 0,
            Vertical ? Excess(view.YMin, view.Height, min.Y, content.Height, Content.Pivot.Y) : 0);
    }

    static float Excess(float viewMin, float view, float min, float length, float pivot)
    {
        var room = length - view;
        var excess = room <= 0 ? min - viewMin + room * pivot : min - Math.Clamp(min, viewMin - room, viewMin);
        // Far down a long list, positions are no finer than this.
        return MathF.Abs(excess) < 0.05f ? 0 : excess;
    }

    /// <summary>Only along the axes that scroll.</summary>
    void MoveTo(Vector2 anchored)
    {
        var now = Content!.AnchoredPosition;
        Content.AnchoredPosition = new Vector2(Horizontal ? anchored.X : now.X, Vertical ? anchored.Y : now.Y);
    }

    void Shift(Vector2 way)
    {
        if (Content != null) Content.AnchoredPosition += way;
    }
}
