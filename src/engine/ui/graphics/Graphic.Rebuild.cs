namespace Vantrel.UI;

public abstract partial class Graphic : ICanvasGroupMember
{
    static readonly List<Graphic> waiting = [];
    bool verticesAreOld = true, isWaiting;
    Canvas? canvas;
    int canvasStamp;

    /// <summary>As built last, before the canvas merges it with its neighbours.</summary>
    public Mesh Mesh { get; } = new();

    /// <summary>The nearest one above, switched off or not.</summary>
    public Canvas? Canvas
    {
        get
        {
            if (canvasStamp == Canvas.TreeStamp) return canvas;
            canvas = Owner.GetAbove<Canvas>();
            // Templates aren't told of a new parent.
            if (IsCreated) canvasStamp = Canvas.TreeStamp;
            return canvas;
        }
    }

    /// <summary>The preferred size may have changed.</summary>
    public void MarkLayout()
    {
        if (!IsActiveAndEnabled) return;
        TellLayout(Owner);
        if (Owner.Parent is { } parent) TellLayout(parent);
    }

    public void MarkVertices()
    {
        verticesAreOld = true;
        if (isWaiting || !IsActiveAndEnabled) return;
        isWaiting = true;
        waiting.Add(this);
    }

    /// <summary>Sets what the mesh is built from.</summary>
    protected void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkVertices();
    }

    /// <summary>The canvas has to look again at material, texture, place and alpha.</summary>
    public void MarkMaterial()
    {
        if (IsActiveAndEnabled) Canvas?.MarkOld();
    }

    public void MarkAll()
    {
        MarkLayout();
        MarkVertices();
        MarkMaterial();
    }

    /// <summary>Builds the mesh anew without waiting for the end of the frame; on inactive objects too.</summary>
    public void RebuildNow()
    {
        verticesAreOld = false;
        Mesh.Clear();
        BuildMesh(Mesh);
        FinishMesh();
    }

    private protected void FinishMesh()
    {
        var components = Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IVertexModifier modifier && components[i].Enabled) modifier.Modify(Mesh);
        Mesh.Changed();
        MarkMaterial();
    }

    internal static void RebuildWaiting()
    {
        // What is marked while meshes are built waits for the next frame.
        var count = waiting.Count;
        for (var i = 0; i < count; i++)
        {
            var graphic = waiting[i];
            graphic.isWaiting = false;
            if (graphic is { IsActiveAndEnabled: true, IsDestroyed: false, verticesAreOld: true })
                Guard.Run(graphic, static g => ((Graphic)g).RebuildNow());
        }
        waiting.RemoveRange(0, count);
    }

    internal static void ForgetWaiting() => waiting.Clear();

    protected internal override void OnEnabled()
    {
        MainTexture?.Expect();
        MarkLayout();
        if (verticesAreOld) MarkVertices();
        MarkMaterial();
    }

    protected internal override void OnDisabled() => Canvas?.MarkOld();

    protected internal override void OnRectChanged() => MarkVertices();

    protected internal override void OnMoved() => MarkMaterial();

    protected internal override void OnParentChanged()
    {
        if (IsActiveAndEnabled) canvas?.MarkOld();
        canvasStamp = 0;
        MarkMaterial();
    }

    public virtual void OnCanvasGroupChanged() => MarkMaterial();

    static void TellLayout(SceneObject target)
    {
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ILayoutHost host) host.ContentChanged();
    }
}

/// <summary>Changes the mesh of the graphic on the same object each time it has been built.</summary>
public interface IVertexModifier
{
    void Modify(Mesh mesh);
}

/// <summary>Arranges its own object or its children by their preferred sizes.</summary>
public interface ILayoutHost
{
    /// <summary>A preferred size on this object or directly below may have changed.</summary>
    void ContentChanged();
}
