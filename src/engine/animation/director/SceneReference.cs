namespace Vantrel.Animation;

/// <summary>
/// Something in the scene that a sequence speaks of: a path from the object of the director that plays it.
/// </summary>
public readonly record struct SceneReference<T>(string Path) where T : class
{
    public static SceneReference<T> Parse(string text, IFormatProvider? format = null) => new(text);

    /// <summary>Empty references give nothing; a missing object is told once.</summary>
    public T? Resolve(Director director) => string.IsNullOrEmpty(Path) ? null : director.Find(Path, typeof(T)) as T;
}
