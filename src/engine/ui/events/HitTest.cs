/*
 * Walks the active canvases, casts a ray through each one's camera and keeps the touchable
 * graphics whose rectangle it meets, unless a mask or canvas group rules them out. The survivors
 * are sorted against drawing order, and EventSystem takes the first as the object under the
 * finger. Canvases are compared by camera, sorting and distance; position in the tree settles what
 * is left.
 */
namespace Vantrel.UI;

/// <summary>Finds the graphics under a screen point, seen through the cameras of their canvases.</summary>
static class HitTest
{
    /// <summary>Fills the list with what catches touches there, topmost first.</summary>
    public static void Collect(Vector2 position, List<UIHit> hits)
    {
        hits.Clear();
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            var canvas = Canvas.All[i];
            if (canvas.Camera is not { IsActiveAndEnabled: true } camera || camera.Target != null) continue;
            if (!camera.PixelRect.Contains(position) || !camera.Sees(canvas.Owner.Layer)) continue;
            var ray = camera.ScreenToRay(position);
            var graphics = canvas.Graphics;
            for (var j = 0; j < graphics.Count; j++)
                if (graphics[j].RaycastTarget && Catches(graphics[j], ray))
                    hits.Add(new UIHit(graphics[j].Owner, graphics[j]));
        }
        // The swapped arguments reverse the back-to-front order, so what is drawn last lands at
        // index 0.
        hits.Sort(static (a, b) => CompareDrawn(b.Graphic, a.Graphic));
    }

    static bool Catches(Graphic graphic, in Ray ray)
    {
        var place = graphic.Owner.Rect;
        if (!ScreenPoint.TryToLocal(place, ray, out var point) || !place.Rect.Contains(point)) return false;
        var scale = place.WorldScale;
        return scale.X != 0 && scale.Y != 0 && IsUnmasked(place, point) && CanvasGroup.BlocksRaycastsAt(place);
    }

    static bool IsUnmasked(UIRect place, Vector2 point)
    {
        var world = place.ToWorld(new Vector3(point, 0));
        // Starts at the parent, so a mask on the graphic's own object does not clip it.
        for (var at = place.Owner.Parent; at is not null; at = at.Parent)
            if (at.Get<RectMask>() is { IsActiveAndEnabled: true } mask && !mask.Contains(world)) return false;
        return true;
    }

    /// <summary>Positive when the first is drawn after the second and so lies above it.</summary>
    static int CompareDrawn(Graphic a, Graphic b)
    {
        // A nested canvas that shares its parent's sorter ties here, and the tree then decides.
        var order = ReferenceEquals(a.Canvas, b.Canvas) ? 0 : CompareDrawn(a.Canvas!, b.Canvas!);
        return order != 0 ? order : CompareInTree(a.Transform, b.Transform);
    }

    static int CompareDrawn(Canvas a, Canvas b)
    {
        var cameraA = a.Camera!;
        var cameraB = b.Camera!;
        var order = cameraA.Depth.CompareTo(cameraB.Depth);
        if (order != 0) return order;
        var sorterA = a.Sorter;
        var sorterB = b.Sorter;
        order = SortingLayers.RankOf(sorterA.SortingLayer).CompareTo(SortingLayers.RankOf(sorterB.SortingLayer));
        if (order == 0) order = sorterA.SortingOrder.CompareTo(sorterB.SortingOrder);
        // Swapped because the farther canvas is drawn first: with a at 50 and b at 100 the result
        // is positive, so a lies above.
        return order != 0 ? order : DistanceTo(b, cameraB).CompareTo(DistanceTo(a, cameraA));
    }

    static float DistanceTo(Canvas canvas, Camera camera) => camera.DistanceTo(canvas.Root.Transform.Position);

    internal static int CompareInTree(Transform a, Transform b)
    {
        var depthA = DepthOf(a);
        var depthB = DepthOf(b);
        var atA = a;
        var atB = b;
        for (var i = depthA; i > depthB; i--) atA = atA.Parent!;
        for (var i = depthB; i > depthA; i--) atB = atB.Parent!;
        // They meet here only if one contains the other; the deeper one lies above, so depths 2
        // and 3 give a negative result.
        if (ReferenceEquals(atA, atB)) return depthA.CompareTo(depthB);
        while (!ReferenceEquals(atA.Parent, atB.Parent))
        {
            atA = atA.Parent!;
            atB = atB.Parent!;
        }
        // Both now share a parent, or are both roots, so their sibling indexes can be compared.
        return atA.SiblingIndex.CompareTo(atB.SiblingIndex);
    }

    static int DepthOf(Transform at)
    {
        var depth = 0;
        for (; at.Parent is { } parent; at = parent) depth++;
        return depth;
    }
}
