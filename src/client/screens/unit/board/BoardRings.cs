namespace Tessary.UI.Unit;

/// <summary>
/// Where the pieces of every ability board lie, and what its background calls the things between them.
/// </summary>
public static class BoardRings
{
    /// <summary>Its pieces are numbered clockwise from the top.</summary>
    /// <param name="CircleNo">From 1, outwards.</param>
    /// <param name="LimitBreakLv">With which it opens.</param>
    public sealed record Ring(int CircleNo, int Head, int Count, int LimitBreakLv)
    {
        public int Tail => Head + Count - 1;

        public Vector2 PlaceOf(int pieceNo, float radius)
        {
            if (this == Special) return SpecialPiecePositions[pieceNo - Head];
            var (sin, cos) = MathF.SinCos(MathF.Tau * (pieceNo - Head) / Count);
            return new Vector2(sin, cos) * radius;
        }
    }

    static readonly Vector2[] SpecialPiecePositions = [new(780, 780), new(780, -780), new(-780, -780), new(-780, 780)];

    static readonly Ring[] rings =
    [
        new(1, 1, 8, 1), new(2, 9, 12, 1), new(3, 21, 12, 1), new(4, 101, 12, 2), new(5, 113, 12, 2),
        new(6, 201, 24, 3), new(7, 301, 24, 4), new(8, 401, 4, 5),
    ];

    /// <summary>The four corners, unseen until the last limit break.</summary>
    public static Ring Special => rings[^1];

    public static IEnumerable<int> SpecialPieceNOs => Enumerable.Range(Special.Head, Special.Count);

    /// <summary>Null for a number that no ring has.</summary>
    public static Ring? PieceNOToCircle(int pieceNo) =>
        Array.Find(rings, ring => pieceNo >= ring.Head && pieceNo <= ring.Tail);

    /// <summary>The lower number comes first, but in the line that closes a ring. 0 is the centre.</summary>
    /// <param name="isReverse">It points from the second piece to the first.</param>
    public static string LineName(int srcPieceNo, int dstPieceNo, out bool isReverse)
    {
        var first = Math.Min(srcPieceNo, dstPieceNo);
        var second = Math.Max(srcPieceNo, dstPieceNo);
        if (IsHeadTailPieceNo(first, second)) (first, second) = (second, first);
        isReverse = first != srcPieceNo;
        return $"line{first:D3}_{second:D3}";
    }

    public static string BlinkName(int pieceNo) => $"open_eff{pieceNo:D3}";

    static bool IsHeadTailPieceNo(int first, int second) =>
        PieceNOToCircle(first) is { } ring && ring != Special && (ring.Head, ring.Tail) == (first, second);
}
