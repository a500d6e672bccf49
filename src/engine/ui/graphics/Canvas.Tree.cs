using Vantrel.Rendering;

namespace Vantrel.UI;

public sealed partial class Canvas : IDrawSource, ICanvasGroupMember
{
    static readonly List<Canvas> active = [];
    readonly CanvasContents contents;
    bool isOld = true;

    public Canvas() => contents = new CanvasContents(this);

    /// <summary>The active ones, in the order they were enabled.</summary>
    public static IReadOnlyList<Canvas> All => active;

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
        foreach (var canvas in active)
            if (canvas.Transform.IsChildOf(top.Transform)) canvas.MarkOld();
    }

    internal static void FitAll()
    {
        for (var i = 0; i < active.Count; i++) active[i].FitToCamera();
    }

    internal static void RefreshAll()
    {
        foreach (var canvas in active) canvas.Refresh();
    }

    void Refresh()
    {
        if (!isOld && (Graveyard.IsEmpty || !contents.HasDestroyed)) return;
        isOld = false;
        contents.Collect();
    }

    void ICanvasGroupMember.OnCanvasGroupChanged() => MarkOld();

    int IDrawSource.DrawLayer => -1;

    void IDrawSource.Collect(Camera camera, DrawList list)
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
        DrawSources.World.Add(this);
        MarkOld();
        Parent?.MarkOld();
    }

    protected internal override void OnDisabled()
    {
        active.Remove(this);
        DrawSources.World.Remove(this);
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
        Parent = Owner.Parent?.GetAbove<Canvas>();
        Parent?.MarkOld();
    }
}
