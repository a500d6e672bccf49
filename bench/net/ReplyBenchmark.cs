/*
 * Builds one large reply in memory and times how long ReplyReader takes to unpack it. Make fills
 * six tables, about 13,000 rows in all, and encodes them with a header into the envelope that a
 * server would send. Run then unpacks the same bytes once cold, for three seconds to warm up, and
 * a hundred times for the median.
 */
using System.Diagnostics;

namespace Vantrel.Bench;

/// <summary>Takes in all that belongs to a player of many years, as the game does once after the title.</summary>
public static class ReplyBenchmark
{
    const int Units = 2000, Equips = 2000, Materials = 3000, Rounds = 100;

    /// <summary>Long enough for the compiler to have optimised what runs often.</summary>
    static readonly TimeSpan warmUp = TimeSpan.FromSeconds(3);

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        // The host is set before anything is encoded or unpacked.
        ConnectHost.Current = new Tests.TestHost();
        var reply = Make();
        yield return ("user-data-reply-size", reply.Length / 1024.0, "KiB");
        // Has to be the first unpacking in this run, since it is meant to include the compiling of
        // the code.
        yield return ("user-data-reply-first", Milliseconds(), "ms");
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < warmUp;) Milliseconds();
        var times = Enumerable.Range(0, Rounds).Select(_ => Milliseconds()).Order().ToList();
        // Of 100 sorted times this is the one at index 50, so a few slow runs, such as those with
        // a garbage collection, hardly move it.
        yield return ("user-data-reply", times[Rounds / 2], "ms");

        double Milliseconds()
        {
            var start = Stopwatch.GetTimestamp();
            ReplyReader.UnPack(reply);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    static byte[] Make()
    {
        // Units and their dresses share the ids 100001 to 102000, so the rows of the four unit
        // tables belong together.
        var ids = Enumerable.Range(100001, Units).ToList();
        // Keeps the tables in the order in which they are added.
        var body = new OrderedDictionary<string, JsonKeyValue>();
        Add<T_USER_UNIT_INFO, UnitInfo>(
            ids.Select(static id => T_USER_UNIT_INFO.Blank() with { UnitID = id, UnitDressID = id }));
        // Blank supplies the columns not named here. The filled ones give the reader values of
        // some length to parse instead of empty ones.
        Add<T_USER_UNIT_DRESS_INFO, UnitDressInfo>(ids.Select(static id => T_USER_UNIT_DRESS_INFO.Blank() with
        {
            UnitDressID = id, Lv = 50, Exp = 12345, LimitbreakLv = 5, AwakeLv = 5, AbilityPieceInfo = "ff3f",
            AbilityPieceOpenInfo = "ffff",
        }));
        Add<T_USER_UNIT_DRESS_EQUIP_INFO, UnitDressEquipInfo>(
            ids.Select(static id => T_USER_UNIT_DRESS_EQUIP_INFO.Blank() with
        {
            UnitDressID = id, EquipInfo = "1001,2101,3001,0", MagicInfo = "20100,20200,20300",
            PassiveSkillInfo = "101,102",
        }));
        Add<T_USER_UNIT_LEARNING_SKILL_INFO, UnitLearningSkillInfo>(
            ids.Select(static id => T_USER_UNIT_LEARNING_SKILL_INFO.Blank() with
        {
            UnitID = id, SkillInfo = "f0f0f0f0", PassiveSkillInfo = "0f0f",
        }));
        Add<T_USER_ITEM_EQUIP_INFO, ItemEquipInfo>(
            Enumerable.Range(1, Equips).Select(static id => T_USER_ITEM_EQUIP_INFO.Blank() with
        {
            ItemEquipID = id, Possession = 3,
        }));
        Add<T_USER_ITEM_MATERIAL_INFO, ItemMaterialInfo>(
            Enumerable.Range(1, Materials).Select(static id => T_USER_ITEM_MATERIAL_INFO.Blank() with
        {
            ItemMaterialID = id, Possession = 99, TotalPossession = 500,
        }));
        // Reads body only now, after every table has been added.
        return EnvelopeCodec.EncodeEnvelope(new JsonRequestData
        {
            T_HEADER = EnvelopeCodec.EncodeTables(
                [new([ConnectkeyConst.P_STATE, ConnectkeyConst.P_SERVER_TIME], ["0", "1700000000"])]),
            T_BODY = new T_BODY { P_KEY = EnvelopeCodec.EncodeBody(body) },
        });

        // Files the rows under the table's own class name. A table added twice would throw, as the
        // dictionary takes each key once.
        void Add<TTable, TRow>(IEnumerable<TRow> rows)
            where TTable : RecordTable<TTable, TRow>, new() where TRow : new() =>
            body.Add(WireTable<TTable>.ClassName(), RecordTable<TTable, TRow>.Write(rows));
    }
}
