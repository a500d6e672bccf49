/*
 * Delivers a call by method name to the components of an object, as clips do when they pass a
 * call's time. Send asks Find for each component's method and has Convert fit the argument to its
 * parameter. Find remembers hits and misses per type and name, so the search runs once for each
 * pair.
 */
using System.Reflection;
using Vantrel.Templates;

namespace Vantrel.Animation;

/// <summary>Calls methods of an object's components by name, with at most one argument.</summary>
public static class Messages
{
    const BindingFlags declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<(Type, string), (MethodInvoker Call, Type? Parameter)?> known = [];

    /// <summary>
    /// Calls it on every component that has it; false when none does. A text argument is turned into what the method takes.
    /// </summary>
    public static bool Send(SceneObject target, string method, object? argument = null)
    {
        var found = false;
        // A called method may change the component list or destroy a later component, hence the
        // snapshot and the check for life before each call.
        using var components = new Snapshot<Component>(target.Components);
        foreach (var component in components.Items)
        {
            if (!EngineObject.IsAlive(component) || Find(component.GetType(), method) is not { } entry) continue;
            found = true;
            // A fault, in the conversion too, is logged and the remaining components still get the
            // call; found is already true by then.
            try
            {
                if (entry.Parameter is null) entry.Call.Invoke(component);
                else entry.Call.Invoke(component, Convert(argument, entry.Parameter));
            }
            catch (Exception fault)
            {
                Log.Error($"{component.GetType().Name}.{method} on {target.Path}", fault);
            }
        }
        return found;
    }

    static (MethodInvoker Call, Type? Parameter)? Find(Type type, string name)
    {
        if (known.TryGetValue((type, name), out var entry)) return entry;
        MethodInfo? match = null;
        // The most derived class with a fitting method wins, and the walk stops short of
        // Component's own methods.
        for (var at = type; at != typeof(Component) && match is null; at = at.BaseType!)
            foreach (MethodInfo method in at.GetMember(name, MemberTypes.Method, declared))
                if (method.GetParameters().Length < 2 && !method.ContainsGenericParameters) match ??= method;
        return known[(type, name)] = match is null
            ? null
            : (MethodInvoker.Create(match), match.GetParameters() is [var parameter] ? parameter.ParameterType : null);
    }

    static object? Convert(object? argument, Type type)
    {
        // Without an argument an int parameter gets 0 and a string null.
        if (argument is null) return type.IsValueType ? Activator.CreateInstance(type) : null;
        return argument is string text && type != typeof(string)
            ? TextValue.Parse(text, type, static (name, asked) => Assets.Archives.Get(name, asked))
            : argument;
    }
}
