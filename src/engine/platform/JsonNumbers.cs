using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantrel.Platform;

/// <summary>Vectors, rectangles and colours as lists of their numbers.</summary>
sealed class JsonNumbers : JsonConverterFactory
{
    static readonly Type[] types = [typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Rect), typeof(Color)];

    public override bool CanConvert(Type type) => Array.IndexOf(types, type) >= 0;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type))!;

    sealed class Converter<T> : JsonConverter<T> where T : unmanaged
    {
        static readonly int count = Unsafe.SizeOf<T>() / sizeof(float);

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var numbers = JsonSerializer.Deserialize<float[]>(ref reader, options);
            return numbers?.Length == count
                ? MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(numbers.AsSpan()))
                : throw new JsonException($"expected {count} numbers");
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, MemoryMarshal.Cast<T, float>(new ReadOnlySpan<T>(in value)).ToArray(),
                options);
    }
}
