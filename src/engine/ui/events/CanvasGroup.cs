namespace Vantrel.UI;

/// <summary>Fades, blocks or frees everything on this object and below it.</summary>
public sealed class CanvasGroup : Component
{
    float alpha = 1;
    bool interactable = true, blocksRaycasts = true, ignoreParentGroups;

    [Authored("multiplied into the colours below, 0 to 1")]
    public float Alpha { get => alpha; set => Change(ref alpha, value); }

    [Authored("controls below take input")]
    public bool Interactable { get => interactable; set => Change(ref interactable, value); }

    [Authored("graphics below catch touches; off lets them through to what lies behind")]
    public bool BlocksRaycasts { get => blocksRaycasts; set => Change(ref blocksRaycasts, value); }

    [Authored("groups further up have no effect from here on")]
    public bool IgnoreParentGroups { get => ignoreParentGroups; set => Change(ref ignoreParentGroups, value); }

    /// <summary>The product of all groups that reach this place.</summary>
    public static float AlphaAt(Transform place)
    {
        var product = 1f;
        for (var group = Nearest(place); group is not null; group = group.Next) product *= group.alpha;
        return product;
    }

    /// <summary>All groups that reach this place allow input.</summary>
    public static bool IsInteractableAt(Transform place)
    {
        for (var group = Nearest(place); group is not null; group = group.Next)
            if (!group.interactable) return false;
        return true;
    }

    /// <summary>All groups that reach this place let graphics catch touches.</summary>
    public static bool BlocksRaycastsAt(Transform place)
    {
        for (var group = Nearest(place); group is not null; group = group.Next)
            if (!group.blocksRaycasts) return false;
        return true;
    }

    CanvasGroup? Next => ignoreParentGroups || Transform.Parent is null ? null : Nearest(Transform.Parent);

    static CanvasGroup? Nearest(Transform? from)
    {
        for (var at = from; at is not null; at = at.Parent)
            if (at.Owner.Get<CanvasGroup>() is { Enabled: true } group) return group;
        return null;
    }

    protected internal override void OnEnabled() => TellBelow(Transform);

    protected internal override void OnDisabled() => TellBelow(Transform);

    void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        if (IsActiveAndEnabled) TellBelow(Transform);
    }

    static void TellBelow(Transform place)
    {
        var components = place.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ICanvasGroupMember member) member.OnCanvasGroupChanged();
        for (var i = 0; i < place.ChildCount; i++) TellBelow(place.Children[i]);
    }
}

/// <summary>
/// Hears when a <see cref="CanvasGroup"/> on its object or above changes. Moving below another group is told by the
/// parent change.
/// </summary>
public interface ICanvasGroupMember
{
    void OnCanvasGroupChanged();
}
