namespace Vantrel.Assets;

/// <summary>How the bytes of one kind of asset become an object.</summary>
public sealed class AssetKind
{
    readonly Func<AssetSource, object?> prepare;
    readonly Func<AssetSource, object?, EngineObject> build;

    AssetKind(string name, Type type, Func<AssetSource, object?> prepare,
        Func<AssetSource, object?, EngineObject> build)
    {
        Name = name;
        Type = type;
        this.prepare = prepare;
        this.build = build;
    }

    public string Name { get; }

    /// <summary>What it becomes, or a base class of that.</summary>
    public Type Type { get; }

    /// <summary>Stands in where content refers to a missing asset; none leaves the reference empty.</summary>
    public Func<EngineObject>? Placeholder { get; init; }

    /// <summary>Decoded wholly beside the frame: for large data that refers to no other asset.</summary>
    public static AssetKind Beside<T>(string name, Func<AssetSource, T> decode, Func<T>? placeholder = null)
        where T : EngineObject =>
        new(name, typeof(T), decode, static (_, made) => (EngineObject)made!) { Placeholder = placeholder };

    /// <summary>Decoded inside the frame, where other assets can be asked for.</summary>
    public static AssetKind InFrame<T>(string name, Func<AssetSource, T> decode, Func<T>? placeholder = null)
        where T : EngineObject =>
        new(name, typeof(T), static source => source, (source, _) => decode(source)) { Placeholder = placeholder };

    /// <summary>Parsed beside the frame, then made inside it from what was parsed.</summary>
    public static AssetKind InSteps<TParsed, T>(string name, Func<AssetSource, TParsed> parse,
        Func<AssetSource, TParsed, T> make, Func<T>? placeholder = null) where T : EngineObject =>
        new(name, typeof(T), source => parse(source), (source, parsed) => make(source, (TParsed)parsed!))
        {
            Placeholder = placeholder,
        };

    internal object? Prepare(AssetSource source) => prepare(source);

    internal EngineObject Build(AssetSource source, object? prepared) => build(source, prepared);

    /// <summary>
    /// Whether an asset of this kind may be what is asked for; templates also answer for their root's components.
    /// </summary>
    internal bool MayGive(Type asked) =>
        asked.IsAssignableFrom(Type) || Type.IsAssignableFrom(asked)
        || (Type == typeof(SceneObject) ? IsPartOfObject(asked) : asked.IsInterface && !Type.IsSealed);

    static bool IsPartOfObject(Type asked) =>
        asked.IsInterface || typeof(Component).IsAssignableFrom(asked) || typeof(Transform).IsAssignableFrom(asked);

    internal static EngineObject? Convert(EngineObject? asset, Type asked)
    {
        if (asset is null || asked.IsInstanceOfType(asset)) return asset;
        if (asset is not SceneObject template) return null;
        return asked.IsInstanceOfType(template.Transform) ? template.Transform : template.Get(asked);
    }
}
