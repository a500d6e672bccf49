/*
 * Measures and places widgets: sizes read and written through the owner's rectangle, a scroll list
 * fitted between marks, hit tests, and moves to a new parent. The IsInRect overloads and
 * ScreenPosToLocal end in TryGetLocal, which turns a screen point into the rectangle's local units
 * by way of the canvas above it. Without a canvas there is no answer, so hit tests fail and
 * ScreenPosToLocal gives zero.
 */
namespace Tessary.UI.Base;

public partial class UIBase
{
    public float Width
    {
        get => Owner.Rect.Width;
        set => Owner.Rect.SetSize(0, value);
    }

    public float Height
    {
        get => Owner.Rect.Height;
        set => Owner.Rect.SetSize(1, value);
    }

    public Vector2 GetSize() => Owner.Rect.Size;

    public void SetSize(int width, int height)
    {
        Width = width;
        Height = height;
    }

    /// <summary>Fits a list and its mask between marks above and below them.</summary>
    protected void SetScrollListSize(
        UIRect maskRect, UIRect scrollRect, UIRect maskTop, UIRect scrollTop, UIRect maskBootom, UIRect scrollBottom)
    {
        Fit(scrollRect, scrollTop, scrollBottom);
        Fit(maskRect, maskTop, maskBootom);
    }

    /// <summary>
    /// The marks' local Y positions are subtracted as they are, so both marks need the same parent
    /// space. Dividing by the scale makes up for a scaled rectangle: marks at 300 and -500 with
    /// scale 0.5 give 1600.
    /// </summary>
    static void Fit(UIRect rect, UIRect top, UIRect bottom) =>
        rect.SizeDelta = new Vector2(0, (top.LocalPosition.Y - bottom.LocalPosition.Y) / rect.LocalScale.Y);

    public bool IsInRect(Vector2 screenPos) => IsInRect(screenPos, this);

    public static bool IsInRect(Vector2 screenPos, Component comp) =>
        comp.Transform is UIRect rect && IsInRect(screenPos, rect);

    public static bool IsInRect(Vector2 screenPos, UIRect rect) =>
        TryGetLocal(rect, screenPos, out var point) && rect.Rect.Contains(point);

    /// <summary>Zero where the screen point doesn't meet the rectangle's plane.</summary>
    public static Vector2 ScreenPosToLocal(UIRect targTrans, Vector2 screenPos) =>
        TryGetLocal(targTrans, screenPos, out var point) ? point : Vector2.Zero;

    static bool TryGetLocal(UIRect place, Vector2 screenPos, out Vector2 point)
    {
        point = Vector2.Zero;
        var canvas = place.Owner.GetAbove<Canvas>();
        if (canvas == null) return false;
        if (canvas.Camera != null) return ScreenPoint.TryToLocal(place, screenPos, out point);
        // Without a camera the canvas lies over the whole screen.
        var screen = canvas.Root.Owner.Rect;
        // On a screen 1000 wide, x 250 is a share of 0.25; in a root rectangle that starts at -400
        // and is 800 wide, that is -200.
        var share = screenPos / new Vector2(Screen.Width, Screen.Height);
        var world = screen.ToWorld(new Vector3(screen.Rect.Min + share * screen.Size, 0));
        point = place.ToLocal(world).AsVector2();
        return true;
    }

    /// <summary>Keeps the place in the world, and on another canvas the place on that canvas.</summary>
    public static void SetParent(UIRect item, UIRect newParent)
    {
        var before = item.Owner.GetAbove<Canvas>();
        var after = newParent.Owner.GetAbove<Canvas>();
        item.SetParent(newParent, keepWorld: true);
        // An item at x 30 that leaves a canvas at 0 for one at 1000 goes to 1030.
        if (before != null && after != null && before != after)
            item.Position += after.Transform.Position - before.Transform.Position;
    }

    /// <summary>Nothing is its own ancestor.</summary>
    public static bool IsAncestor(Transform target, Transform transform) =>
        transform.Parent is { Exists: true } parent && parent.IsChildOf(target);
}
