namespace Vantrel.Rendering;

/// <summary>Gives its profile to all cameras whose <see cref="PostLayer"/> looks at the object's layer.</summary>
public sealed class PostVolume : Component
{
    internal static List<PostVolume> Active { get; } = [];

    [Authored("may be set at run time", Optional = true)]
    public PostProfile? Profile { get; set; }

    protected internal override void OnEnabled() => Active.Add(this);

    protected internal override void OnDisabled() => Active.Remove(this);
}
