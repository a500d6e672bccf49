namespace Vantrel;

/// <summary>
/// A named place in a scene with components and children. Built with <c>live: false</c> it is a template: nothing
/// of it runs, is found or drawn until it is copied.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<Component> components = [];
    bool active = true, isBorn;

    public SceneObject(string name = "New", SceneObject? parent = null, bool rect = false, bool live = true)
    {
        Name = name;
        Transform = rect ? new UIRect(this) : new Transform(this);
        if (parent != null) Transform.SetParent(parent.Transform, keepWorld: false);
        else if (live) Scenes.Active.Adopt(this);
    }

    public Transform Transform { get; }

    /// <summary>Only objects of the user interface have one.</summary>
    public UIRect Rect => Transform as UIRect ?? throw new InvalidOperationException($"{Path} has no rectangle.");

    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    /// <summary>The scene of the topmost object; none for templates.</summary>
    public Scene? Scene { get; internal set; }

    public bool IsLive => Scene is not null;

    public IReadOnlyList<Component> Components => components;

    public SceneObject? Parent => Transform.Parent?.Owner;

    /// <summary>The own switch; see <see cref="ActiveInHierarchy"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            RefreshActive();
            Transform.Parent?.TellChildrenChanged();
        }
    }

    /// <summary>Live, and switched on together with everything above.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Names from the top, joined by "/".</summary>
    public string Path => Parent is { } parent ? $"{parent.Path}/{Name}" : Name;

    public void SetLayer(int layer, bool recursive)
    {
        Layer = layer;
        if (!recursive) return;
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Children[i].Owner.SetLayer(layer, true);
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        return component;
    }

    void Attach(Component component)
    {
        AttachQuietly(component);
        if (!IsLive) return;
        ComponentLife.Create(component);
        ComponentLife.Refresh(component);
    }

    internal void AttachQuietly(Component component)
    {
        component.Owner = this;
        components.Add(component);
        Transform.Watch(component);
    }

    internal void Forget(Component component)
    {
        components.Remove(component);
        Transform.Unwatch(component);
    }

    /// <summary>Re-evaluates this object and everything below after a switch or a new parent.</summary>
    internal void RefreshActive()
    {
        var now = active && IsLive && !IsDestroyed && (Parent is null || Parent.ActiveInHierarchy);
        if (now == ActiveInHierarchy) return;
        ActiveInHierarchy = now;
        using (var snapshot = new Snapshot<Component>(components))
            foreach (var component in snapshot.Items)
                ComponentLife.Refresh(component);
        using (var snapshot = new Snapshot<Transform>(Transform.Children))
            foreach (var child in snapshot.Items)
                child.Owner.RefreshActive();
    }

    internal void SetScene(Scene? scene)
    {
        if (ReferenceEquals(Scene, scene)) return;
        Scene = scene;
        foreach (var child in Transform.Children) child.Owner.SetScene(scene);
    }

    /// <summary>Runs the created calls of a new tree, parents first, then the enabled calls.</summary>
    internal void BringToLife()
    {
        if (IsLive && !isBorn) CreateAll();
        RefreshActive();
    }

    internal void CreateAll()
    {
        isBorn = true;
        using (var snapshot = new Snapshot<Component>(components))
            foreach (var component in snapshot.Items)
                ComponentLife.Create(component);
        using (var snapshot = new Snapshot<Transform>(Transform.Children))
            foreach (var child in snapshot.Items)
                child.Owner.CreateAll();
    }

    protected override void DestroySelf()
    {
        Transform.Detach();
        MarkDestroyed();
    }

    void MarkDestroyed()
    {
        IsDestroyed = true;
        ActiveInHierarchy = false;
        Transform.IsDestroyed = true;
        foreach (var component in components)
        {
            if (component.IsDestroyed) continue;
            component.IsDestroyed = true;
            Graveyard.Add(component);
        }
        foreach (var child in Transform.Children) child.Owner.MarkDestroyed();
    }
}
