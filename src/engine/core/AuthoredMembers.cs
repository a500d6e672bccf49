using System.Collections.Concurrent;
using System.Reflection;

namespace Vantrel;

/// <summary>
/// The authored members of each class, base class first, in order of declaration; found once a class.
/// </summary>
public static class AuthoredMembers
{
    const BindingFlags declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, AuthoredMember[]> known = new();
    static readonly ConcurrentDictionary<Type, bool> records = new();

    public static ReadOnlySpan<AuthoredMember> Of(Type type) => known.GetOrAdd(type, static t => Collect(t));

    public static AuthoredMember? Find(Type type, string name)
    {
        foreach (var member in Of(type))
            if (member.Name == name) return member;
        return null;
    }

    public static bool IsRecord(Type type) =>
        records.GetOrAdd(type, static t => t.IsDefined(typeof(AuthoredRecordAttribute), false));

    static AuthoredMember[] Collect(Type type)
    {
        var line = new Stack<Type>();
        for (var t = type; t is not null && t != typeof(object); t = t.BaseType) line.Push(t);
        var members = new List<AuthoredMember>();
        foreach (var t in line)
            if (IsRecord(t))
                members.AddRange(t.GetFields(declared & ~BindingFlags.NonPublic).Select(AuthoredMember.Of));
            else
                foreach (var name in AuthoredNames.Of(t))
                    members.Add(t.GetField(name, declared) is { } field
                        ? AuthoredMember.Of(field)
                        : AuthoredMember.Of(t.GetProperty(name, declared)!));
        return members.ToArray();
    }
}

/// <summary>A class or struct of plain values that authored members hold; all its public fields are authored.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredRecordAttribute : Attribute;
