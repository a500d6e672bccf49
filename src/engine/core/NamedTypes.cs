using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Vantrel;

/// <summary>
/// The classes below a base class by the name that content writes; a full name with namespace settles a clash.
/// </summary>
public static class NamedTypes<TBase>
{
    /// <exception cref="FormatException">No class, or several, have that name.</exception>
    public static Type Find(string name)
    {
        Type? found = null;
        foreach (var place in TypeNames.All[name[(name.LastIndexOfAny(['.', '+']) + 1)..]])
        {
            var type = place.Load();
            if (!Fits(type) || (type.Name != name && type.FullName != name)) continue;
            if (found is not null)
                throw new FormatException($"{name} has several meanings: write it with its namespace");
            found = type;
        }
        return found ?? throw new FormatException($"no {typeof(TBase).Name} is named {name}");
    }

    public static IEnumerable<Type> EndingIn(string ending) =>
        TypeNames.All.Where(named => named.Key.EndsWith(ending, StringComparison.Ordinal))
            .SelectMany(static named => named).Select(static place => place.Load()).Where(Fits);

    static bool Fits(Type type) =>
        !type.IsAbstract && !type.ContainsGenericParameters && type.IsSubclassOf(typeof(TBase));
}

/// <summary>
/// The classes of the engine and of all that is built on it, without loading them: thousands are never needed, and
/// each would stay in memory.
/// </summary>
static class TypeNames
{
    public readonly record struct Place(Module Module, int Token)
    {
        public Type Load() => Module.ResolveType(Token);
    }

    static readonly Assembly engine = typeof(TypeNames).Assembly;
    static ILookup<string, Place>? all;

    static TypeNames() => AppDomain.CurrentDomain.AssemblyLoad += static (_, loaded) =>
    {
        if (KnowsEngine(loaded.LoadedAssembly)) all = null;
    };

    public static ILookup<string, Place> All => all ??= AppDomain.CurrentDomain.GetAssemblies().Where(KnowsEngine)
        .SelectMany(Read).ToLookup(static type => type.Name, static type => type.Place);

    static bool KnowsEngine(Assembly assembly) =>
        assembly == engine || assembly.GetReferencedAssemblies().Any(static name => name.Name == engine.GetName().Name);

    static unsafe IEnumerable<(string Name, Place Place)> Read(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var start, out var length)) return [];
        var reader = new MetadataReader(start, length);
        return reader.TypeDefinitions.Select(type => (reader.GetString(reader.GetTypeDefinition(type).Name),
            new Place(assembly.ManifestModule, MetadataTokens.GetToken(type))));
    }
}
