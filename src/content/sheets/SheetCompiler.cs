using Tessary.Master;
using Vantrel.Content.Build;

namespace Vantrel.Content.Sheets;

/// <summary>
/// Makes the master sheets from the text tables of a folder, "UNIT_MST.tsv" and so on. Folders inside it are
/// free, and a table may be spread over several of them.
/// </summary>
public static class SheetCompiler
{
    const string UnknownTable = "no master table has this name";

    /// <exception cref="ContentException">A source has a mistake.</exception>
    /// <exception cref="AggregateException">They have several.</exception>
    public static CompiledSheets Compile(string folder)
    {
        var sheets = Read(folder);
        sheets.Mistakes.ThrowAny();
        return sheets;
    }

    /// <summary>Leaves out the cells that it can't read, so that all others can be checked, too.</summary>
    /// <exception cref="ContentException">A row's name or a table's is wrong.</exception>
    /// <exception cref="AggregateException">Several are.</exception>
    public static CompiledSheets Read(string folder)
    {
        var mistakes = new MistakeList();
        var (tables, names) = ReadSources(folder, mistakes);
        var sheets = tables.ToDictionary(static table => table.Key, static table => table.Value.ToSheet());
        return new CompiledSheets(sheets, names,
            tables.ToDictionary(static table => table.Key, static table => table.Value.Rows), mistakes);
    }

    /// <summary>A row that can't be read would make mistakes of all that name it: those are told first.</summary>
    static (Dictionary<string, TableCompiler> Tables, RowNames Names) ReadSources(string folder, MistakeList mistakes)
    {
        var names = new RowNames();
        var tables = SheetSchema.All.ToDictionary(static schema => schema.Key,
            schema => new TableCompiler(schema.Value, names, mistakes));
        var files = Directory.Exists(folder) ? SourceFile.PathsIn(folder, "*.tsv") : [];
        foreach (var file in files.Order(StringComparer.Ordinal))
            if (tables.TryGetValue(Path.GetFileNameWithoutExtension(file), out var table))
                mistakes.Try(() => table.Add(new TableSource(file)));
            else mistakes.Add(new ContentException(file, 0, UnknownTable));
        mistakes.ThrowAny();
        return (tables, names);
    }

    /// <summary>One table by itself.</summary>
    /// <exception cref="ContentException">The source has a mistake.</exception>
    public static byte[] CompileTable(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        if (!SheetSchema.All.TryGetValue(name, out var schema)) throw new ContentException(file, 0, UnknownTable);
        var mistakes = new MistakeList();
        var table = new TableCompiler(schema, new RowNames(), mistakes);
        table.Add(new TableSource(file));
        var sheet = table.ToSheet();
        mistakes.ThrowAny();
        return sheet;
    }
}

/// <summary>
/// The files of all sheets by sheet name, empty ones for tables without rows, and the names that the sources gave
/// to rows, for the other content that speaks of them.
/// </summary>
/// <param name="Rows">By sheet name, too, as they were written.</param>
public sealed record CompiledSheets(
    IReadOnlyDictionary<string, byte[]> Files, RowNames Names,
    IReadOnlyDictionary<string, IReadOnlyList<WrittenRow>> Rows, MistakeList Mistakes);
