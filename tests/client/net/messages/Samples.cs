/*
 * Builds values from a type alone by counting up one number, so that each number found later
 * points to one place. Make handles plain types itself and calls itself for the elements of
 * collections and the public fields of records. IsSample recognises the numbers again by their
 * form.
 */
using System.Collections;
using System.Reflection;

namespace Vantrel.Tests;

/// <summary>Makes values of any type that messages carry, no two of them with a number in common.</summary>
/// <param name="blank">Members of records that stay unset.</param>
sealed class Samples(params string[] blank)
{
    /// <summary>
    /// The first sample is 100001. Starting here keeps the numbers at six digits, on which IsSample
    /// and sorting by text depend.
    /// </summary>
    int last = 100000;

    public static bool IsSample(string number) => number.Length == 6 && number.All(char.IsAsciiDigit);

    public T Make<T>() => (T)Make(typeof(T))!;

    public object? Make(Type type)
    {
        if (type == typeof(string)) return $"{++last}";
        // Has no room for a number of its own; its "1" on the wire does not pass as a sample.
        if (type == typeof(bool)) return true;
        if (type == typeof(DateTime)) return DateTime.UnixEpoch.AddSeconds(++last);
        if (type.IsEnum) return Enum.ToObject(type, ++last);
        // Throws for types too small for six digits, such as byte or short.
        if (type.IsPrimitive) return Convert.ChangeType(++last, type);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IEnumerable<>))
            return Make(type.GenericTypeArguments[0].MakeArrayType());
        // Must come before the test for IList, which arrays also satisfy although they cannot be
        // created without a length.
        if (type.IsArray)
        {
            var items = Array.CreateInstance(type.GetElementType()!, 2);
            for (var i = 0; i < items.Length; i++)
                items.SetValue(Make(type.GetElementType()!), i);
            return items;
        }
        if (type.IsAssignableTo(typeof(IList)))
        {
            var list = (IList)Activator.CreateInstance(type)!;
            list.Add(Make(type.GenericTypeArguments[0]));
            list.Add(Make(type.GenericTypeArguments[0]));
            return list;
        }
        // Kept as an object so that for a struct the fields are set in the box that is returned,
        // not in a copy.
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            if (!blank.Contains(field.Name)) field.SetValue(record, Make(field.FieldType));
        }
        return record;
    }
}
