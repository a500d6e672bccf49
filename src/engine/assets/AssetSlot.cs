using System.Runtime.InteropServices;

namespace Vantrel.Assets;

/// <summary>
/// An entry of an open archive with the asset made from it. The asset is held weakly: shared while anything uses it,
/// and gone with the next collection when nothing does.
/// </summary>
sealed class AssetSlot(Archive archive, ArchiveEntry entry, AssetKind kind)
{
    readonly WeakReference<EngineObject?> asset = kind == TextureFile.Kind ? SharedTextures.PlaceOf(entry) : new(null);
    AssetJob? job;

    public Archive Archive { get; } = archive;
    public ArchiveEntry Entry { get; } = entry;
    public AssetKind Kind { get; } = kind;

    public EngineObject? Asset => asset.TryGetTarget(out var target) && target != null ? target : null;

    /// <summary>The running job, a finished one that holds the asset, or a new one.</summary>
    public AssetJob Start()
    {
        if (job is not null) return job;
        return Asset is { } there ? new AssetJob(this, there) : job = new AssetJob(this);
    }

    public void Keep(EngineObject? made)
    {
        asset.SetTarget(made);
        if (made != null) Archives.Add(asset);
        job = null;
    }

    public override string ToString() => $"{Archive.Name}: {Entry.Name}";
}

/// <summary>
/// Archives are opened and closed often. One that is opened again finds its textures that still live.
/// </summary>
static class SharedTextures
{
    static readonly Dictionary<(string Name, uint Checksum), WeakReference<EngineObject?>> places = [];

    public static WeakReference<EngineObject?> PlaceOf(ArchiveEntry entry) =>
        CollectionsMarshal.GetValueRefOrAddDefault(places, (entry.Name, entry.Checksum), out _) ??= new(null);

    /// <summary>Those that haven't been drawn so far keep only their image file.</summary>
    public static void PackUndrawn()
    {
        foreach (var place in places.Values)
            if (place.TryGetTarget(out var texture)) ((Texture)texture).Pack();
    }

    public static void Reset() => places.Clear();
}
