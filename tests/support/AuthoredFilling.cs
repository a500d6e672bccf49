/*
 * Looks members up by name on the component's runtime type, so those of derived classes work, and
 * returns the component for chaining.
 */
namespace Vantrel.Tests;

public static class AuthoredFilling
{
    /// <summary>Sets members as content does.</summary>
    public static T Fill<T>(this T component, params ReadOnlySpan<(string Name, object? Value)> members)
        where T : Component
    {
        foreach (var (name, value) in members) AuthoredMembers.Find(component.GetType(), name)!.Set(component, value);
        return component;
    }
}
