/*
 * Checks the JSON layouts of the area map in two steps. Check reads a layout into AreaMapData,
 * then walks its tokens alongside the fields of that type, so that unknown names and bad ids are
 * found with their lines. Only when no layout has a mistake does CheckPlaces compare the maps with
 * the tables and report rows without a place. Each stage relies on the one before it: the walk on
 * the right shape, the comparison on readable layouts.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;
using Tessary.AreaMap;
using Tessary.Master;
using Tessary.UI.EventDungeon;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;
using Vantrel.Platform;

namespace Vantrel.Content.Checks;

/// <summary>
/// The layout of a world's map. The game passes over what it doesn't know, so a mistyped name or id would make a place
/// vanish, and nobody would find what has none.
/// </summary>
static class MapCheck
{
    const string Layout = "AreaMapData_";

    /// <summary>
    /// With comments skipped, the reader yields no tokens for them; the walk in Read has no branch
    /// for such tokens.
    /// </summary>
    static readonly JsonReaderOptions options =
        new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    static readonly (string Table, Func<AreaMapData, IEnumerable<int>> Ids)[] things =
    [
        ("DUNGEON_MST", static map => map.dungeonInfos.Select(static dungeon => dungeon.DungeonId)),
        ("SOUL_SPOT_MST", static map => map.soulSpotInfos.Select(static spot => spot.SoulSpotId)),
        ("GOLD_MINE_MST", static map => map.goldMineInfos.Select(static mine => mine.GoldMineID)),
        ("AREA_FACILITY_MST", static map => map.facilityInfos.Select(static facility => facility.FacilityId)),
        ("AREA_TREASURE_MST", static map => map.treasureInfos.Select(static treasure => treasure.TreasureId)),
        ("AREA_OBJECT_MST", static map => map.areaObjectInfos.Select(static found => found.ObjectId)),
    ];

    public static IEnumerable<ContentException> Run(World world, MasterTables master)
    {
        var layouts = world.Files.Where(static file =>
            file.Stem.StartsWith(Layout, StringComparison.Ordinal) && file.Extension == ".json").ToList();
        var mistakes = layouts.SelectMany(layout => Check(layout, master)).ToList();
        // A mistyped id would also make the row it meant look unplaced, so the places wait until
        // the layouts have no mistakes. Without a layout, the result is empty rather than a
        // mistake for each row.
        return mistakes.Count > 0 || layouts.Count == 0
            ? mistakes
            : CheckPlaces(layouts.ConvertAll(static layout => Json.Read<AreaMapData>(layout.Text)), master);
    }

    /// <summary>
    /// A row needs a place in one of the maps, not in each, so the ids of the maps are put together
    /// before the rows are compared.
    /// </summary>
    static IEnumerable<ContentException> CheckPlaces(List<AreaMapData> maps, MasterTables master) =>
        from thing in things
        let placed = maps.SelectMany(thing.Ids).ToHashSet()
        from row in master[thing.Table]
        where !placed.Contains(row.Number(SheetSchema.All[thing.Table].KeyColumns[0].Name)) && !IsElsewhere(row)
        select row.Mistake("it has no place in the map's layout");

    /// <summary>Dungeons of events, and those that a story or a unit's page leads to.</summary>
    static bool IsElsewhere(WrittenRow row) =>
        row.Cells.ContainsKey("DUNGEON_ID") && row.Number("AREA_ID") is 0 or UIEventDungeonConst.EventAreaId;

    static List<ContentException> Check(SourceFile file, MasterTables master)
    {
        var mistakes = new List<ContentException>();
        var bytes = file.Bytes;
        try
        {
            // As the game does: what follows can rely on the shape.
            Json.Read<AreaMapData>(file.Text);
            var reader = new Utf8JsonReader(bytes, options);
            reader.Read();
            Read(ref reader, typeof(AreaMapData), null);
            reader.Read();
        }
        catch (JsonException fault)
        {
            // LineNumber counts from zero. The message is cut before the path and position that
            // the JSON library appends.
            mistakes.Add(new ContentException(file.Place, (int)(fault.LineNumber ?? 0) + 1,
                fault.Message.Split([" Path:", " LineNumber:"], default)[0]));
        }
        return mistakes;

        // Starts on the first token of a value and must leave the reader on its last one, since
        // the loops read on from there. The reader is a struct: without ref, a nested call would
        // move only a copy, and the outer loop would go through the same tokens again.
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
                    // The reader stands on the value now. Skip jumps to the end of an object or
                    // list, so that names inside an unknown field aren't reported as well, and
                    // leaves a plain value as it is.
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
