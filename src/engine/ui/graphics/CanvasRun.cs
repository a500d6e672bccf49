namespace Vantrel.UI;

/// <summary>
/// Neighbours under one mask, or a canvas between them. Their meshes are built in the space of <see cref="Anchor"/>, so
/// that moving it (scrolling what a mask shows) rebuilds nothing.
/// </summary>
sealed class CanvasRun
{
    // How far back a graphic looks for a batch that it can join.
    const int Reach = 16;

    readonly List<CanvasBatch> batches = [];
    int used;

    public Transform Anchor { get; private set; } = null!;
    public RectMask? Mask { get; private set; }
    public Canvas? Canvas { get; private set; }

    public void Begin(Transform anchor, RectMask? mask, Canvas? canvas)
    {
        Anchor = anchor;
        Mask = mask;
        Canvas = canvas;
        used = 0;
    }

    public bool Suits(Transform anchor, RectMask? mask) =>
        Canvas is null && ReferenceEquals(Anchor, anchor) && ReferenceEquals(Mask, mask);

    /// <summary>Joins an earlier batch where nothing drawn since lies beneath the new piece.</summary>
    public void Add(in CanvasPiece piece)
    {
        for (var i = used - 1; i >= Math.Max(0, used - Reach); i--)
        {
            if (batches[i].Mixes(piece))
            {
                batches[i].Add(piece);
                return;
            }
            if (batches[i].Overlaps(piece.Bounds)) break;
        }
        if (used == batches.Count) batches.Add(new CanvasBatch());
        batches[used].Begin();
        batches[used++].Add(piece);
    }

    /// <summary>Lets go of what it held.</summary>
    public void Clear()
    {
        used = 0;
        Anchor = null!;
        Mask = null;
        End();
    }

    public void End()
    {
        for (var i = 0; i < used; i++) batches[i].End();
        for (var i = used; i < batches.Count; i++) batches[i].Clear();
    }

    public void Draw(DrawList list, ref DrawItem item)
    {
        if (used == 0) return;
        item.World = Anchor.LocalToWorld;
        item.Clip = Mask?.Measure();
        Rect? open = null;
        if (item.Clip is { } clip)
        {
            if (clip.Rect.Width <= 0 || clip.Rect.Height <= 0) return;
            open = Seen(clip);
        }
        for (var i = 0; i < used; i++) batches[i].Draw(list, ref item, open);
    }

    /// <summary>The upright rectangle around the open part in the anchor's space; none where that is flat.</summary>
    Rect? Seen(ClipArea clip)
    {
        if (!Matrix4x4.Invert(Anchor.LocalToWorld * clip.FromWorld, out var back)) return null;
        var box = new Bounds(new Vector3(clip.Rect.Center, 0), new Vector3(clip.Rect.Size / 2, 0)).Transform(back);
        return new Rect(box.Min.AsVector2(), box.Size.AsVector2());
    }
}
