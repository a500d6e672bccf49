using System.Reflection;

namespace Vantrel.Tests;

/// <summary>All table definitions, found by reflection.</summary>
static class WireTables
{
    public static readonly Type[] All =
        [.. typeof(WireTable<>).Assembly.GetTypes()
            .Where(t => !t.IsAbstract && DefinitionOf(t, typeof(WireTable<>)) is not null)];

    /// <summary>The form in which a type derives from a generic one.</summary>
    public static Type? DefinitionOf(Type? type, Type definition)
    {
        while (type is not null && !(type.IsGenericType && type.GetGenericTypeDefinition() == definition))
            type = type.BaseType;
        return type;
    }

    public static object? Call(Type table, string method, params object[] arguments)
    {
        const BindingFlags flags = BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy;
        return table.GetMethod(method, flags)!.Invoke(null, arguments);
    }

    /// <summary>
    /// The records of a table that a client sent, which may leave cells without anything; none without a record.
    /// </summary>
    public static Array Read(string code, JsonKeyValue table)
    {
        var definition = All.Single(t => (string)Call(t, "ClassName")! == code);
        if (DefinitionOf(definition, typeof(RecordTable<,>)) is null) return Array.Empty<object>();
        var rows = table.P_VALUES.Select(row => Array.ConvertAll(row, cell => cell ?? "")).ToArray();
        return (Array)Call(definition, "Read", new JsonKeyValue(table.P_KEYS, rows))!;
    }
}
