namespace Vantrel;

/// <summary>
/// The classes below a base class by the name that content writes; a full name with namespace settles a clash.
/// </summary>
public static class NamedTypes<TBase>
{
    static Dictionary<string, Type?>? byName;

    /// <exception cref="FormatException">No class, or several, have that name.</exception>
    public static Type Find(string name) =>
        All.GetValueOrDefault(name) ?? throw new FormatException(
            All.ContainsKey(name)
                ? $"{name} has several meanings: write it with its namespace"
                : $"no {typeof(TBase).Name} is named {name}");

    static Dictionary<string, Type?> All => byName ??= Collect();

    static Dictionary<string, Type?> Collect()
    {
        AppDomain.CurrentDomain.AssemblyLoad += static (_, _) => byName = null;
        var found = new Dictionary<string, Type?>();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly != typeof(EngineObject).Assembly
                && !assembly.GetReferencedAssemblies()
                    .Any(static a => a.Name == typeof(EngineObject).Assembly.GetName().Name))
                continue;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || type.ContainsGenericParameters || !type.IsSubclassOf(typeof(TBase))) continue;
                found[type.FullName!] = type;
                found[type.Name] = found.ContainsKey(type.Name) ? null : type;
            }
        }
        return found;
    }
}
