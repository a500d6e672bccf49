/*
 * Flattens objects into a list of texts, so that tests can look for a cell of a message anywhere
 * in the store or in a request's arguments. Of hands one list and one set of visited objects
 * through all roots, and Add calls itself for items and fields until it meets a plain value.
 * Packed texts are split into their parts, so that they compare with single numbers. Repeated
 * values stay in the list, which lets a test compare counts too.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Vantrel.Tests;

/// <summary>All numbers and texts that an object of the game holds, at any depth, as they look on the wire.</summary>
static class Leaves
{
    const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static List<string> Of(params object?[] roots)
    {
        var leaves = new List<string>();
        // Compares by reference, so two records with equal contents are both listed, while one
        // object reached twice is listed once.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var root in roots)
            Add(root, leaves, seen);
        return leaves;
    }

    /// <summary>The parts of a packed text.</summary>
    public static string[] Split(string text) => text.Split([',', ':', '/'], StringSplitOptions.RemoveEmptyEntries);

    static void Add(object? value, List<string> leaves, HashSet<object> seen)
    {
        switch (value)
        {
            case null or Delegate or Type:
                break;
            case string text:
                leaves.AddRange(Split(text));
                break;
            case bool flag:
                leaves.Add(flag ? "1" : "0");
                break;
            // The number and not the name, as cells carry enums as numbers.
            case Enum constant:
                leaves.Add(constant.ToString("D"));
                break;
            // Gives both the Unix seconds and the parts of the formatted text, so a time is found
            // whichever way a column writes it.
            case DateTime time:
                leaves.Add($"{(long)(time - DateTime.UnixEpoch).TotalSeconds}");
                leaves.AddRange(Split(time.ToString(UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture)));
                break;
            case IFormattable number when value.GetType().IsPrimitive:
                leaves.Add(number.ToString(null, CultureInfo.InvariantCulture));
                break;
            // Must come after the case for string, which is itself a sequence of characters. The
            // entries of a dictionary are structs and reach the default case, which lists key and
            // value.
            case IEnumerable items:
                foreach (var item in items)
                    Add(item, leaves, seen);
                break;
            default:
                // Ends cycles between objects. Structs are boxed anew at each read, so remembering
                // them by reference would be of no use.
                if (!value.GetType().IsValueType && !seen.Add(value)) break;
                // Climbs to the base classes because GetFields does not return their private
                // fields for a derived type; DeclaredOnly keeps the others from coming twice.
                for (var type = value.GetType(); type is not null && type != typeof(object); type = type.BaseType)
                {
                    foreach (var field in type.GetFields(Fields | BindingFlags.DeclaredOnly))
                        Add(field.GetValue(value), leaves, seen);
                }
                break;
        }
    }
}
