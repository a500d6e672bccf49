/*
 * Makes each listed call once at the start, by reflection. The target's components are tried in
 * turn: TryMake looks for a public method of the given name, and TryRead turns the texts into its
 * parameters. The first match ends the search, and a call that no component takes is logged.
 */
using System.Reflection;

namespace Tessary.UI;

/// <summary>For developers: calls widgets as their screens would, so that samples can show them at work.</summary>
public class SampleCalls : Component
{
    [AuthoredRecord]
    public sealed class Call
    {
        /// <summary>One of its components has the method.</summary>
        public SceneObject target = null!;
        public string method = "";
        /// <summary>Numbers, texts, true and false; missing ones are left at their defaults.</summary>
        public string[] arguments = [];
    }

    [Authored] List<Call> calls = [];

    protected override void OnStart()
    {
        foreach (var call in calls)
            if (!call.target.Components.Any(component => TryMake(call, component)))
                Log.Error($"{call.target.Name} has no {call.method}({string.Join(", ", call.arguments)}).");
    }

    static bool TryMake(Call call, Component target)
    {
        foreach (var method in target.GetType().GetMethods())
        {
            var parameters = method.GetParameters();
            // More parameters than arguments are fine, as TryRead may fill the rest; fewer rule
            // the overload out.
            if (method.Name != call.method || parameters.Length < call.arguments.Length) continue;
            var values = new object?[parameters.Length];
            if (!parameters.All(parameter => TryRead(call, parameter, out values[parameter.Position]))) continue;
            // Reached only with every value read. An exception from the method isn't caught here,
            // so it also ends the calls that would follow.
            method.Invoke(target, values);
            return true;
        }
        return false;
    }

    static bool TryRead(Call call, ParameterInfo parameter, out object? value)
    {
        value = parameter.HasDefaultValue ? parameter.DefaultValue : null;
        var type = parameter.ParameterType;
        // A missing argument becomes the declared default, or null for a reference type; an int
        // without a default rejects the overload.
        if (parameter.Position >= call.arguments.Length) return !type.IsValueType || parameter.HasDefaultValue;
        try
        {
            // A text that doesn't fit, such as "abc" for an int, only rejects this overload, and
            // the next one is tried.
            value = Convert.ChangeType(call.arguments[parameter.Position], type, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception fault) when (fault is FormatException or InvalidCastException or OverflowException)
        {
            return false;
        }
    }
}
