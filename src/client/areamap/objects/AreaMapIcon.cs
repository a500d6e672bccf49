using Tessary.AreaMap;

namespace Tessary.Scene;

/// <summary>A dungeon's place on the map. It owns the dots of the path that leads to it.</summary>
public sealed class AreaMapIcon : AreaMapObjBase
{
    const float IconRadius = 0.25f, Clearance = 1.3f * IconRadius, DotSpacing = 0.15f, Percent = 0.01f;
    const float spriteScale = 0.3f;
    const int Division = 6;

    SceneObject[] dotList = [];

    /// <summary>In place of the path that led here so far.</summary>
    public SceneObject[] CreateConnectionDots(List<Vector3> points, SceneObject template, Transform root)
    {
        RemoveConnectionDots();
        dotList = [.. points.Select(point => template.Copy(point, template.Transform.Rotation, root))];
        ShowDots(true);
        return dotList;
    }

    public void RemoveConnectionDots()
    {
        foreach (var dot in dotList) Destroy(dot);
        dotList = [];
    }

    /// <summary>
    /// A whole path as one mesh: the sprite at each point, counted from the origin, in the root's space.
    /// </summary>
    public static Mesh BuildSprites(Vector3 pos, List<Vector3> points, Sprite sprite, Transform root)
    {
        var mesh = new Mesh();
        foreach (var point in points)
        {
            var place = root.ToLocal(point - pos);
            foreach (var corner in sprite.Mesh.Vertices)
                mesh.Add(corner with { Position = corner.Position * spriteScale + place });
            mesh.CloseQuad();
        }
        mesh.Changed();
        return mesh;
    }

    public void ShowDots(bool show)
    {
        foreach (var dot in dotList) dot.Active = show;
    }

    /// <summary>One after the other.</summary>
    public void ShowDots(float duration, bool show)
    {
        foreach (var (index, dot) in dotList.Index())
            Tweens.After(duration / (dotList.Length + 1) * (index + 1), () => dot.Active = show).OwnedBy(dot);
    }

    /// <summary>Evenly spaced along the curve and centred on it, clear of the icons at its ends.</summary>
    public static List<Vector3> MakeConnectionPoints(Vector3 start, Vector3 endPos, AnchorInfo[] anchors)
    {
        List<Vector3> dots = [];
        if (start == endPos) return dots;
        var curve = GetBezierPoints(endPos - start, anchors);
        var length = curve.Zip(curve.Skip(1), Vector3.Distance).Sum();
        var count = (int)MathF.Round((length - Clearance) / DotSpacing) - 1;
        var toGo = (length - (count - 1) * DotSpacing) / 2;
        foreach (var (from, to) in curve.Zip(curve.Skip(1)))
        {
            var piece = Vector3.Distance(from, to);
            for (; toGo <= piece && dots.Count < count; toGo += DotSpacing)
                dots.Add(start + Vector3.Lerp(from, to, toGo / piece));
            toGo -= piece;
        }
        return dots;
    }

    /// <summary>A smooth curve from the origin through the anchors to the end, as a line of short pieces.</summary>
    static List<Vector3> GetBezierPoints(Vector3 endPos, AnchorInfo[] anchors)
    {
        var side = new Vector3(-endPos.Z, 0, endPos.X);
        Vector3[] knots = [default, .. anchors.Select(a => (endPos * a.Point + side * a.Width) * Percent), endPos];
        List<Vector3> points = [default];
        for (var k = 0; k + 1 < knots.Length; k++)
        {
            var from = knots[k];
            var to = knots[k + 1];
            var (first, second) = (isFirst: k == 0, isLast: k + 2 == knots.Length) switch
            {
                (true, true) => (from, from),
                (true, false) => ((2 * from + 3 * to) / 5 - Handle(k + 1, from), to - Handle(k + 1, from)),
                (false, true) => (from + Handle(k, to), (2 * to + 3 * from) / 5 + Handle(k, to)),
                _ => (from + Handle(k, to), to - Handle(k + 1, from)),
            };
            for (var step = 1; step <= Division; step++)
            {
                var t = (float)step / Division;
                var u = 1 - t;
                points.Add(u * u * u * from + 3 * t * u * u * first + 3 * t * t * u * second + t * t * t * to);
            }
        }
        return points;

        Vector3 Handle(int knot, Vector3 neighbour)
        {
            var tangent = Vector3.Normalize(knots[knot + 1] - knots[knot - 1]);
            return tangent * Math.Abs(Vector3.Dot(knots[knot] - neighbour, tangent)) / 3;
        }
    }
}
