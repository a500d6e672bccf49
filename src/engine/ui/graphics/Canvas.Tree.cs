namespace Vantrel.UI;

public sealed partial class Canvas : ICanvasGroupMember
{
    static readonly CanvasSet active = new();
    readonly CanvasContents contents;
    bool isOld = true;
    int graveStamp;

    public Canvas() => contents = new CanvasContents(this);

    /// <summary>The active ones, in tree order.</summary>
    public static IReadOnlyList<Canvas> All => active.All;

    /// <summary>The active graphics of this canvas, without those of the canvases below, from back to front.</summary>
    public IReadOnlyList<Graphic> Graphics
    {
        get
        {
            Refresh();
            return contents.Graphics;
        }
    }

    /// <summary>Changes whenever any object may have come under another canvas.</summary>
    internal static int TreeStamp { get; private set; } = 1;

    /// <summary>What stands on it has changed; the rest follows before the next drawing.</summary>
    internal void MarkOld() => isOld = true;

    /// <summary>Something on this object counts for all graphics below, whatever their canvas.</summary>
    internal static void TreeChanged(SceneObject top)
    {
        top.GetAbove<Canvas>()?.MarkOld();
        for (var i = 0; i < All.Count; i++)
            if (All[i].Transform.IsChildOf(top.Transform)) All[i].MarkOld();
    }

    internal static void FitAll()
    {
        for (var i = 0; i < All.Count; i++) All[i].FitToCamera();
    }

    internal static void RefreshAll()
    {
        for (var i = 0; i < All.Count; i++) All[i].Refresh();
    }

    void Refresh()
    {
        isOld |= graveStamp != Graveyard.Stamp && contents.HasDestroyed;
        graveStamp = Graveyard.Stamp;
        if (!isOld) return;
        isOld = false;
        contents.Collect();
    }

    void ICanvasGroupMember.OnCanvasGroupChanged() => MarkOld();

    internal void Draw(Camera camera, DrawList list)
    {
        if (Parent is not null || (Space == CanvasSpace.Screen && camera != Camera)) return;
        DrawContents(camera, list, Space == CanvasSpace.Screen ? PlaneDistance : list.DistanceTo(Transform.Position));
    }

    internal void DrawContents(Camera camera, DrawList list, float distance) => contents.Draw(camera, list, distance);

    protected internal override void OnCreated()
    {
        FindParent();
        FitToCamera();
    }

    protected internal override void OnEnabled()
    {
        active.Add(this);
        MarkOld();
        Parent?.MarkOld();
    }

    protected internal override void OnDisabled()
    {
        active.Remove(this);
        Parent?.MarkOld();
    }

    protected internal override void OnParentChanged()
    {
        Parent?.MarkOld();
        MarkOld();
        FindParent();
    }

    protected internal override void OnDestroyed() => TreeStamp++;

    void FindParent()
    {
        TreeStamp++;
        active.OrderChanged();
        Parent = Owner.Parent?.GetAbove<Canvas>();
        Parent?.MarkOld();
    }
}
