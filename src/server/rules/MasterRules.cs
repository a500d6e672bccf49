using Ovrane.BinarySheet;
using Vantrel.Assets;

namespace Vantrel.Server.Rules;

/// <summary>The master sheets, from the archive that the game downloads.</summary>
public sealed class MasterRules
{
    const int ShortestMargin = 60;

    readonly Dictionary<string, byte[]> files = [];
    readonly Dictionary<Type, SheetReader> sheets = [];

    public MasterRules(string archive)
    {
        using var reader = ArchiveReader.Open(archive);
        foreach (var entry in reader.Entries) files[entry.Name] = reader.Read(entry);
    }

    public Accessor<T> All<T>() where T : unmanaged
    {
        if (sheets.TryGetValue(typeof(T), out var known)) return (Accessor<T>)known;
        var name = Array.Find(MasterConst.masterInfos, info => info.Type == typeof(T)).Name;
        var sheet = new Accessor<T>(files[MasterSet.MakeAssetName(name)]);
        sheets.Add(typeof(T), sheet);
        return sheet;
    }

    /// <returns>The row, and the sheet that holds its texts.</returns>
    /// <exception cref="Refusal">There is no such row.</exception>
    public (T Row, IAccessHelper Texts) Get<T>(int id) where T : unmanaged =>
        TryGet<T>(id, out var row) ? (row, All<T>()) : throw Refusal.Unknown;

    /// <inheritdoc cref="Get{T}(int)"/>
    public (T Row, IAccessHelper Texts) Get<T>(int id, int secondary) where T : unmanaged =>
        TryGet<T>(id, secondary, out var row) ? (row, All<T>()) : throw Refusal.Unknown;

    public bool TryGet<T>(int id, out T row) where T : unmanaged => All<T>().FindInt32(id, out row) >= 0;

    public bool TryGet<T>(int id, int secondary, out T row) where T : unmanaged =>
        All<T>().FindCompositeKey((uint)id, (uint)secondary, out row) >= 0;

    /// <summary>Seconds between two refreshes of a screen.</summary>
    public int Margin(string key) => Math.Max(Define(key), ShortestMargin);

    /// <summary>A number of the define table; 0 when it isn't there.</summary>
    public int Define(string key) => Numbers.Parse(DefineText(key));

    /// <summary>A number of the arena's define table; 0 when it isn't there.</summary>
    public int DefineArena(string key)
    {
        var defines = All<ArenaDefineMst>();
        defines.FindString(key, out var row);
        return Numbers.Parse(row.DEFINE_VALUEValue(defines));
    }

    public string? DefineText(string key)
    {
        var defines = All<DefineMst>();
        defines.FindString(key, out var row);
        return row.DEFINE_VALUEValue(defines);
    }
}
