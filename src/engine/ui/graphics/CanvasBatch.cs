/*
 * Merges graphics that share material, texture and alpha into one mesh, in the space of their run.
 * A round goes Begin, Add for each piece, then End, which compares the new list with that of the
 * round before and fills the mesh again only where they differ. Draw then adds at most one item,
 * an index range of that mesh narrowed at both ends to what a mask leaves open.
 */
using System.Runtime.InteropServices;

namespace Vantrel.UI;

/// <summary>Graphics that are drawn with one call. The mesh stays while the same ones come again unchanged.</summary>
sealed class CanvasBatch
{
    readonly Mesh mesh = new();
    /// <summary>
    /// Begin swaps these two, and End empties the older one after comparing.
    /// </summary>
    List<CanvasPiece> pieces = [], before = [];
    Vector2 min, max;

    /// <summary>
    /// The first piece speaks for the rest, as the run tests each later one here. Needs a piece,
    /// which the run adds right after Begin.
    /// </summary>
    public bool Mixes(in CanvasPiece piece) => CollectionsMarshal.AsSpan(pieces)[0].MixesWith(piece);

    public bool Overlaps(Rect area)
    {
        if (area.XMin >= max.X || area.YMin >= max.Y || area.XMax <= min.X || area.YMax <= min.Y) return false;
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(pieces))
            if (piece.Bounds.Overlaps(area)) return true;
        return false;
    }

    public void Begin()
    {
        (before, pieces) = (pieces, before);
        pieces.Clear();
        min = new Vector2(float.MaxValue);
        max = new Vector2(float.MinValue);
    }

    public void Add(in CanvasPiece piece)
    {
        pieces.Add(piece);
        min = Vector2.Min(min, piece.Bounds.Min);
        max = Vector2.Max(max, piece.Bounds.Max);
    }

    public void End()
    {
        var now = CollectionsMarshal.AsSpan(pieces);
        var old = CollectionsMarshal.AsSpan(before);
        var same = now.Length == old.Length;
        for (var i = 0; i < now.Length && same; i++)
        {
            same = now[i].LooksLike(old[i]);
            // Without a refill the new pieces still need their places in the old mesh. Material,
            // texture and alpha aren't compared, since Draw reads them from the pieces.
            now[i].FirstIndex = old[i].FirstIndex;
        }
        if (!same) Fill(now);
        before.Clear();
    }

    /// <summary>Lets go of what it held.</summary>
    public void Clear()
    {
        pieces.Clear();
        mesh.Clear();
    }

    void Fill(Span<CanvasPiece> all)
    {
        mesh.Clear();
        foreach (ref var piece in all)
        {
            piece.FirstIndex = mesh.IndexCount;
            var first = mesh.VertexCount;
            foreach (ref readonly var vertex in piece.Graphic.Mesh.Vertices)
            {
                var placed = vertex;
                placed.Position = Vector3.Transform(vertex.Position, piece.Place);
                mesh.Add(placed);
            }
            var indices = piece.Graphic.Mesh.Indices;
            // Indices count from the graphic's own first vertex, so they are shifted by the
            // vertices already merged.
            for (var i = 0; i + 2 < indices.Length; i += 3)
                mesh.AddTriangle(first + indices[i], first + indices[i + 1], first + indices[i + 2]);
        }
        mesh.Changed();
    }

    /// <param name="open">What the mask leaves open, in the space of the run.</param>
    public void Draw(DrawList list, ref DrawItem item, Rect? open)
    {
        var first = 0;
        var last = pieces.Count - 1;
        var all = CollectionsMarshal.AsSpan(pieces);
        if (open is { } area)
        {
            while (first <= last && !all[first].Bounds.Overlaps(area)) first++;
            while (last > first && !all[last].Bounds.Overlaps(area)) last--;
            if (first > last) return;
        }
        ref readonly var piece = ref all[first];
        item.Mesh = mesh;
        item.FirstIndex = piece.FirstIndex;
        // The range ends where the next piece begins. With pieces at 0, 6 and 12 and only the
        // middle one open, it is 6 to 12.
        item.IndexCount = (last + 1 < all.Length ? all[last + 1].FirstIndex : mesh.IndexCount) - piece.FirstIndex;
        item.Material = piece.Material;
        item.Texture = piece.Texture;
        item.Tint = Color.White.WithAlpha(piece.Alpha);
        item.Hides = piece.Hides;
        list.Add(item);
    }
}
