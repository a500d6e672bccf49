namespace Tessary.Battle.Unit;

/// <summary>
/// A smooth way over the ground through given points, in scene units, and how far along it a unit is.
/// </summary>
public sealed class UnitPath
{
    const int LengthSamples = 5;
    const int PathSamples = 4;

    /// <summary>Keeps the first bend from swinging out.</summary>
    const float FirstTangent = 0.9f;

    /// <summary>A point, the direction in which the way passes it, and the length of the way to the next.</summary>
    record struct Node(Vector2 Point, Vector2 Tangent = default, float Length = 0);

    readonly List<Node> moveNodes = [];
    readonly List<Vector2> movePath = [];
    int movePathIdx;
    float movePathSpan;

    /// <summary>With one point only, there is nothing to bend.</summary>
    public bool IsStraight => moveNodes.Count <= 2;

    public Vector2 Goal => moveNodes[^1].Point;

    /// <param name="points">Pairs of x and depth, in thousandths.</param>
    public void InitMovePath(ReadOnlySpan<int> points)
    {
        moveNodes.Clear();
        moveNodes.Add(default);
        for (var i = 0; i + 1 < points.Length; i += 2)
            moveNodes.Add(new Node(new Vector2(points[i], points[i + 1]) / IntVector.Coefficient));
    }

    public void Start(Vector2 from)
    {
        moveNodes[0] = new Node(from);
        if (IsStraight) return;
        GetBezierPoints();
        CurveToPath();
        movePathIdx = 0;
        movePathSpan = 0;
    }

    /// <summary>Goes on by a distance; true at the end of the way.</summary>
    public bool Advance(float distance, out Vector2 place)
    {
        movePathSpan += distance;
        for (; movePathIdx < movePath.Count - 1; movePathIdx++)
        {
            var from = movePath[movePathIdx];
            var to = movePath[movePathIdx + 1];
            var length = Vector2.Distance(from, to);
            if (movePathSpan < length)
            {
                place = Vector2.Lerp(from, to, movePathSpan / length);
                return false;
            }
            movePathSpan -= length;
        }
        place = movePath[^1];
        return true;
    }

    void GetBezierPoints()
    {
        var last = moveNodes.Count - 1;
        for (var i = 0; i <= last; i++)
        {
            var point = moveNodes[i].Point;
            var next = moveNodes[Math.Min(i + 1, last)].Point;
            var across = next - moveNodes[Math.Max(i - 1, 0)].Point;
            var tangent = across == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(across);
            moveNodes[i] = new Node(point, tangent, Vector2.Distance(point, next));
        }
        for (var i = 0; i < last; i++)
        {
            var length = 0f;
            for (var j = 0f; j < LengthSamples; j++)
                length += Vector2.Distance(EvaluateCurve(i, j / LengthSamples),
                    EvaluateCurve(i, (j + 1) / LengthSamples));
            moveNodes[i] = moveNodes[i] with { Length = i == 0 ? length * FirstTangent : length };
        }
    }

    /// <summary>The Hermite curve from a node to the next.</summary>
    Vector2 EvaluateCurve(int node, float u)
    {
        var from = moveNodes[node];
        var to = moveNodes[node + 1];
        var u2 = u * u;
        var u3 = u * u * u;
        return (2 * u3 - 3 * u2 + 1) * from.Point + (3 * u2 - 2 * u3) * to.Point
            + ((u3 - 2 * u2 + u) * from.Tangent + (u3 - u2) * to.Tangent) * from.Length;
    }

    void CurveToPath()
    {
        movePath.Clear();
        movePath.Add(moveNodes[0].Point);
        for (var i = 0; i < moveNodes.Count - 1; i++)
        {
            for (var j = 1f; j <= PathSamples; j++)
                movePath.Add(EvaluateCurve(i, j / PathSamples));
        }
    }
}
