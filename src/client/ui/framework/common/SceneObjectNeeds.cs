namespace Tessary.UI;

/// <summary>Looks up what a template can't do without.</summary>
static class SceneObjectNeeds
{
    /// <exception cref="InvalidOperationException">The template lacks it.</exception>
    public static SceneObject Need(this SceneObject target, string path) =>
        target.FindBelow(path) is { } found
            ? found
            : throw new InvalidOperationException($"{target.Path} has no \"{path}\".");

    /// <exception cref="InvalidOperationException">The template lacks the object or its component.</exception>
    public static T Need<T>(this SceneObject target, string path) where T : class =>
        target.Need(path).Get<T>()
            ?? throw new InvalidOperationException($"{target.Path}/{path} has no {typeof(T).Name}.");
}
