/*
 * Sets the X of the active UIRect children so that they stand side by side in child order.
 * UpdateLayout picks the starting edge by alignment, and one of two loops steps on by each child's
 * scaled width. It has to be called again after widths or active states change.
 */
namespace Tessary.UI.Unit;

/// <summary>Lines up the active children when the screen asks for it.</summary>
public class UIHorzLayoutGroup : Component
{
    public enum Align { Left = 0, Right = 1, Center = 2 }

    [Authored] Align align;

    public void UpdateLayout()
    {
        switch (align)
        {
            case Align.Left:
                PlaceFrom(0);
                break;
            case Align.Right:
                PlaceBackFrom(Owner.Rect.Width / 2);
                break;
            case Align.Center:
                PlaceFrom(-MeasureAll() / 2);
                break;
        }
    }

    /// <summary>
    /// Takes x as the left edge of the first child and sets middles, so pivots are expected at 0.5.
    /// When centred, a label 100 wide whose text fills 40 moves the edge on by only 40, as
    /// MeasureAll counted it.
    /// </summary>
    void PlaceFrom(float x)
    {
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.Children[i] is not UIRect { Owner.Active: true } child) continue;
            MoveTo(child, x + WidthOf(child) / 2);
            x += align == Align.Center ? ContentWidthOf(child) : WidthOf(child);
        }
    }

    void PlaceBackFrom(float x)
    {
        // Backwards, so that the last child ends at the edge: from 100, widths of 30 and 50 land
        // at 35 and 75.
        for (var i = Transform.ChildCount - 1; i >= 0; i--)
        {
            if (Transform.Children[i] is not UIRect { Owner.Active: true } child) continue;
            MoveTo(child, x - WidthOf(child) / 2);
            x -= WidthOf(child);
        }
    }

    float MeasureAll()
    {
        var total = 0f;
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.Children[i] is UIRect { Owner.Active: true } child) total += ContentWidthOf(child);
        return total;
    }

    static float WidthOf(UIRect child) => child.Width * child.LocalScale.X;

    /// <summary>Texts take as much room as they fill.</summary>
    static float ContentWidthOf(UIRect child) =>
        child.Owner.Get<Label>() is { } label ? label.MeasuredWidth * child.LocalScale.X : WidthOf(child);

    static void MoveTo(UIRect child, float x) => child.AnchoredPosition = child.AnchoredPosition with { X = x };
}
