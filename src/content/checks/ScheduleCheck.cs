/*
 * Compares what the master tables offer with the schedules of the server, and reports offers,
 * event dungeons and news that no row opens or holds. Run does this only if the world has tables
 * in a folder called server. The three checks each collect the ids that are there into a set, then
 * go through the master rows that need them. Schedule cells go through IdIn, so that they can be
 * compared with ids in the master.
 */
using Tessary.UI.EventDungeon;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;
using static Tessary.DefineMstConst;
using static Tessary.UI.EventDungeon.UIEventDungeonConst;

namespace Vantrel.Content.Checks;

/// <summary>Finds what the server's schedules never open.</summary>
static class ScheduleCheck
{
    const string Dungeons = "DUNGEON_EVENT_SCHEDULE_MST";

    static readonly string[] scheduled =
    [
        "ARENA_POINT_SHOP_GROUP", "CAMPAIGN_SHOP_GROUP", "CAMPAIGN_SP_SHOP_GROUP", "EVENT_MISSION_GROUP",
        "EVENT_SHOP_GROUP", "FRIEND_POINT_SHOP_GROUP", "GACHA", "LIMITED_EVENT", "LOGIN_BONUS",
        "RED_CRYSTAL_SHOP_GROUP", "ZEL_SHOP_GROUP",
    ];

    /// <summary>
    /// One table in such a folder is enough to start all three checks. Without any, every offer
    /// would seem to lack a schedule.
    /// </summary>
    public static IEnumerable<ContentException> Run(World world, MasterTables master) =>
        // Rules may be built without a server's tables, for tests.
        world.Tables().Any(static table => Path.GetFileName(Path.GetDirectoryName(table.File)) == "server")
            ? CheckOffers(world, master).Concat(CheckDungeons(world, master)).Concat(CheckNews(world, master))
            : [];

    static IEnumerable<ContentException> CheckOffers(World world, MasterTables master)
    {
        // The lessons have the first draw at any time.
        var lesson = master.Find("GACHA_DETAIL_MST", master.Define(DEFINE_TUTORIAL_GACHA_DETAIL_ID));
        // Names are derived: EVENT_SHOP_GROUP is looked up in EVENT_SHOP_GROUP_MST and its
        // schedule in EVENT_SHOP_SCHEDULE_MST, while GACHA has no suffix to lose. A new entry in
        // the list must follow this pattern.
        return
            from name in scheduled
            let schedule = $"{name.Replace("_GROUP", "")}_SCHEDULE_MST"
            let key = SheetSchema.All[$"{name}_MST"].KeyColumns[0].Name
            let open = world.Tables(schedule)
                .SelectMany(table => table.Rows.Select(row => IdIn(table, row, key, world))).ToHashSet()
            from offer in master[$"{name}_MST"]
            where !open.Contains(offer[key]) && !(name == "GACHA" && lesson?[key] == offer[key])
            select offer.Mistake($"no row of {schedule} has this {key}");
    }

    /// <summary>A weekly dungeon opens on its days, or to a key.</summary>
    static IEnumerable<ContentException> CheckDungeons(World world, MasterTables master)
    {
        // Belonging to an event is enough, and so is a schedule row that isn't weekly. A weekly
        // row counts only with a 1 among its days, or if its dungeon has USE_KEY 1.
        var open = master["LIMITED_EVENT_DUNGEON_MST"].Select(static row => row["DUNGEON_ID"]).Concat(
            from table in world.Tables(Dungeons)
            from row in table.Rows
            let id = IdIn(table, row, "DUNGEON_ID", world)
            where table.Cell(row, "DUNGEON_EVENT_TYPE") != $"{(int)DungeonEventType.Weekly}"
                || table.Cell(row, "DAY_OF_THE_WEEK_INFO").Contains('1')
                || master["DUNGEON_MST"].Any(dungeon => dungeon["DUNGEON_ID"] == id && dungeon["USE_KEY"] == "1")
            select id).ToHashSet();
        // Dungeons of other areas need no schedule and aren't judged.
        return master["DUNGEON_MST"]
            .Where(dungeon => dungeon.Number("AREA_ID") == EventAreaId && !open.Contains(dungeon["DUNGEON_ID"]))
            .Select(static dungeon => dungeon.Mistake(
                $"no row of {Dungeons} opens it, and no event has it in LIMITED_EVENT_DUNGEON_MST"));
    }

    static IEnumerable<ContentException> CheckNews(World world, MasterTables master)
    {
        const string Column = "NOTICE_ID";
        var news = world.Tables("NOTICE_MST")
            .SelectMany(static table => table.Rows.Select(row => table.Cell(row, Column))).ToHashSet();
        // An event with 0 names no notice and passes.
        return master["LIMITED_EVENT_MST"].Where(played => played.Number(Column) != 0 && !news.Contains(played[Column]))
            .Select(static played => played.Mistake($"{Column}: NOTICE_MST has no row {played[Column]}"));
    }

    static string IdIn(TableSource table, TableSource.Row row, string column, World world) =>
        world.Master.Names.ValueOf(table.Cell(row, column));
}
