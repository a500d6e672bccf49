using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Vantrel;

/// <summary>Calls methods of components by name, with at most one argument: what content and clips refer to.</summary>
public static class Messages
{
    static readonly ConcurrentDictionary<(Type, string), Method?> known = new();

    /// <summary>Every component of the object that has the method gets the call. False when none has it.</summary>
    public static bool Send(SceneObject target, string method, object? argument = null)
    {
        var heard = false;
        using var snapshot = new Snapshot<Component>(target.Components);
        foreach (var component in snapshot.Items) heard |= Send(component, method, argument);
        return heard;
    }

    public static bool Send(Component target, string method, object? argument = null)
    {
        var found = known.GetOrAdd((target.GetType(), method), static key => Method.Find(key.Item1, key.Item2));
        if (found is null) return false;
        found.Call(target, argument);
        return true;
    }

    sealed class Method(MethodInfo info)
    {
        readonly MethodInvoker invoker = MethodInvoker.Create(info);
        readonly Type? parameter = info.GetParameters().FirstOrDefault()?.ParameterType;

        public static Method? Find(Type type, string name)
        {
            const BindingFlags any =
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            for (var t = type; t is not null; t = t.BaseType)
                foreach (var member in t.GetMember(name, MemberTypes.Method, any))
                    if (member is MethodInfo info && info.GetParameters().Length <= 1) return new Method(info);
            return null;
        }

        public void Call(Component target, object? argument)
        {
            try
            {
                if (parameter is null) invoker.Invoke(target);
                else invoker.Invoke(target, Fit(argument, parameter));
            }
            catch (Exception fault)
            {
                Log.Error($"{info.DeclaringType!.Name}.{info.Name} on {target.Owner.Path}", fault);
            }
        }

        /// <summary>Content writes numbers and names; the method says what they are.</summary>
        static object? Fit(object? argument, Type wanted)
        {
            if (argument is null || wanted.IsInstanceOfType(argument)) return argument;
            if (wanted.IsEnum)
                return argument is string name ? Enum.Parse(wanted, name) : Enum.ToObject(wanted, argument);
            return argument is IConvertible ? Convert.ChangeType(argument, wanted, CultureInfo.InvariantCulture) : argument;
        }
    }
}
