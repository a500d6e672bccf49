using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantrel.Platform;

/// <summary>A field or property that JSON holds.</summary>
abstract class JsonMember(string name)
{
    const BindingFlags declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public string Name { get; } = name;

    public abstract void Read(ref Utf8JsonReader reader, object owner, JsonSerializerOptions options);

    public abstract void Write(Utf8JsonWriter writer, object owner, JsonSerializerOptions options);

    /// <summary>Base class first, each in order of declaration.</summary>
    public static List<JsonMember> Of(Type type)
    {
        var found = type.BaseType is { } above && above != typeof(object) && above != typeof(ValueType)
            ? Of(above)
            : [];
        foreach (var member in type.GetMembers(declared).OrderBy(static m => m.MetadataToken))
        {
            var marked = member.IsDefined(typeof(AuthoredAttribute), false);
            if (member is FieldInfo field && (marked || field.IsPublic))
                Add(found, field.Name, field.FieldType, field.GetValue, field.SetValue);
            else if (marked && member is PropertyInfo property)
                Add(found, property.Name, property.PropertyType, property.GetValue, property.SetValue);
        }
        return found;
    }

    static void Add(List<JsonMember> found, string name, Type type, Func<object, object?> get,
        Action<object, object?> set)
    {
        if (typeof(Delegate).IsAssignableFrom(type) || typeof(IDictionary).IsAssignableFrom(type)) return;
        found.Add((JsonMember)Activator.CreateInstance(typeof(Typed<>).MakeGenericType(type), name, get, set)!);
    }

    sealed class Typed<T>(string name, Func<object, object?> get, Action<object, object?> set) : JsonMember(name)
    {
        JsonConverter<T>? converter;

        public override void Read(ref Utf8JsonReader reader, object owner, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Null) return;
            converter ??= (JsonConverter<T>)options.GetConverter(typeof(T));
            set(owner, converter.Read(ref reader, typeof(T), options));
        }

        public override void Write(Utf8JsonWriter writer, object owner, JsonSerializerOptions options)
        {
            writer.WritePropertyName(Name);
            if ((get(owner) ?? MakeEmpty()) is not { } value) writer.WriteNullValue();
            else (converter ??= (JsonConverter<T>)options.GetConverter(typeof(T))).Write(writer, (T)value, options);
        }

        /// <summary>What stands for null.</summary>
        static object? MakeEmpty()
        {
            var type = typeof(T);
            if (type == typeof(string)) return "";
            if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 0);
            return type.IsAbstract || typeof(EngineObject).IsAssignableFrom(type) || type.IsValueType
                ? null
                : Activator.CreateInstance(type, nonPublic: true);
        }
    }
}
