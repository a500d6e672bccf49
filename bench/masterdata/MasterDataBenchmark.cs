/*
 * Writes a sheet file for each master table into a temporary folder, times loading them all
 * through SheetFolder, then times finds by number, by pair and by text. The finds work on the set
 * that the last Load attached, so loading has to come first. Nanoseconds, Best and Milliseconds
 * turn an action into a figure, and the folder goes away even when the caller stops early or a
 * check throws.
 */
using System.Diagnostics;
using Ovrane.BinarySheet;
using Vantrel.Content.Sheets;

namespace Vantrel.Bench;

/// <summary>Loads a full set of master sheets from files and looks rows up in it.</summary>
public static class MasterDataBenchmark
{
    const int RowsInAll = 200_000;
    const int Rounds = 200;

    /// <summary>
    /// Whole division: 400 tables would get 500 rows each.
    /// </summary>
    static readonly int rowsPerSheet = RowsInAll / MasterConst.masterInfos.Length;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        var folder = Directory.CreateTempSubdirectory("master-bench").FullName;
        try
        {
            var files = new SheetFolder(folder);
            foreach (var info in MasterConst.masterInfos)
                File.WriteAllBytes(files.PathOf(MasterSet.MakeAssetName(info.Name)), FullSheet(new SheetSchema(info)));

            // Kept apart from the best of ten, because only the first load pays for compiling the
            // code and filling what stays afterwards.
            yield return ("master-load-first", Milliseconds(() => Load(files)), "ms");
            yield return ("master-load", Best(() => Load(files)), "ms");
            // The same files without making sheets of them, to tell the disk's share in a load.
            yield return ("master-read-files-only", Best(() => ReadAll(files)), "ms");

            // Key 0 has no row, so each pass also holds one miss.
            var keys = Enumerable.Range(0, rowsPerSheet + 1).Select(number => number.ToString()).ToArray();
            // Shuffled so that finds do not profit from going through the rows in order. The ids
            // are parsed afterwards and share that order.
            Random.Shared.Shuffle(keys);
            var ids = Array.ConvertAll(keys, int.Parse);
            yield return ("master-find-by-id", Nanoseconds(() => FindIds(ids)), "ns");
            yield return ("master-find-by-pair", Nanoseconds(() => FindPairs(ids)), "ns");
            yield return ("master-find-by-text", Nanoseconds(() => FindTexts(keys)), "ns");

            // The timed passes have already run the same finds, so this shows what finds still
            // allocate once warm. It is the sum of three passes, not a figure for one find.
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            FindIds(ids);
            FindPairs(ids);
            FindTexts(keys);
            yield return ("master-find-allocated", GC.GetAllocatedBytesForCurrentThread() - allocated, "bytes");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Rows with the keys 1, 2, 3..., each with the texts of its own that such tables have.</summary>
    static byte[] FullSheet(SheetSchema schema)
    {
        var sheet = new SheetWriter(schema);
        var row = new byte[schema.RowBytes];
        for (var i = 1; i <= rowsPerSheet; i++)
        {
            foreach (var column in schema.SourceColumns)
            {
                // Each cell is four bytes: the row's number, or what the writer returns for a
                // text. In row 201 numbers are 201, a text in the first key is "201", and other
                // texts end in 1, as they repeat after 200 rows.
                var cell = column.Type != DataType.String ? (uint)i
                    : sheet.Text(column == schema.KeyColumns[0] ? $"{i}" : $"{column.Name} {i % 200}");
                BitConverter.TryWriteBytes(row.AsSpan(column.Offset), cell);
            }
            sheet.Add(row);
        }
        return sheet.ToArray();
    }

    static void Load(SheetFolder files)
    {
        MasterSet.LoadGroups = files;
        MasterManager.Instance.Attach(new MasterSet(MasterConst.masterInfos));
        MasterManager.Instance.Update();
        // Without this, finds could still be answered from the set before.
        MasterUtil.ClearCache();
    }

    static void ReadAll(SheetFolder files)
    {
        foreach (var info in MasterConst.masterInfos)
            files.GetAsset<TextAsset>("mst", MasterSet.MakeAssetName(info.Name));
    }

    static void FindIds(int[] ids)
    {
        foreach (var id in ids)
            Check(MasterUtil.GetSkillMst(id).SKILL_ID, id);
    }

    static void FindPairs(int[] ids)
    {
        foreach (var id in ids)
            Check(MasterUtil.GetArkLvMst(id, id).LV, id);
    }

    static void FindTexts(string[] keys)
    {
        foreach (var key in keys)
            MasterUtil.GetDefineMst(key);
    }

    static void Check(int found, int id)
    {
        if (found != id) throw new InvalidOperationException($"Asked for row {id}, got {found}.");
    }

    /// <summary>
    /// Milliseconds × 1e6 gives nanoseconds, shared among rounds and keys. With 500 rows, 5.01 ms
    /// for 200 × 501 finds are 50 ns each.
    /// </summary>
    static double Nanoseconds(Action findAll) => Best(() =>
    {
        for (var i = 0; i < Rounds; i++)
            findAll();
    }) * 1e6 / Rounds / (rowsPerSheet + 1);

    /// <summary>
    /// The shortest of ten runs is the one least disturbed by other work on the machine.
    /// </summary>
    static double Best(Action action) => Enumerable.Range(0, 10).Min(_ => Milliseconds(action));

    static double Milliseconds(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
