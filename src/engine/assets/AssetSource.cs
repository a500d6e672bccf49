namespace Vantrel.Assets;

/// <summary>What a decoder gets: the bytes, and the way to the assets that they refer to.</summary>
public sealed class AssetSource
{
    readonly Archive archive;
    readonly ArchiveEntry entry;

    internal AssetSource(Archive archive, ArchiveEntry entry, byte[] bytes)
    {
        this.archive = archive;
        this.entry = entry;
        Bytes = bytes;
    }

    public string Name => entry.Name;

    /// <summary>The assets that this one was written with.</summary>
    public IReadOnlyList<ArchiveNeed> Needs => entry.Needs;

    public byte[] Bytes { get; }

    /// <summary>The same bytes in their file, for assets that need them bit by bit.</summary>
    internal StoredBytes Stored => archive.Leave(entry);

    public T? Find<T>(string name) where T : class => Find(name, typeof(T)) as T;

    /// <summary>
    /// Looks in the own archive, the other open ones and the built-in resources. A missing asset is told once and gives
    /// the kind's placeholder. Inside the frame only.
    /// </summary>
    public EngineObject? Find(string name, Type type)
    {
        if (archive.Get(name, type) is { } own) return own;
        if (Archives.Get(name, type) is { } other) return other;
        Log.Once($"{archive.Name}: {Name} refers to a missing {type.Name} \"{name}\".");
        return AssetKinds.Find(type)?.Placeholder?.Invoke();
    }
}
