namespace Ovrane;

/// <summary>One plain object of a type, made on first use. Main thread only.</summary>
public class Singleton<T> where T : class, new()
{
    static T? sInstance;

    public static T Instance => sInstance ??= new T();

    public static T? InstanceOrNull => sInstance;

    public static string Name => typeof(T).Name;

    /// <summary>Forgets the instance; whoever still holds it may go on using it.</summary>
    public static void Destroy() => sInstance = null;
}
