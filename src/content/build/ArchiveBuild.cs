using Vantrel.Assets;

namespace Vantrel.Content.Build;

/// <summary>Makes one archive from the sources of its folders, unless nothing of them has changed.</summary>
sealed class ArchiveBuild(World world, string name, string[] folders, string target, bool isBuiltIn = false)
{
    public string Name => name;
    public string Target => target;

    /// <summary>From a folder below "archives".</summary>
    public bool IsArt => folders[0].StartsWith("archives/", StringComparison.Ordinal);

    /// <summary>Set once built.</summary>
    public ArchiveStamp Stamp { get; private set; } = new();
    public bool WasBuilt { get; private set; }

    string StampPath => target + ".stamp";

    /// <exception cref="ContentException">A source is wrong.</exception>
    public void Run(string builderVersion)
    {
        var files = world.Files.Where(file => FolderOf(file) is not null).ToList();
        var scope = new BuildScope(world);
        if (File.Exists(target) && ArchiveStamp.Read(StampPath) is { } old && IsCurrent(old, files, builderVersion))
        {
            Stamp = old;
            return;
        }
        var items = Compile(scope, files);
        Stamp = new ArchiveStamp
        {
            Sources = files.Concat(scope.Used).Append(world.PaletteFile).Distinct()
                .ToDictionary(file => file.Place, file => file.Checksum),
            Assets = items.Select(static item => $"{item.Kind} {item.Name}").ToList(),
            Needs = items.SelectMany(static item => item.Needs)
                .DistinctBy(static need => (need.Kind, need.Name, need.Archive)).ToList(),
        };
        Stamp.Sources["builder"] = builderVersion;
        var writer = new ArchiveWriter();
        foreach (var item in items)
            writer.Add(item.Name, item.Kind, item.Bytes,
                item.Needs.Where(static need => need.Archive is null).Select(static need => need.ToNeed()).Distinct()
                    .ToArray());
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.Delete(StampPath);
        writer.Write(target);
        Stamp.Write(StampPath);
        WasBuilt = true;
    }

    List<AssetItem> Compile(BuildScope scope, List<SourceFile> files)
    {
        var items = new List<AssetItem>();
        foreach (var group in files.GroupBy(static file => file.Extension))
        {
            var kind = SourceKinds.Find(group.Key) ?? throw new ContentException(group.First().Place, 0,
                $"nothing reads files that end in \"{group.Key}\"");
            if (!isBuiltIn || !kind.IsNamedByPath) items.AddRange(kind.Compile(scope, group.ToList()));
            else foreach (var file in group)
                items.AddRange(
                    kind.Compile(scope, [file]).Select(item => item with { Name = PathOf(file) + item.Name }));
        }
        return items;
    }

    string? FolderOf(SourceFile file) =>
        Array.Find(folders, folder => file.Place.StartsWith(folder + "/", StringComparison.Ordinal));

    /// <summary>The folders between the archive's own and the file, with a final slash.</summary>
    string PathOf(SourceFile file) => file.Place[(FolderOf(file)!.Length + 1)..(file.Place.LastIndexOf('/') + 1)];

    bool IsCurrent(ArchiveStamp old, List<SourceFile> files, string builderVersion)
    {
        if (old.Sources.GetValueOrDefault("builder") != builderVersion) return false;
        if (files.Exists(file => !old.Sources.ContainsKey(file.Place))) return false;
        foreach (var (place, checksum) in old.Sources)
            if (place != "builder" && world.Find(place)?.Checksum != checksum) return false;
        return true;
    }
}
