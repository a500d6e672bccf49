using System.Reflection;
using System.Text;
using System.Text.Json;
using Tessary.AreaMap;
using Tessary.Master;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// The layout of a world's map. The game passes over what it doesn't know, so a mistyped name or id would make a place
/// vanish.
/// </summary>
static class MapCheck
{
    const string Layout = "AreaMapData_";

    static readonly JsonReaderOptions options =
        new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    public static IEnumerable<ContentException> Run(World world, MasterTables master) =>
        from file in world.Files
        where file.Stem.StartsWith(Layout, StringComparison.Ordinal) && file.Extension == ".json"
        from mistake in Check(file, master)
        select mistake;

    static List<ContentException> Check(SourceFile file, MasterTables master)
    {
        var mistakes = new List<ContentException>();
        var bytes = file.Bytes;
        try
        {
            var reader = new Utf8JsonReader(bytes, options);
            reader.Read();
            Read(ref reader, typeof(AreaMapData), null);
            reader.Read();
        }
        catch (JsonException fault)
        {
            mistakes.Add(new ContentException(file.Place, (int)(fault.LineNumber ?? 0) + 1,
                fault.Message.Split(" LineNumber")[0]));
        }
        return mistakes;

        void Read(ref Utf8JsonReader reader, Type type, SheetColumn? member)
        {
            if (reader.TokenType == JsonTokenType.StartArray)
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                    Read(ref reader, type.GetElementType() ?? type.GetGenericArguments()[0], null);
            else if (reader.TokenType == JsonTokenType.StartObject)
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var name = reader.GetString()!;
                    var field = type.GetField(name);
                    if (field is null)
                        Add(reader, $"\"{name}\" means nothing here" + Likeness.Hint(name, NamesIn(type)));
                    reader.Read();
                    if (field is null) reader.Skip();
                    else Read(ref reader, field.FieldType, SheetColumn.Of(field, 0));
                }
            else if (member is not null
                && WordCheck.FaultOf(member, Encoding.UTF8.GetString(reader.ValueSpan), master) is { } fault)
                Add(reader, $"{member.Name}: {fault}");
        }

        void Add(Utf8JsonReader reader, string fault) => mistakes.Add(new ContentException(file.Place,
            bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n') + 1, fault));
    }

    static IEnumerable<string> NamesIn(Type type) =>
        type.GetFields(BindingFlags.Public | BindingFlags.Instance).Select(static field => field.Name);
}
