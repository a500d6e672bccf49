/// <summary>
/// One component of a type, made on first use on a shared object that survives scene changes. A second one destroys
/// itself.
/// </summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    const string HolderName = "SingletonSceneObject";

    static SceneObject? singletonSceneObject;
    static T? instance;

    public static T Instance
    {
        get
        {
            if (instance == null) instance = SceneObject.FindComponent<T>();
            if (instance == null) instance = Create();
            return instance;
        }
    }

    /// <summary>The one found or created so far, without a search.</summary>
    public static T? InstanceOrNull => instance;

    /// <summary>Destroys the component alone; its object may hold others.</summary>
    public static void DestroyInstance()
    {
        Destroy(instance);
        instance = null;
    }

    protected override void OnCreated()
    {
        if (instance == null) instance = (T)this;
        else if (instance != this) Destroy(this);
    }

    static T Create()
    {
        if (singletonSceneObject == null) singletonSceneObject = SceneObject.Find(HolderName);
        if (singletonSceneObject == null) singletonSceneObject = new SceneObject(HolderName);
        Scenes.KeepAlive(singletonSceneObject);
        return singletonSceneObject.Add<T>();
    }
}
