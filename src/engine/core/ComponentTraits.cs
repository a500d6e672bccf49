/*
 * Finds by reflection which callbacks of Component a class overrides and keeps the result by
 * class; the constructor of Component fetches it for each instance. ComponentLife reads the flags
 * to leave out frame lists and start calls that would only run empty methods.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Vantrel;

/// <summary>Which callbacks a component class overrides; found once a class.</summary>
sealed class ComponentTraits
{
    static readonly ConcurrentDictionary<Type, ComponentTraits> known = new();

    public readonly bool Starts, Updates, LateUpdates, AfterRender, RectChanged, Moved, ParentChanged, ChildrenChanged;

    ComponentTraits(Type type)
    {
        Starts = Overrides(type, nameof(Component.OnStart));
        Updates = Overrides(type, nameof(Component.OnUpdate));
        LateUpdates = Overrides(type, nameof(Component.OnLateUpdate));
        AfterRender = Overrides(type, nameof(Component.OnAfterRender));
        RectChanged = Overrides(type, nameof(Component.OnRectChanged));
        Moved = Overrides(type, nameof(Component.OnMoved));
        ParentChanged = Overrides(type, nameof(Component.OnParentChanged));
        ChildrenChanged = Overrides(type, nameof(Component.OnChildrenChanged));
    }

    public static ComponentTraits Of(Type type) => known.GetOrAdd(type, static t => new ComponentTraits(t));

    static bool Overrides(Type type, string name)
    {
        const BindingFlags instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // Climbs from the class to just below Component, so an override in a class between counts
        // and Component's own empty bodies don't. GetBaseDefinition rules out a method that merely
        // has the same name, declared with new or with other parameters.
        for (var t = type; t != typeof(Component); t = t.BaseType!)
            foreach (var method in t.GetMember(name, MemberTypes.Method, instance | BindingFlags.DeclaredOnly))
                if (((MethodInfo)method).GetBaseDefinition().DeclaringType == typeof(Component)) return true;
        return false;
    }
}
