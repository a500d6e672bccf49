using System.Text.Json;

namespace Vantrel.Content.Build;

/// <summary>
/// Keeps what the sources of one kind in one archive have become, so that a changed template doesn't paint the
/// archive's drawings again. Builds into several targets may share its folder.
/// </summary>
sealed class ItemCache(World world, string folder)
{
    /// <param name="Sources">Checksums by place: of the group's own files and of all that they took from.</param>
    sealed record Entry(string Version, int FileCount, Dictionary<string, string> Sources, List<AssetItem> Items);

    /// <exception cref="ContentException">A source is wrong.</exception>
    public (List<AssetItem> Items, Dictionary<string, string> Sources) Get(
        string name, string version, List<SourceFile> files, Func<BuildScope, List<AssetItem>> compile)
    {
        var path = Path.Combine(folder, name + ".json");
        if (Read(path) is { } old && old.Version == version && old.FileCount == files.Count
            && files.TrueForAll(file => old.Sources.ContainsKey(file.Place))
            && old.Sources.All(source => world.Find(source.Key)?.Checksum == source.Value))
            return (old.Items, old.Sources);
        var scope = new BuildScope(world);
        var items = compile(scope);
        var sources = files.Concat(scope.Used).Append(world.PaletteFile).Distinct()
            .ToDictionary(static file => file.Place, static file => file.Checksum);
        Write(path, new Entry(version, files.Count, sources, items));
        return (items, sources);
    }

    static Entry? Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<Entry>(File.ReadAllBytes(path)) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    void Write(string path, Entry entry)
    {
        Directory.CreateDirectory(folder);
        var draft = $"{path}.{Environment.ProcessId}";
        File.WriteAllBytes(draft, JsonSerializer.SerializeToUtf8Bytes(entry));
        File.Move(draft, path, overwrite: true);
    }
}
