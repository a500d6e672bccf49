/*
 * Turns the object tree below a canvas into an ordered list of runs and draws them. Collect walks
 * the tree depth first, handing each branch its anchor, matrix, mask and alpha by value, and
 * appends each visible graphic to the last run or opens a new one where anchor or mask changes.
 * Runs stay in the list between rounds and only the first "used" of them count, so a run at the
 * same position can keep its meshes. Draw relies on what the last Collect left.
 */
namespace Vantrel.UI;

/// <summary>What stands on one canvas, in drawing order.</summary>
sealed class CanvasContents(Canvas canvas)
{
    /// <summary>
    /// Stands in as the bounds of a piece that leaves the plane by more than 0.01. It overlaps any
    /// ordinary rectangle, so later graphics don't slip into a batch beneath it and no mask trims
    /// it away.
    /// </summary>
    static readonly Rect everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    readonly List<CanvasRun> runs = [];
    int used;

    /// <summary>What holds for a branch of the tree.</summary>
    struct Branch
    {
        public Transform Anchor;
        /// <summary>From the object to the anchor.</summary>
        public Matrix4x4 Place;
        public RectMask? Mask;
        public float Alpha;
    }

    public List<Graphic> Graphics { get; } = [];

    public bool HasDestroyed
    {
        get
        {
            foreach (var graphic in Graphics)
                if (graphic.IsDestroyed) return true;
            return false;
        }
    }

    public void Collect()
    {
        Graphics.Clear();
        used = 0;
        // Masks and groups above the canvas still count; those on the canvas object itself are met
        // by Walk.
        var above = canvas.Transform.Parent;
        var branch = new Branch
        {
            Anchor = canvas.Transform,
            Place = Matrix4x4.Identity,
            Mask = FindMask(above?.Owner),
            Alpha = above is null ? 1 : CanvasGroup.AlphaAt(above),
        };
        Walk(canvas.Owner, branch);
        // End compares and fills the batches only once all pieces are in. Runs left over from a
        // longer round are emptied, but stay for reuse.
        for (var i = 0; i < used; i++) runs[i].End();
        for (var i = used; i < runs.Count; i++) runs[i].Clear();
    }

    void Walk(SceneObject owner, Branch branch)
    {
        // The branch is a copy, so this reaches the object and what is below it, not its siblings.
        // A group of 0.5 inside one of 0.5 gives 0.25, or 0.5 if it ignores its parents.
        if (owner.Get<CanvasGroup>() is { Enabled: true } group)
            branch.Alpha = group.Alpha * (group.IgnoreParentGroups ? 1 : branch.Alpha);
        RectMask? mask = null;
        var components = owner.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsActiveAndEnabled || component.IsDestroyed) continue;
            // Graphics beside a mask on the same object keep the outer mask; the new one holds for
            // the children only.
            if (component is Graphic graphic) TryAdd(graphic, branch);
            else if (component is RectMask found) mask = found;
        }
        var children = owner.Transform.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.Owner.ActiveInHierarchy) continue;
            var below = branch;
            // The child's own matrix comes first, then the way from its parent to the anchor.
            if (mask is null) below.Place = LocalMatrix(child) * branch.Place;
            else
            {
                // A lone child is what scrolls.
                var isAlone = children.Count == 1;
                // Replacing the outer mask loses nothing, as the inner one takes in those above
                // when it is measured.
                below.Mask = mask;
                below.Anchor = isAlone ? child : owner.Transform;
                below.Place = isAlone ? Matrix4x4.Identity : LocalMatrix(child);
            }
            // A nested canvas takes a run of its own, which no graphic can join, so what follows
            // it in the tree is also drawn after it. One that is switched off hides its whole
            // branch.
            if (child.Owner.Get<Canvas>() is not { } inner) Walk(child.Owner, below);
            else if (inner.IsActiveAndEnabled) NextRun().Begin(child, null, inner);
        }
    }

    void TryAdd(Graphic graphic, in Branch branch)
    {
        // Listed before the test for visibility, so Graphics also holds those that are faded out,
        // empty or failing.
        Graphics.Add(graphic);
        try
        {
            Add(graphic, branch);
        }
        catch (Exception fault)
        {
            Log.Error($"{graphic.GetType().Name} on {graphic.Owner.Path}", fault);
        }
    }

    void Add(Graphic graphic, in Branch branch)
    {
        // Reading the place is what makes the next move be told.
        _ = graphic.Transform.LocalToWorld;
        var alpha = graphic.IgnoresGroupAlpha ? 1 : branch.Alpha;
        var mesh = graphic.Mesh;
        if (alpha <= 0 || mesh.IndexCount == 0 || IsClear(graphic)) return;
        if (used == 0 || !runs[used - 1].Suits(branch.Anchor, branch.Mask))
            NextRun().Begin(branch.Anchor, branch.Mask, null);
        runs[used - 1].Add(new CanvasPiece
        {
            Graphic = graphic,
            MeshVersion = mesh.Version,
            Place = branch.Place,
            Bounds = SpaceOf(mesh.Bounds.Transform(branch.Place)),
            Material = graphic.MaterialForDrawing,
            Texture = graphic.MainTexture,
            Alpha = alpha,
        });
    }

    /// <summary>Veils and touch areas wait unseen over whole screens. Other shaders may draw at alpha 0.</summary>
    static bool IsClear(Graphic graphic) =>
        graphic is Image or RawImage && graphic.Color.A <= 0 && graphic.MaterialForDrawing.Shader == Shader.Plain;

    /// <summary>What lies off the plane may cover anything, seen from the side.</summary>
    static Rect SpaceOf(in Bounds box) => MathF.Abs(box.Center.Z) + box.Extents.Z > 0.01f
        ? everywhere
        : new Rect(box.Min.AsVector2(), box.Size.AsVector2());

    CanvasRun NextRun()
    {
        // The run still has its former anchor and mask, so each caller has to Begin it at once.
        if (used == runs.Count) runs.Add(new CanvasRun());
        return runs[used++];
    }

    public void Draw(Camera camera, DrawList list, float distance)
    {
        if (!camera.Sees(canvas.Owner.Layer)) return;
        var sorter = canvas.Sorter;
        var item = new DrawItem
        {
            Distance = distance, SortingLayer = sorter.SortingLayer, SortingOrder = sorter.SortingOrder,
        };
        // All runs share one item: each run sets its world matrix and clip, each batch the rest.
        // Nested canvases draw in their turn.
        for (var i = 0; i < used; i++)
            if (runs[i].Canvas is { } inner) inner.DrawContents(camera, list, distance);
            else runs[i].Draw(list, ref item);
    }

    static RectMask? FindMask(SceneObject? from)
    {
        for (var at = from; at is not null; at = at.Parent)
            if (at.Get<RectMask>() is { IsActiveAndEnabled: true } mask) return mask;
        return null;
    }

    static Matrix4x4 LocalMatrix(Transform transform)
    {
        var scale = transform.LocalScale;
        var matrix = transform.LocalRotation.IsIdentity
            ? Matrix4x4.CreateScale(scale)
            : Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(transform.LocalRotation);
        // Scale and rotation leave the translation at zero, so it can simply be set. With scale 2
        // and position 5, a point at 1 lands on 5 + 1 * 2 = 7.
        matrix.Translation = transform.LocalPosition;
        return matrix;
    }
}
