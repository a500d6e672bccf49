/*
 * Resolves a member name on a type to a ClipProperty by reflection and keeps the outcome per pair,
 * failed searches included, so asking again costs one dictionary lookup.
 */
using System.Reflection;

namespace Vantrel.Animation;

/// <summary>Finds what clips key by name: public members and those that content fills.</summary>
static class ClipProperties
{
    const BindingFlags declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<(Type, string), ClipProperty?> known = [];

    public static ClipProperty? Find(Type type, string name)
    {
        if (known.TryGetValue((type, name), out var property)) return property;
        return known[(type, name)] = FindMember(type, name) is { } member ? ClipProperty.Of(member) : null;
    }

    static MemberInfo? FindMember(Type type, string name)
    {
        // Each pass sees one class's own members, so a derived member wins over a base one of the
        // same name, and private authored members of base classes are reached too.
        for (var at = type; at is not null; at = at.BaseType)
            foreach (var member in at.GetMember(name, MemberTypes.Field | MemberTypes.Property, declared))
                if (member.IsDefined(typeof(AuthoredAttribute)) || member is FieldInfo { IsPublic: true }
                    || member is PropertyInfo { SetMethod.IsPublic: true, GetMethod: not null })
                    return member;
        return null;
    }
}
