using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantrel.Platform;

/// <summary>Objects and assets: all that is neither a single value nor a list.</summary>
sealed class JsonRecords : JsonConverterFactory
{
    [ThreadStatic] public static Func<string, Type, EngineObject?>? FindAsset;

    public override bool CanConvert(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !type.IsInterface && type.Namespace != "System"
            && !typeof(IEnumerable).IsAssignableFrom(type);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type))!;

    sealed class Converter<T> : JsonConverter<T>
    {
        static readonly List<JsonMember> members = JsonMember.Of(typeof(T));
        static readonly bool isAsset = typeof(EngineObject).IsAssignableFrom(typeof(T));

        public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (isAsset && reader.TokenType == JsonTokenType.String) return (T?)Find(reader.GetString()!);
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException($"expected {(isAsset ? "the name of an asset" : "an object")}");
            var record = Activator.CreateInstance(type, nonPublic: true)!;
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var member = Find(ref reader);
                reader.Read();
                if (member is null) reader.Skip();
                else member.Read(ref reader, record, options);
            }
            return (T)record;
        }

        public override void Write(Utf8JsonWriter writer, T record, JsonSerializerOptions options)
        {
            if (isAsset && writer.CurrentDepth > 0)
            {
                writer.WriteStringValue(((EngineObject)(object)record!).Name);
                return;
            }
            writer.WriteStartObject();
            foreach (var member in members) member.Write(writer, record!, options);
            writer.WriteEndObject();
        }

        static JsonMember? Find(ref Utf8JsonReader reader)
        {
            foreach (var member in members)
                if (reader.ValueTextEquals(member.Name)) return member;
            return null;
        }

        static object? Find(string asset)
        {
            if (asset.Length == 0) return null;
            return FindAsset is { } find
                ? find(asset, typeof(T))
                : throw new JsonException($"no asset can be named here: \"{asset}\"");
        }
    }
}
