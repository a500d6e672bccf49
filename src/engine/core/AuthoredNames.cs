using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Vantrel;

/// <summary>
/// Names of a class's own members that bear <see cref="AuthoredAttribute"/>. Asked the usual way, the runtime would
/// keep several objects for every other member, too.
/// </summary>
static class AuthoredNames
{
    static readonly ConcurrentDictionary<Assembly, MetadataReader> readers = new();

    /// <returns>Fields first, then properties, in order of declaration.</returns>
    public static IEnumerable<string> Of(Type type)
    {
        var reader = readers.GetOrAdd(type.Assembly, Open);
        var definition = reader.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.Handle(type.MetadataToken));
        foreach (var handle in definition.GetFields())
            if (reader.GetFieldDefinition(handle) is var field && IsMarked(field.GetCustomAttributes(), reader))
                yield return reader.GetString(field.Name);
        foreach (var handle in definition.GetProperties())
            if (reader.GetPropertyDefinition(handle) is var property
                && IsMarked(property.GetCustomAttributes(), reader))
                yield return reader.GetString(property.Name);
    }

    static unsafe MetadataReader Open(Assembly assembly) => assembly.TryGetRawMetadata(out var start, out var length)
        ? new MetadataReader(start, length)
        : throw new NotSupportedException($"{assembly} was made at run time");

    static bool IsMarked(CustomAttributeHandleCollection attributes, MetadataReader reader)
    {
        foreach (var handle in attributes)
            if (reader.StringComparer.Equals(NameOf(reader.GetCustomAttribute(handle).Constructor, reader),
                nameof(AuthoredAttribute)))
                return true;
        return false;
    }

    /// <summary>Of the attribute's class, which may lie in this library or in another one.</summary>
    static StringHandle NameOf(EntityHandle constructor, MetadataReader reader)
    {
        if (constructor.Kind == HandleKind.MethodDefinition)
            return reader.GetTypeDefinition(
                reader.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()).Name;
        var parent = reader.GetMemberReference((MemberReferenceHandle)constructor).Parent;
        return parent.Kind == HandleKind.TypeReference
            ? reader.GetTypeReference((TypeReferenceHandle)parent).Name
            : default;
    }
}
