/*
 * Parses the raw text of a value by the type that is to hold it. Parse tries the kinds of type in
 * a fixed order and calls itself for nullable types, list items and record members, so values nest
 * to any depth. References to objects and assets go to the caller's resolver, and types without a
 * branch of their own must bring a static Parse method. Text that does not fit raises a
 * FormatException without file or line, which the caller has to add.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Vantrel.Templates;

/// <summary>Turns the text of a value into an object of a member's type.</summary>
public static partial class TextValue
{
    /// <summary>Finds what a text refers to: objects of the same template, or assets ("@name").</summary>
    public delegate EngineObject? Resolver(string text, Type type);

    /// <exception cref="FormatException">With what was expected.</exception>
    public static object? Parse(string text, Type type, Resolver resolve)
    {
        // Only the bare word "none" gives null; anything else is parsed as the type inside.
        if (Nullable.GetUnderlyingType(type) is { } inner) return text == "none" ? null : Parse(text, inner, resolve);
        if (type == typeof(string)) return Unquote(text);
        if (type == typeof(char)) return Unquote(text) is [var sign] ? sign : throw Expected("one character", text);
        // "none" is compared before the quotes come off, so an object that is really called none
        // can be reached by writing "none" in quotes.
        if (typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface)
            return text == "none" ? null : resolve(Unquote(text), type);
        // A member written without a value has empty text, so naming a bool is enough to set it to
        // true.
        if (type == typeof(bool))
            return text switch { "" or "true" => true, "false" => false, _ => throw Expected("true or false", text) };
        if (type.IsEnum)
            return Enum.TryParse(type, text, true, out var member)
                ? member
                : throw Expected(string.Join(", ", Enum.GetNames(type)), text);
        if (type == typeof(Vector2)) return new Vector2(Numbers(text, 2, 2));
        // Two numbers are enough, z is then 0: "3,4" gives (3, 4, 0).
        if (type == typeof(Vector3)) return ToVector3(Numbers(text, 2, 3));
        if (type == typeof(Vector4)) return new Vector4(Numbers(text, 4, 4));
        if (type == typeof(Color)) return ParseColor(text);
        if (type == typeof(Color32)) return (Color32)ParseColor(text);
        if (type.IsArray) return ParseArray(text, type.GetElementType()!, resolve);
        if (type.IsGenericType && typeof(IList).IsAssignableFrom(type)) return ParseList(text, type, resolve);
        if (AuthoredMembers.IsRecord(type)) return ParseRecord(text, type, resolve);
        // Last resort, which also serves int, float and the other number types.
        return ParseByOwnMethod(Unquote(text), type);
    }

    /// <summary>
    /// Text without a quote at both ends comes back unchanged, and so does a single quote sign, as
    /// the pattern needs two. Inside, \n becomes a line break, and \" and \\ lose their backslash.
    /// </summary>
    public static string Unquote(string text) => text is not ['"', .. var inner, '"'] ? text
        : !inner.Contains('\\') ? inner
        : Escaped.Replace(inner, static sign => sign.Value is "\\n" ? "\n" : sign.Value[1..]);

    /// <summary>
    /// One pass from left to right takes the signs in pairs, so an escaped backslash followed by n
    /// stays a backslash and an n. A backslash before any other sign is kept.
    /// </summary>
    [GeneratedRegex("""\\[n"\\]""")]
    private static partial Regex Escaped { get; }

    /// <summary>
    /// The invariant culture keeps the decimal point a point on every machine, which leaves the
    /// comma free to part the numbers.
    /// </summary>
    public static float[] Numbers(string text, int least, int most)
    {
        var parts = text.Split(',');
        if (parts.Length < least || parts.Length > most)
            throw Expected(least == most
                ? $"{least} numbers joined by \",\""
                : $"{least} to {most} numbers joined by \",\"", text);
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]))
                throw Expected("a number", parts[i]);
        return numbers;
    }

    static Vector3 ToVector3(float[] n) => new(n[0], n[1], n.Length > 2 ? n[2] : 0);

    static Color ParseColor(string text) =>
        Color.TryParse(text, out var color) ? color : throw Expected("a colour such as #ff8800 or #ff8800aa", text);

    static Array ParseArray(string text, Type itemType, Resolver resolve)
    {
        var items = Items(text, '[', ']');
        // An array can't grow, so the text is cut into items before it is created.
        var array = Array.CreateInstance(itemType, items.Count);
        for (var i = 0; i < items.Count; i++) array.SetValue(Parse(items[i].Value, itemType, resolve), i);
        return array;
    }

    static IList ParseList(string text, Type type, Resolver resolve)
    {
        // Needs a parameterless constructor, and takes the first generic argument as the type of
        // the items.
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in Items(text, '[', ']')) list.Add(Parse(item.Value, type.GetGenericArguments()[0], resolve));
        return list;
    }

    /// <summary>
    /// Starts from a newly created object, so members that the text leaves out keep the values its
    /// constructor gave them. An unknown name is an error.
    /// </summary>
    static object ParseRecord(string text, Type type, Resolver resolve)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var (name, value) in Items(text, '{', '}'))
        {
            var member = AuthoredMembers.Find(type, name) ?? throw Expected($"a member of {type.Name}", name);
            member.Set(record, Parse(value, member.Type, resolve));
        }
        return record;
    }

    static List<(string Name, string Value)> Items(string text, char open, char close)
    {
        // The length is tested first: empty text has no first sign, and a single one could not
        // lose both brackets. Only the outer pair is removed; inner lists come back through Parse.
        if (text.Length < 2 || text[0] != open || text[^1] != close) throw Expected($"{open}…{close}", text);
        var words = new ValueItems(text[1..^1]);
        return words.Read(named: open == '{');
    }

    static object ParseByOwnMethod(string text, Type type)
    {
        // Found by reflection: the method must be public, static and take a string and a format
        // provider.
        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static,
            [typeof(string), typeof(IFormatProvider)])
            ?? throw new FormatException($"texts can't hold values of type {type.Name}");
        try
        {
            // Invoke wraps what the method throws. Bad format and overflow become a readable
            // message, so 300 for a byte gives: expected a number, found "300". Other exceptions
            // pass through.
            return parse.Invoke(null, [text, CultureInfo.InvariantCulture])!;
        }
        catch (TargetInvocationException fault) when (fault.InnerException is FormatException or OverflowException)
        {
            throw new FormatException($"expected {Describe(type)}, found \"{text}\"");
        }
    }

    static string Describe(Type type) => type.IsPrimitive ? "a number" : $"a value of type {type.Name}";

    static FormatException Expected(string what, string found) => new($"expected {what}, found \"{found}\"");
}
