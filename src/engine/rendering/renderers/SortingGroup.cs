namespace Vantrel.Rendering;

/// <summary>Sorts all renderers on its object and below among themselves and places them in the order as one.</summary>
public sealed class SortingGroup : Component, IDrawSource
{
    readonly DrawSources members = new();

    [Authored("empty for the default one", Optional = true)]
    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayer);
        set => SortingLayer = SortingLayers.IdOf(value);
    }

    public int SortingLayer { get; set; }

    [Authored("within the sorting layer; higher ones draw later")]
    public int SortingOrder { get; set; }

    // The members' own layers count.
    int IDrawSource.DrawLayer => -1;

    public void Collect(Camera camera, DrawList list)
    {
        var mark = list.Count;
        members.Collect(camera, list);
        list.CloseGroup(mark, SortingLayer, SortingOrder, list.DistanceTo(Transform.Position));
    }

    /// <summary>Where renderers of that object belong: the nearest running group or the world.</summary>
    internal static DrawSources Around(SceneObject owner)
    {
        for (var at = owner; at is not null; at = at.Parent)
            if (at.Get<SortingGroup>() is { IsActiveAndEnabled: true } group) return group.members;
        return DrawSources.World;
    }

    protected internal override void OnEnabled()
    {
        DrawSources.World.Add(this);
        SettleMembers();
    }

    protected internal override void OnDisabled()
    {
        DrawSources.World.Remove(this);
        SettleMembers();
    }

    void SettleMembers()
    {
        foreach (var renderer in Owner.GetAllBelow<Renderer>(includeInactive: true))
            if (renderer.IsActiveAndEnabled) renderer.Settle(Around(renderer.Owner));
    }
}
