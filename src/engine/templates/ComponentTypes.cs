/*
 * Finds component classes by short or full name in a map that is collected on first use from the
 * loaded assemblies and dropped when another one loads.
 */
namespace Vantrel.Templates;

/// <summary>Component classes by the name that content writes; a full name with namespace settles a clash.</summary>
public static class ComponentTypes
{
    static Dictionary<string, Type?>? byName;

    /// <summary>
    /// A null entry means a clash and a missing one an unknown name; both end in a FormatException,
    /// each with its own message.
    /// </summary>
    public static Type Find(string name) =>
        All.GetValueOrDefault(name) ?? throw new FormatException(
            All.ContainsKey(name) ? $"several components are named {name}: write it with its namespace" : $"no component {name}");

    static Dictionary<string, Type?> All => byName ??= Collect();

    static Dictionary<string, Type?> Collect()
    {
        AppDomain.CurrentDomain.AssemblyLoad += static (_, _) => byName = null;
        var found = new Dictionary<string, Type?>();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            // An assembly that doesn't reference the engine's can't derive from Component, so its
            // types needn't be loaded.
            if (assembly != typeof(Component).Assembly
                && !assembly.GetReferencedAssemblies().Any(static a => a.Name == typeof(Component).Assembly.GetName().Name)) continue;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || type.ContainsGenericParameters || !type.IsSubclassOf(typeof(Component))) continue;
                found[type.FullName!] = type;
                // With A.Door and B.Door, "Door" becomes null while both full names still work.
                found[type.Name] = found.ContainsKey(type.Name) ? null : type;
            }
        }
        return found;
    }
}
