using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vantrel.Platform;

/// <summary>
/// Objects as JSON: public fields and authored members by exact name, in order of declaration, enums as numbers.
/// Unknown members are passed over, missing ones keep their default; what is null is written as an empty text, list or
/// record.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions options = new()
    {
        Converters = { new JsonNumbers(), new JsonRecords() },
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), options);

    /// <exception cref="JsonException">With line and path of the mistake.</exception>
    public static T Read<T>(string text) where T : class =>
        JsonSerializer.Deserialize<T>(text, options) ?? throw new JsonException("expected an object, found null");

    /// <param name="findAsset">Assets stand in JSON by their names; without this they can't occur.</param>
    /// <exception cref="JsonException">With line and path of the mistake.</exception>
    public static object Read(ReadOnlySpan<byte> text, Type type, Func<string, Type, EngineObject?>? findAsset)
    {
        var before = JsonRecords.FindAsset;
        JsonRecords.FindAsset = findAsset;
        try
        {
            return JsonSerializer.Deserialize(text, type, options)
                ?? throw new JsonException("expected an object, found null");
        }
        finally
        {
            JsonRecords.FindAsset = before;
        }
    }
}
