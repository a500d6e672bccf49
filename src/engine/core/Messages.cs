/*
 * Turns a method name into calls on a target's components. Send walks a snapshot of them, Find
 * resolves type and name by reflection once and caches the outcome, and Method converts the
 * argument and invokes. A fault in one component's method is logged there, so the remaining
 * components still get the call.
 */
using System.Globalization;
using System.Reflection;
using Vantrel.Templates;

namespace Vantrel;

/// <summary>
/// Calls methods of an object's components by name, as content and clips do, with at most one argument.
/// </summary>
public static class Messages
{
    /// <summary>
    /// A null value records that the type has no fitting method, so a miss is not searched again.
    /// </summary>
    static readonly Dictionary<(Type, string), Method?> known = [];

    /// <summary>
    /// Calls it on every component that has it; false when none does. A text argument is turned into what the method
    /// takes.
    /// </summary>
    public static bool Send(SceneObject target, string method, object? argument = null)
    {
        var isHeard = false;
        using var components = new Snapshot<Component>(target.Components);
        foreach (var component in components.Items)
        {
            // An earlier call in this loop may have destroyed a component that the snapshot still
            // holds.
            if (component.IsDestroyed || Find(component.GetType(), method) is not { } found) continue;
            isHeard = true;
            found.Call(component, argument);
        }
        return isHeard;
    }

    static Method? Find(Type type, string name)
    {
        if (known.TryGetValue((type, name), out var found)) return found;
        const BindingFlags declared =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // From the most derived class upwards, so an override or hiding method wins; the walk ends
        // before Component, whose own declarations are not searched.
        for (var at = type; at != typeof(Component) && found is null; at = at.BaseType!)
            foreach (MethodInfo method in at.GetMember(name, MemberTypes.Method, declared))
                if (method.GetParameters().Length < 2 && !method.ContainsGenericParameters)
                    found ??= new Method(method);
        return known[(type, name)] = found;
    }

    sealed class Method(MethodInfo info)
    {
        readonly MethodInvoker invoker = MethodInvoker.Create(info);
        readonly Type? parameter = info.GetParameters() is [var only] ? only.ParameterType : null;

        public void Call(Component target, object? argument)
        {
            try
            {
                if (parameter is null) invoker.Invoke(target);
                else invoker.Invoke(target, Fit(argument, parameter));
            }
            catch (Exception fault)
            {
                Log.Error($"{target.GetType().Name}.{info.Name} on {target.Owner.Path}", fault);
            }
        }

        static object? Fit(object? argument, Type wanted)
        {
            // A missing argument becomes the default of a value type, such as 0 for an int.
            if (argument is null) return wanted.IsValueType ? Activator.CreateInstance(wanted) : null;
            if (wanted.IsInstanceOfType(argument)) return argument;
            if (argument is string text)
                return TextValue.Parse(text, wanted, static (name, asked) => Archives.Get(name, asked));
            // A float of 2.6 for an int parameter is rounded to 3.
            return wanted.IsPrimitive ? Convert.ChangeType(argument, wanted, CultureInfo.InvariantCulture) : argument;
        }
    }
}
