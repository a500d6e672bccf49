using Vantrel.Assets;

namespace Vantrel.Content.Build;

/// <summary>Makes one archive from the sources of its folders, unless nothing of them has changed.</summary>
sealed class ArchiveBuild(World world, string name, string[] folders, string target, bool isBuiltIn = false)
{
    public const string StampEnding = ".stamp";

    bool isNew;

    public string Name => name;

    /// <summary>What was built lies beside the archive until <see cref="Keep"/>.</summary>
    public string Built => isNew ? target + ".new" : target;

    /// <summary>From a folder below "archives".</summary>
    public bool IsArt => folders[0].StartsWith("archives/", StringComparison.Ordinal);

    /// <summary>Set once built.</summary>
    public ArchiveStamp Stamp { get; private set; } = new();

    string StampPath => target + StampEnding;

    /// <exception cref="ContentException">A source is wrong.</exception>
    public void Run(ItemCache cache)
    {
        var files = world.Files.Where(file => FolderOf(file) is not null).ToList();
        if (ArchiveStamp.Read(StampPath) is { } old && IsCurrent(old, files) && ArchiveReader.IsWhole(target))
        {
            Stamp = old;
            return;
        }
        var groups = BuildWork.SideBySide(files.GroupBy(static file => file.Extension),
            group => Compile(cache, group.Key, [.. group]));
        var items = groups.SelectMany(static group => group.Items).ToList();
        Stamp = new ArchiveStamp
        {
            Sources = groups.SelectMany(static group => group.Sources).Distinct().ToDictionary(),
            Assets = [.. items.Select(static item => $"{item.Kind} {item.Name}"),
                .. items.SelectMany(static item => item.Keys).Select(static key => $"key {key}")],
            Needs = items.SelectMany(static item => item.Needs)
                .DistinctBy(static need => (need.Kind, need.Name, need.Archive)).ToList(),
            Sheets = items.Where(static item => item is { Kind: "sprite", Needs: [{ Kind: "texture" }] })
                .DistinctBy(static item => item.Name)
                .ToDictionary(static item => item.Name, static item => item.Needs[0].Name),
            Figures = [.. items.SelectMany(static item => item.Figures)],
        };
        Stamp.Sources["builder"] = BuilderVersion.Whole;
        if (items.CountBy(static item => (item.Kind, item.Name.ToLowerInvariant()))
                .FirstOrDefault(static asset => asset.Value > 1) is { Value: > 1, Key: var twin })
            throw new ContentException(string.Join(", ", folders), 0, $"two assets are a {twin.Kind} \"{twin.Item2}\"");
        var writer = new ArchiveWriter();
        foreach (var item in items)
            writer.Add(item.Name, item.Kind, item.Bytes,
                item.Needs.Where(static need => need.Archive is null).Select(static need => need.ToNeed()).Distinct()
                    .ToArray());
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        isNew = true;
        writer.Write(Built);
    }

    /// <summary>Puts the new archive in place of the old one, once all others are good, too.</summary>
    public void Keep()
    {
        if (!isNew) return;
        File.Delete(StampPath);
        // Whoever has the old one open keeps it. Windows would refuse to move another file over it.
        if (File.Exists(target)) File.Replace(Built, target, null);
        else File.Move(Built, target);
        Stamp.Write(StampPath);
    }

    (List<AssetItem> Items, Dictionary<string, string> Sources) Compile(
        ItemCache cache, string extension, List<SourceFile> files)
    {
        var kind = SourceKinds.Find(extension)
            ?? throw new ContentException(files[0].Place, 0, $"nothing reads files that end in \"{extension}\"");
        // Pictures and sounds take longest, and know nothing of the game.
        var version = kind is DrawingKind or CollectionKind or SoundKind ? BuilderVersion.Tools : BuilderVersion.Whole;
        return cache.Get(Path.GetFileName(target) + extension, version, files, scope => isBuiltIn && kind.IsNamedByPath
            ? [.. files.SelectMany(file => CompileWithPath(kind, scope, file))]
            : [.. kind.Compile(scope, files)]);
    }

    IEnumerable<AssetItem> CompileWithPath(ISourceKind kind, BuildScope scope, SourceFile file) =>
        kind.Compile(scope, [file]).Select(item => item with { Name = PathOf(file) + item.Name });

    string? FolderOf(SourceFile file) =>
        Array.Find(folders, folder => file.Place.StartsWith(folder + "/", StringComparison.Ordinal));

    /// <summary>The folders between the archive's own and the file, with a final slash.</summary>
    string PathOf(SourceFile file) => file.Place[(FolderOf(file)!.Length + 1)..(file.Place.LastIndexOf('/') + 1)];

    bool IsCurrent(ArchiveStamp old, List<SourceFile> files)
    {
        if (old.Sources.GetValueOrDefault("builder") != BuilderVersion.Whole) return false;
        if (files.Exists(file => !old.Sources.ContainsKey(file.Place))) return false;
        foreach (var (place, checksum) in old.Sources)
            if (place != "builder" && world.Find(place)?.Checksum != checksum) return false;
        return true;
    }
}
