/*
 * Writes an object and what it holds as indented text, by recursion. DebugStringRecursive chooses
 * a form by the runtime type and hands lists and dictionaries to Frame, other objects to Fields;
 * both call it again for their contents. They share one DebugStringWork, whose depth sets the
 * indent and also ends the recursion.
 */
using System.Reflection;
using System.Text;

namespace Tessary.Util;

/// <summary>Objects as text, for developers.</summary>
public static class DebugUtil
{
    public const int RecursiveNestLimit = 10;

    /// <summary>How deep in an object the text is.</summary>
    public sealed class DebugStringWork
    {
        public int nest;
        public string indent = "";

        public void Push()
        {
            nest++;
            indent += "  ";
        }

        /// <summary>
        /// Undoes one Push. Without a Push before it, the slice of the empty indent throws.
        /// </summary>
        public void Pop()
        {
            nest--;
            indent = indent[2..];
        }
    }

    /// <summary>Empty in released programs.</summary>
    public static string DebugString(object? obj) => "";

    public static string DebugStringRecursive(object? obj, DebugStringWork work)
    {
        // Stops objects that refer to themselves: depths 0 to 10 are written, and at 11 even a
        // null or a string gives the error text.
        if (work.nest > RecursiveNestLimit) return "(error: reached nest limit.)\n";
        switch (obj)
        {
            case null: return "(null)";
            case string text: return $"\"{text}\"";
            case IDictionary entries: return Frame(entries, work);
            case IList elements: return Frame(elements, work);
        }
        var type = obj.GetType();
        if (type.IsPrimitive || type.IsEnum) return Convert.ToString(obj, CultureInfo.InvariantCulture)!;
        // Met by a HashSet or a Queue, which are neither IList nor IDictionary; arrays and List
        // went to Frame above.
        if (type.IsGenericType && obj is IEnumerable) return "(error: unsupported generic type.)";
        return Fields(obj, type, work);
    }

    static string Frame(IEnumerable elements, DebugStringWork work)
    {
        var text = new StringBuilder($"\n{work.indent}[\n");
        work.Push();
        foreach (var element in elements)
        {
            text.Append(work.indent).Append(element is DictionaryEntry entry
                ? $"[{DebugStringRecursive(entry.Key, work)}:{DebugStringRecursive(entry.Value, work)}]"
                : DebugStringRecursive(element, work)).Append(", \n");
        }
        work.Pop();
        return text.Append(work.indent).Append(']').ToString();
    }

    static string Fields(object obj, Type type, DebugStringWork work)
    {
        var text = new StringBuilder("\n");
        work.Push();
        // Private fields of the type itself are included, but reflection leaves out those that are
        // private to a base class.
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            var value = DebugStringRecursive(field.GetValue(obj), work);
            text.Append(work.indent).Append($"{field.Name}({field.FieldType.Name}) : {value}\n");
        }
        work.Pop();
        return text.ToString();
    }
}
