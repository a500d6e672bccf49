namespace Vantrel.Assets;

/// <summary>An open archive. Its assets are found by name whatever the case, with or without extension.</summary>
public sealed class Archive
{
    readonly ArchiveReader reader;
    readonly List<AssetSlot> slots;
    readonly Dictionary<string, List<AssetSlot>> byName = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, List<AssetSlot>> byStem = new(StringComparer.OrdinalIgnoreCase);

    internal Archive(string name, ArchiveReader reader)
    {
        Name = name;
        this.reader = reader;
        slots = new List<AssetSlot>(reader.Entries.Count);
        foreach (var entry in reader.Entries)
        {
            if (AssetKinds.Find(entry.Kind) is not { } kind)
            {
                Log.Once($"{name}: unknown kind of asset \"{entry.Kind}\".");
                continue;
            }
            var slot = new AssetSlot(this, entry, kind);
            slots.Add(slot);
            AddName(byName, entry.Name, slot);
            if (StemOf(entry.Name) is { } stem) AddName(byStem, stem, slot);
        }
    }

    /// <summary>
    /// For trying how the game does without an asset: told "archive/asset", it says which ones to hide.
    /// </summary>
    public static Predicate<string>? IsMissing { get; set; }

    public string Name { get; }

    public bool IsOpen => !reader.IsClosed;

    /// <summary>Something in it couldn't be read.</summary>
    internal bool IsDamaged { get; private set; }

    public IReadOnlyList<ArchiveEntry> Entries => reader.Entries;

    public AssetLoad Load<T>(string name) where T : class => Load(name, typeof(T));

    /// <summary>Without a type, any asset of that name.</summary>
    public AssetLoad Load(string name, Type? type = null)
    {
        type ??= typeof(EngineObject);
        return new AssetLoad(Find(name, type), type);
    }

    /// <summary>The same within the call; the frame waits.</summary>
    public EngineObject? Get(string name, Type type) => AssetKind.Convert(Find(name, type)?.Start().Finish(), type);

    public T? Get<T>(string name) where T : class => Get(name, typeof(T)) as T;

    /// <summary>
    /// Closes the file. Loads on their way end with no asset; loaded assets stay valid unless they are to go too.
    /// </summary>
    public void Unload(bool withAssets)
    {
        if (!IsOpen) return;
        reader.Dispose();
        Archives.Remove(this);
        if (!withAssets) return;
        foreach (var slot in slots) EngineObject.Destroy(slot.Asset);
    }

    internal byte[] Read(ArchiveEntry entry)
    {
        try
        {
            return reader.Read(entry);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            IsDamaged = true;
            throw;
        }
    }

    internal StoredBytes Leave(ArchiveEntry entry) => reader.Leave(entry);

    internal AssetSlot? Find(string name, Type type) => Find(name, type, static (kind, type) => kind.MayGive(type));

    internal AssetSlot? Find(ArchiveNeed need) => Find(need.Name, need.Kind, static (kind, name) => kind.Name == name);

    AssetSlot? Find<T>(string name, T wanted, Func<AssetKind, T, bool> fits)
    {
        if (!IsOpen || IsMissing?.Invoke($"{Name}/{name}") == true) return null;
        return First(byName, name, wanted, fits)
            ?? First(byStem, name, wanted, fits)
            ?? (StemOf(name) is { } stem ? First(byName, stem, wanted, fits) : null);
    }

    static AssetSlot? First<T>(Dictionary<string, List<AssetSlot>> names, string name, T wanted,
        Func<AssetKind, T, bool> fits)
    {
        if (!names.TryGetValue(name, out var slots)) return null;
        foreach (var slot in slots)
            if (fits(slot.Kind, wanted)) return slot;
        return null;
    }

    static void AddName(Dictionary<string, List<AssetSlot>> names, string name, AssetSlot slot)
    {
        if (names.TryGetValue(name, out var twins)) twins.Add(slot);
        else names.Add(name, [slot]);
    }

    /// <summary>None for a name without extension.</summary>
    static string? StemOf(string name)
    {
        var dot = name.LastIndexOf('.');
        return dot > name.LastIndexOf('/') + 1 ? name[..dot] : null;
    }
}

/// <summary>One line of an archive's directory.</summary>
/// <param name="Name">Without folder in archives, with it in the built-in resources; case doesn't matter.</param>
/// <param name="Kind">One of <see cref="AssetKinds"/>. Two entries may share a name when their kinds differ.</param>
/// <param name="Offset">From the end of the directory.</param>
public sealed record ArchiveEntry(
    string Name, string Kind, long Offset, int Length, uint Checksum, IReadOnlyList<ArchiveNeed> Needs);

/// <summary>
/// An asset that another one refers to; it is made ready first, so that the frame never waits for it.
/// </summary>
public readonly record struct ArchiveNeed(string Kind, string Name);
