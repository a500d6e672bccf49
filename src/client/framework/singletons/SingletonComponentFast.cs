namespace Ovrane;

/// <summary>
/// One component of a type, on a scene object tagged "GameController". It is only looked up here: whoever owns it
/// makes the object. A second one destroys itself.
/// </summary>
public abstract class SingletonComponentFast<T> : Component where T : SingletonComponentFast<T>
{
    static readonly string[] findTags = ["GameController"];
    static T? instance;

    /// <exception cref="InvalidOperationException">There is none: see <see cref="InstanceOrNull"/>.</exception>
    public static T Instance
    {
        get
        {
            if (instance == null) instance = FindTagged();
            return instance != null ? instance : throw new InvalidOperationException($"There is no {typeof(T).Name}.");
        }
    }

    /// <summary>The one found or created so far, without a search.</summary>
    public static T? InstanceOrNull => instance;

    public static bool IsValid => instance != null;

    /// <summary>Destroys its whole scene object.</summary>
    public static void Destroy()
    {
        if (instance != null) Destroy(instance.Owner);
        instance = null;
    }

    protected override void OnCreated() => CheckInstance();

    /// <summary>Or it would keep all that it knew in memory, until there is another.</summary>
    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>False when another one is registered; this one is then destroyed.</summary>
    protected bool CheckInstance()
    {
        if (instance == null) instance = (T)this;
        if (instance == this) return true;
        Destroy(this);
        return false;
    }

    static T? FindTagged()
    {
        foreach (var tag in findTags)
            foreach (var tagged in SceneObject.FindTagged(tag))
                if (tagged.Get<T>() is { } found) return found;
        return null;
    }
}
