/*
 * Keeps the tree of transforms and tells components when it changes. Place does the moving: it
 * reads the world placement, moves the transform from the old list to the new one, marks
 * rectangles and matrices as old and then tells the watchers. SetParent also brings the owner to
 * life. Watch sorts components into lists by their traits, and the Tell methods walk these.
 */
namespace Vantrel;

public partial class Transform
{
    List<Component>? moveWatchers, rectWatchers, parentWatchers, childrenWatchers;

    /// <summary>Place among the siblings; later ones are drawn above.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            var from = siblings.IndexOf(this);
            // The index counts after the removal: in A, B, C, moving A to 2 leaves B, C and
            // inserts at 2, which gives B, C, A.
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from < 0 || from == to) return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            Parent?.TellChildrenChanged();
            TellParentChanged();
        }
    }

    /// <summary>
    /// Without parent and scene, a list of just this one makes the index 0 and leaves the setter
    /// nothing to do.
    /// </summary>
    List<Transform> Siblings => Parent is not null ? Parent.children : Owner.Scene?.RootTransforms ?? [this];

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>
    /// Keeps the local placement unless told to keep the world placement. Null moves it to the top of its scene.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorld = false)
    {
        if (IsDestroyed || ReferenceEquals(parent, Parent)) return;
        Place(parent, keepWorld);
        Owner.BringToLife();
    }

    /// <summary>Moves without any created or enabled call.</summary>
    internal void Place(Transform? parent, bool keepWorld)
    {
        // Checked before anything changes. IsChildOf also holds for the transform itself, so it
        // can't become its own parent.
        if (parent is not null && (parent.IsDestroyed || parent.IsChildOf(this)))
            throw new InvalidOperationException($"{Owner.Path} can't move below {parent.Owner.Path}.");
        // Read while the old parent still counts. Reading Position also renews the world matrix,
        // without which MarkMoved below could stop at once and tell nobody.
        var position = Position;
        var rotation = Rotation;
        var scale = WorldScale;
        var scene = parent is null ? Owner.Scene : parent.Owner.Scene;
        Detach();
        Parent = parent;
        if (parent is not null) parent.children.Add(this);
        else scene?.RootTransforms.Add(this);
        Owner.SetScene(scene);
        // Sizes come first: a move callback on a rectangle below may read its position, which
        // would otherwise be computed and kept from the old size.
        MarkRectOld();
        MarkMoved();
        if (keepWorld)
        {
            // The setters convert through the new parent. World scales multiply, so a world scale
            // of 6 below a parent of 2 needs a local 3.
            Position = position;
            Rotation = rotation;
            LocalScale = parent is null ? scale : Angles.Divide(scale, parent.WorldScale);
        }
        parent?.TellChildrenChanged();
        TellParentChanged();
    }

    public bool IsChildOf(Transform other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, other)) return true;
        return false;
    }

    /// <summary>By a path of names with "/" and "..", inactive objects included; the empty path is this.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        // Empty parts are skipped, so "/a//b" finds the same as "a/b". A ".." above the top gives
        // null.
        foreach (var range in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(range);
            if (name.Length == 0 || name is ".") continue;
            at = name is ".." ? at.Parent : at.FindChild(name);
            if (at is null) return null;
        }
        return at;
    }

    Transform? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Owner.Name)) return child;
        return null;
    }

    /// <summary>
    /// Leaves it in no list, with the owner's scene unchanged. The parent's watchers are told after
    /// the link is cut, so they see the child gone.
    /// </summary>
    internal void Detach()
    {
        var parent = Parent;
        if (parent is not null) parent.children.Remove(this);
        else Owner.Scene?.RootTransforms.Remove(this);
        Parent = null;
        parent?.TellChildrenChanged();
    }

    internal void Watch(Component component)
    {
        if (component.Traits.Moved) (moveWatchers ??= []).Add(component);
        if (component.Traits.RectChanged) (rectWatchers ??= []).Add(component);
        if (component.Traits.ParentChanged) (parentWatchers ??= []).Add(component);
        if (component.Traits.ChildrenChanged) (childrenWatchers ??= []).Add(component);
    }

    internal void Unwatch(Component component)
    {
        moveWatchers?.Remove(component);
        rectWatchers?.Remove(component);
        parentWatchers?.Remove(component);
        childrenWatchers?.Remove(component);
    }

    void TellMoved()
    {
        if (moveWatchers is not null) Tell(moveWatchers, static c => c.OnMoved());
    }

    private protected void TellRectChanged()
    {
        if (rectWatchers is not null) Tell(rectWatchers, static c => c.OnRectChanged());
    }

    void TellParentChanged()
    {
        if (parentWatchers is not null) Tell(parentWatchers, static c => c.OnParentChanged());
        foreach (var child in children) child.TellParentChanged();
    }

    internal void TellChildrenChanged()
    {
        if (childrenWatchers is not null) Tell(childrenWatchers, static c => c.OnChildrenChanged());
    }

    static void Tell(List<Component> watchers, Action<Component> call)
    {
        // The count is read anew each time, so a callback may add watchers, where foreach would
        // throw. Components not created yet are passed over.
        for (var i = 0; i < watchers.Count; i++)
            if (watchers[i].IsCreated) call(watchers[i]);
    }

    /// <summary>Rectangles depend on the one above; plain transforms pass it on.</summary>
    internal virtual void MarkRectOld()
    {
        foreach (var child in children) child.MarkRectOld();
    }
}
