using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Tessary.Master;

namespace Vantrel.Content.Build;

/// <summary>All that decides what a source becomes, apart from the sources.</summary>
static class BuilderVersion
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Found once, though all archives ask for it at the same time.</summary>
    static readonly Lazy<string> whole =
        new(static () => $"{Tools} {HashOfShapes(typeof(MasterConst).Assembly.GetTypes())}");

    /// <summary>The code of builder and engine.</summary>
    public static string Tools { get; } =
        $"{typeof(ContentBuilder).Module.ModuleVersionId} {typeof(Engine).Module.ModuleVersionId}";

    /// <summary>
    /// With the game's code, of which only the shapes matter: as long as it is the same, so are they.
    /// </summary>
    public static string Code { get; } = $"{Tools} {typeof(MasterConst).Module.ModuleVersionId}";

    /// <summary>With the shapes of the game that content fills: its components, rows and named values.</summary>
    public static string Whole => whole.Value;

    internal static string HashOfShapes(IEnumerable<Type> types)
    {
        var text = new StringBuilder();
        foreach (var type in types.OrderBy(static type => type.FullName, StringComparer.Ordinal))
            if (ShapeOf(type) is { } shape) text.AppendLine($"{type}:{type.BaseType} {string.Join(' ', shape)}");
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    internal static IEnumerable<string>? ShapeOf(Type type)
    {
        if (type.IsEnum) return type.GetEnumNames().Zip(type.GetEnumValuesAsUnderlyingType().Cast<object>(), Pair);
        if (AuthoredMembers.IsRecord(type) || (type.IsValueType && type.Namespace == typeof(MasterConst).Namespace))
            return type.GetFields(Declared).Select(static field => Pair(field.Name, field.FieldType));
        if (!type.IsSubclassOf(typeof(EngineObject))) return null;
        return type.GetMembers(Declared).Where(static member => member.IsDefined(typeof(AuthoredAttribute), false))
            .Select(static member => member.ToString()!);
    }

    static string Pair(string name, object value) => $"{name}={value}";
}
