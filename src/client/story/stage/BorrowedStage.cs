/*
 * Notes the state of a loaded scene when constructed and puts it back in OnEnd. It must therefore
 * be made before the story touches the stage. Only active flags, layers, volume profiles and the
 * animators' enabled flag and speed are kept; a story that changes more needs another record here.
 */
using LoadedScene = Vantrel.Scene;

namespace Ovrane.Pelam;

/// <summary>
/// The stage of a battle that lies below a story. The story may change it: the battle finds it as it was.
/// </summary>
sealed class BorrowedStage(LoadedScene stage) : Span
{
    /// <summary>
    /// The spread runs the query at once; a lazy one would read the values after the story's
    /// changes.
    /// </summary>
    readonly (SceneObject Object, bool Active, int Layer)[] objects =
        [.. stage.Roots.SelectMany(All).Select(static item => (item, item.Active, item.Layer))];

    readonly (PostVolume Volume, PostProfile? Profile)[] volumes =
        [.. Find<PostVolume>(stage).Select(static volume => (volume, volume.Profile))];

    readonly (Animator Animator, bool Enabled, float Speed)[] animators =
        [.. Find<Animator>(stage).Select(static animator => (animator, animator.Enabled, animator.Speed))];

    protected override void OnEnd()
    {
        foreach (var (volume, profile) in volumes)
            volume.IfExists?.Profile = profile;
        foreach (var (animator, enabled, speed) in animators)
        {
            // The object may have been destroyed since it was noted.
            if (animator == null) continue;
            animator.Enabled = enabled;
            animator.Speed = speed;
        }
        foreach (var (item, active, layer) in objects)
        {
            if (item == null) continue;
            item.Active = active;
            item.Layer = layer;
        }
    }

    static IEnumerable<SceneObject> All(SceneObject top) =>
        top.Transform.Children.SelectMany(static child => All(child.Owner)).Prepend(top);

    /// <summary>
    /// Includes inactive objects, since the story may switch them on.
    /// </summary>
    static IEnumerable<T> Find<T>(LoadedScene stage) where T : Component =>
        stage.Roots.SelectMany(static root => root.GetAllBelow<T>(includeInactive: true));
}
