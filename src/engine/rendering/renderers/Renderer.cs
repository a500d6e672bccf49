namespace Vantrel.Rendering;

/// <summary>Draws something at the place of its object, in every camera that sees the object's layer.</summary>
public abstract class Renderer : Component, IDrawSource
{
    Material? shared, own;
    MaterialProperties? overrides;
    DrawSources? home;

    /// <summary>Changing it changes all that use it.</summary>
    [Authored("drawn plain without one", Optional = true)]
    public Material? SharedMaterial
    {
        get => shared;
        set
        {
            shared = value;
            own = null;
        }
    }

    /// <summary>This renderer's own one, copied from the shared one at first access.</summary>
    public Material Material
    {
        get => own ??= new Material(shared != null ? shared : Material.Plain);
        set => own = value;
    }

    [Authored("empty for the default one", Optional = true)]
    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayer);
        set => SortingLayer = SortingLayers.IdOf(value);
    }

    public int SortingLayer { get; set; }

    [Authored("within the sorting layer; higher ones draw later")]
    public int SortingOrder { get; set; }

    /// <summary>The upright box around what it draws, in the world.</summary>
    public Bounds Bounds => LocalBounds.Transform(Transform.LocalToWorld);

    public abstract Bounds LocalBounds { get; }

    int IDrawSource.DrawLayer => Owner.Layer;

    /// <summary>
    /// Takes a copy of these values over the material's own ones, so one block can serve many renderers. Null ends it.
    /// </summary>
    public void SetProperties(MaterialProperties? values)
    {
        if (values is null || values.IsEmpty)
        {
            overrides = null;
            return;
        }
        overrides ??= new MaterialProperties();
        overrides.Clear();
        values.CopyTo(overrides);
    }

    public abstract void Collect(Camera camera, DrawList list);

    /// <param name="other">In place of its own material.</param>
    protected void Draw(Mesh mesh, in Matrix4x4 world, DrawList list, Texture? texture, Color32 tint,
        Material? other = null) =>
        list.Add(new DrawItem
        {
            Mesh = mesh,
            World = world,
            Material = other ?? own ?? (shared != null ? shared : Material.Plain),
            Texture = texture,
            Tint = tint,
            Overrides = overrides,
            SortingLayer = SortingLayer,
            SortingOrder = SortingOrder,
            Distance = list.DistanceTo(world.Translation),
        });

    protected internal override void OnEnabled() => Settle(SortingGroup.Around(Owner));

    protected internal override void OnDisabled() => Settle(null);

    protected internal override void OnParentChanged()
    {
        if (IsActiveAndEnabled) Settle(SortingGroup.Around(Owner));
    }

    internal void Settle(DrawSources? place)
    {
        if (ReferenceEquals(home, place)) return;
        home?.Remove(this);
        home = place;
        home?.Add(this);
    }
}
